#include "game/modules/NimServerData.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"

void NimServerData::Init(const std::string& serverData) {
    Json answer;
    Json::read(serverData, answer);
    const Json& parameters = answer["param"];
    for (int i = 0; parameters.kind == Json::Object && i < parameters.size(); ++i)
        if (!parameters.keyAt(i).empty())
            Dynamicparams[parameters.keyAt(i)] = parameters[i].text();
}

std::string NimServerData::GetStringParam(const std::string& key, const std::string& defaultVal) const {
    const auto found = Dynamicparams.find(key);
    return found == Dynamicparams.end() ? defaultVal : found->second;
}
int NimServerData::GetIntParam(const std::string& key, int deaultVal) const { return intOf(GetStringParam(key, ""), deaultVal); }
