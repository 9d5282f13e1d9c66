#pragma once
#include "game/core/Callback.h"

// The pages that the law requires of every game. The publisher's services show them.
struct VexCommonAPI {
    static void AccountCancellation(const CallBack_Void_B& callback);  // true if the account was deleted; without the services false at once
    static void OpenBeianWebPage(const CallBack_Void& closeCB);        // where the filing number can be looked up
    static std::string GetGameLicense();                               // the filing number; "" hides its label
    static void ShowPersionInfo(const std::string& nickname = {});     // what personal information the game keeps
    static void ShowSDKInfo();                                         // which third parties get which data
};
struct UserJumpAPI {
    static void jumpUserprivacyPage();
    static void jumpUserServerPage();
};
