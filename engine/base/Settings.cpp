#include "engine/base/Settings.h"
#include "engine/base/Fault.h"
#include "engine/base/Text.h"
#include <algorithm>

static const std::vector<Setting> OF_THE_ENGINE = {
    {"log", "info", "what the log shows: detail, info, warning, error or nothing"},
    {"network", "auto", "auto: as the machine has it, off: as if there were none"},
    {"sound", "on", "off: no sound device is opened"},
};

static bool byName(const Setting& setting, std::string_view name) { return setting.name < name; }

Settings::Settings(const std::vector<Setting>& known) : list(OF_THE_ENGINE) {
    list.insert(list.end(), known.begin(), known.end());
    std::sort(list.begin(), list.end(), [](const Setting& a, const Setting& b) { return a.name < b.name; });
}
std::string Settings::set(std::string_view assignment) {
    const std::size_t mark = assignment.find('=');
    const std::string_view name = assignment.substr(0, mark);
    if (mark == assignment.npos)
        return textOf("\"{}\" should be NAME=VALUE", assignment);
    const auto at = std::lower_bound(list.begin(), list.end(), name, byName);
    if (at == list.end() || at->name != name)
        return textOf("no setting \"{}\"", name);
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
