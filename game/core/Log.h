#pragma once
#include "engine/scene/Component.h"
#include <exception>

// Log lines for debugging. They are written only while the boot scene's <Log isDebug="true"/> asks for them.
class Log : public Component {
public:
    static inline Ref<Log> instance;
    static void d(std::string_view message);
    static void w(std::string_view message);
    static void e(std::string_view message);
    static void e(const std::exception& error) { e(error.what()); }

    bool isDebug = false;
    void created() override { instance = this; }
    static void describe(Description<Log>& d);
};
