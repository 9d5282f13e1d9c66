#pragma once
#include "engine/base/Current.h"
#include <string>
#include <vector>

// One named value that a developer or a release can change with --set NAME=VALUE.
struct Setting {
    std::string name, value, what;  // `value` is the default, `what` one line for --help
    std::string choices;            // the allowed values, split by blanks. Left empty, a default of on or off allows
                                    // only flags, a default of digits only digits, and any other default any text.
};

// The settings of this process. Names and defaults are listed in game/boot/settings.cpp and, for the engine, in
// Settings.cpp. Asking for any other name raises a Fault.
class Settings : public Current<Settings> {
public:
    explicit Settings(const std::vector<Setting>& known = {});
    std::string set(std::string_view assignment);  // "payments=refuse"; returns what is wrong with it, or nothing

    const std::string& text(std::string_view name) const;
    int number(std::string_view name) const;
    float real(std::string_view name) const;
    bool flag(std::string_view name) const;  // "on", "true" or "1"
    const std::vector<Setting>& all() const { return list; }

private:
    std::vector<Setting> list;  // by name
};
