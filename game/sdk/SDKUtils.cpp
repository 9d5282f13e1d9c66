/*
 * Reads typed values from a JSON object without throwing of its own accord, so that callers can
 * probe a reply key by key and supply a default.
 */
#include "game/sdk/SDKUtils.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"

static void logWrongKind(std::string_view key, const char* kind) { logWarning("从字典中获取{}键值({})失败", key, kind); }

// Unreadable text returns the default, so two different defaults expose it: "12" gives 12 twice,
// "abc" gives 0 and 1.
bool SDKUtils::isWhole(const Json& value) { return intOf(value.text(), 0) == intOf(value.text(), 1); }
int SDKUtils::GetVal(const Json& data, std::string_view key, int defaultVal) {
    if (data[key] && !isWhole(data[key]))
        logWrongKind(key, "int");
    return intOf(data[key].text(), defaultVal);
}
float SDKUtils::GetVal(const Json& data, std::string_view key, float defaultVal) {
    const std::string& text = data[key].text();
    if (data[key] && floatOf(text, 0) != floatOf(text, 1))
        logWrongKind(key, "float");
    return floatOf(text, defaultVal);
}
std::string SDKUtils::GetVal(const Json& data, std::string_view key, const char* defaultVal) {
    // Relies on Json::Kind listing the plain kinds before List.
    if (data[key].kind < Json::List)
        return data[key].text(defaultVal);
    logWrongKind(key, "string");
    return defaultVal;
}
const Json& SDKUtils::GetVal(const Json& data, std::string_view key, Json::Kind listOrObject) {
    // Static, because the result is a reference and must outlive the call.
    static const Json NONE;
    if (data[key] && data[key].kind != listOrObject)
        logWrongKind(key, "object");
    return data[key].kind == listOrObject ? data[key] : NONE;
}

void SDKUtils::Print(const Json& data) {
    for (int i = 0; data.kind == Json::Object && i < data.size(); ++i)
        logDetail("{} => {}", data.keyAt(i), data[i].text());
}
