/*
 * Builds the names of stored files from a root, a folder for the kind of file and an ending. The
 * folder and ending come from one switch, so files and directories of a kind always agree.
 */
#include "game/core/PathConfig.h"

struct Place {
    const char *folder, *ending;
};
static Place placeOf(ConfigType type) {
    switch (type) {
    case ConfigType::XML: return {"/XML/", ".xml"};
    case ConfigType::PREFAB: return {"/PREFAB/", ".pack"};
    // A text's name must bring its own ending.
    case ConfigType::TEXT: return {"/TEXT/", ""};
    case ConfigType::IMAGE: return {"/IMG/", ".png"};
    default: return {"/", ""};
    }
}
static std::string fileIn(const char* root, ConfigType type, std::string_view name) {
    const Place place = placeOf(type);
    return std::string(root) + place.folder + std::string(name) + place.ending;
}

// XML with the name "a" gives "files/XML/a.xml" if external, otherwise "content/XML/a.xml".
std::string PathConfig::getFilePath(ConfigType type, std::string_view name, bool external) {
    return fileIn(external ? PATH_DIR_EXTERN : PATH_DIR_LOCAL, type, name);
}
// Covers the downloaded copies only; the result ends with a slash.
std::string PathConfig::getDirPath(ConfigType type) { return std::string(PATH_DIR_EXTERN) + placeOf(type).folder; }
std::string PathConfig::getTmpFilePath(ConfigType type, std::string_view name) { return fileIn(PATH_DIR_TEMP, type, name); }
std::string PathConfig::getTmpDirPath(ConfigType type) { return std::string(PATH_DIR_TEMP) + placeOf(type).folder; }
