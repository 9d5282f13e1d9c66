#include "game/core/SavedFlag.h"
#include "engine/base/Text.h"
#include "game/core/PlayerUtils.h"

// Some flags were saved in lower case.
bool SavedFlag::read(std::string_view key, bool defaultValue) {
    return lowerCase(ScrambledPreferences::GetString(key, defaultValue ? "True" : "False")) == "true";
}
void SavedFlag::save(std::string_view key, bool value) { ScrambledPreferences::Save(key, value ? "True" : "False"); }
