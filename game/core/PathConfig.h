#pragma once
#include <string>

enum class ConfigType { NONE, XML, PREFAB, TEXT, IMAGE };  // of a stored file
constexpr const char* namesOf(ConfigType) { return "NONE XML PREFAB TEXT IMAGE"; }

// Where each kind of file lies, as names for Files. Downloaded copies lie in files/, packaged ones in content/.
struct PathConfig {
    static constexpr const char* PATH_DIR_LOCAL = "content";
    static constexpr const char* PATH_DIR_EXTERN = "files";
    static constexpr const char* PATH_DIR_TEMP = "files/temp/";
    static std::string getFilePath(ConfigType type, std::string_view name, bool external);
    static std::string getDirPath(ConfigType type);
    static std::string getTmpFilePath(ConfigType type, std::string_view name);
    static std::string getTmpDirPath(ConfigType type);
};
