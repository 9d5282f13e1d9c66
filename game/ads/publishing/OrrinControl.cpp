/*
 * Test mode gets a User_Editor and no log; otherwise User_CN and Log_CN.
 */
#include "game/ads/publishing/OrrinControl.h"

OrrinControl::OrrinControl() {
    if (Platform::isTestMode()) {
        mUser = std::make_unique<User_Editor>();
        return;
    }
    mUser = std::make_unique<User_CN>();
    mLog = std::make_unique<Log_CN>();
}
