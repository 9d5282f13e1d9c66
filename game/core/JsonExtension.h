#pragma once
#include "engine/base/Text.h"
#include "engine/data/Json.h"

struct JsonExtension {
    // Stricter than Json::integer: anything but a whole number gives the default.
    static int optInt(const Json& object, std::string_view key, int def) { return intOf(object[key].text(), def); }
};
