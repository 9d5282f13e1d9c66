#pragma once
#include "engine/base/Text.h"

// The advert module's log. It is silent, and formats nothing, unless `openLog` is on; errors with values are always written.
struct LogHelper {
    bool openLog = false;
    bool useSDKLog = false;  // lines go to the platform instead of the game's log

    template <class... V> void logI(std::string_view pattern, const V&... values) const {
        if (openLog)
            write(textOf(pattern, values...), false);
    }
    template <class... V> void logE(std::string_view pattern, const V&... values) const {
        if (openLog || sizeof...(values) > 0)
            write(textOf(pattern, values...), true);
    }

private:
    void write(const std::string& line, bool error) const;
};
