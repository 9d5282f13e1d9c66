#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include "engine/scene/Component.h"
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <set>

Fault::Fault(const char* sentence, const char* name, double number) {
    const char* mark = std::strchr(sentence, '%');
    if (mark && mark[1] == 's')
        std::snprintf(text, sizeof text, sentence, name);
    else if (mark)
        std::snprintf(text, sizeof text, sentence, number);
    else
        std::snprintf(text, sizeof text, "%s", sentence);
}
void fail(const char* sentence, const char* name, double number) { throw Fault(sentence, name, number); }

void callThroughNull(const char* where) {
    char type[80] = "";
    if (const char* start = std::strstr(where, "T = "))
        std::snprintf(type, sizeof type, "%.*s", int(std::strcspn(start + 4, ";]")), start + 4);
    fail("call through null: %s", type);
}

void reportFault(const Component* component) {
    char sentence[200] = "unknown exception";
    try {
        throw;
    } catch (const Fault& fault) {
        std::snprintf(sentence, sizeof sentence, "%s", fault.what());
    } catch (const std::exception& other) {
        std::snprintf(sentence, sizeof sentence, "%s", other.what());
    } catch (...) {}
    static std::set<std::string, std::less<>> seen;
    char key[400];
    std::snprintf(key, sizeof key, "%s on %s: %s", component ? component->className() : "engine", component ? component->node().name.c_str() : "",
                  sentence);
    if (Fault::observer)
        Fault::observer(key);
    if (seen.find(std::string_view(key)) != seen.end())
        return;
    seen.insert(key);
    logError("fault: {}", key);
}
