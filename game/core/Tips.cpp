/*
 * Passes the text to the current receiver as its own string, or logs it.
 */
#include "game/core/Tips.h"
#include "engine/base/Logging.h"

void Tips::show(std::string_view text) {
    if (present())
        current().showAlertTip(std::string(text));
    else
        logInfo("tip: {}", text);
}
