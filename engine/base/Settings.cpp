#include "engine/base/Settings.h"
#include "engine/base/Fault.h"
#include "engine/base/Text.h"
#include <algorithm>

static const std::vector<Setting> OF_THE_ENGINE = {
    {"log", "warning", "the least important kind of line that the log shows", "detail info warning error nothing"},
    {"network", "auto", "auto: as the machine has it; on, off: as if there were one, or none", "auto on off"},
    {"sound", "on", "off: no sound device is opened"},
};

static bool byName(const Setting& setting, std::string_view name) { return setting.name < name; }

static bool isAmong(std::string_view value, std::string_view choices) {
    for (const std::string_view choice : Parts(choices, ' '))
        if (choice == value)
            return true;
    return false;
}
static bool isDigits(std::string_view text) { return !text.empty() && text.find_first_not_of("0123456789") == text.npos; }

// Says what the setting takes when it doesn't take this value.
static std::string expectation(const Setting& setting, std::string_view value) {
    if (!setting.choices.empty())
        return isAmong(value, setting.choices) ? "" : "one of: " + setting.choices;
    return isDigits(setting.value) && !isDigits(value) ? "a number" : "";
}

Settings::Settings(const std::vector<Setting>& known) : list(OF_THE_ENGINE) {
    list.insert(list.end(), known.begin(), known.end());
    std::sort(list.begin(), list.end(), [](const Setting& a, const Setting& b) { return a.name < b.name; });
    for (Setting& setting : list)
        if (setting.choices.empty() && isAmong(setting.value, "on off"))
            setting.choices = "on off true false 1 0";
}
std::string Settings::set(std::string_view assignment) {
    const std::size_t mark = assignment.find('=');
    const std::string_view name = assignment.substr(0, mark);
    if (mark == assignment.npos)
        return textOf("\"{}\" should be NAME=VALUE", assignment);
    const auto at = std::lower_bound(list.begin(), list.end(), name, byName);
    if (at == list.end() || at->name != name)
        return textOf("no setting \"{}\"", name);
    if (const std::string expected = expectation(*at, assignment.substr(mark + 1)); !expected.empty())
        return textOf("the setting {} must be {}", name, expected);
    at->value = assignment.substr(mark + 1);
    return {};
}
const std::string& Settings::text(std::string_view name) const {
    const auto at = std::lower_bound(list.begin(), list.end(), name, byName);
    if (at == list.end() || at->name != name)
        fail("no setting \"%s\"", std::string(name).c_str());
    return at->value;
}
int Settings::number(std::string_view name) const { return intOf(text(name)); }
float Settings::real(std::string_view name) const { return floatOf(text(name)); }
bool Settings::flag(std::string_view name) const {
    const std::string& value = text(name);
    return value == "on" || value == "true" || value == "1";
}
