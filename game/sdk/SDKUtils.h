#pragma once
#include "engine/data/Json.h"

// Readers of the server's JSON objects. A missing key gives the default; a value of the wrong kind is logged and
// gives the default, too.
struct SDKUtils {
    static int GetVal(const Json& data, std::string_view key, int defaultVal);
    static float GetVal(const Json& data, std::string_view key, float defaultVal);
    static std::string GetVal(const Json& data, std::string_view key, const char* defaultVal);
    static const Json& GetVal(const Json& data, std::string_view key, Json::Kind listOrObject);  // the default is null
    static void Print(const Json& data);
    static bool isWhole(const Json& value);  // a 32-bit integer, as a number or as text
};
