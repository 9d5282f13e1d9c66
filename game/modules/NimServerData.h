#pragma once
#include <map>
#include <string>

// The module kit's copy of the server's parameters. A later answer replaces the keys that it names.
class NimServerData {
public:
    void Init(const std::string& serverData);
    std::string GetStringParam(const std::string& key, const std::string& defaultVal) const;
    int GetIntParam(const std::string& key, int deaultVal) const;
    bool GetBoolParam(const std::string& key, bool defaultVal) const { return GetIntParam(key, defaultVal) > 0; }

private:
    std::map<std::string, std::string> Dynamicparams;
};
