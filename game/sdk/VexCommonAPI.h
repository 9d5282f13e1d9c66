#pragma once
#include "game/core/Callback.h"

// What the law asks of every game; the publisher's services show the pages.
struct VexCommonAPI {
    static void AccountCancellation(const CallBack_Void_B& callback);  // true: the account is gone; at once false without the services
    static void OpenBeianWebPage(const CallBack_Void& closeCB);        // where the filing number can be looked up
    static std::string GetGameLicense();                               // the filing number; "" hides its label
    static void ShowPersionInfo(const std::string& nickname = {});     // what personal information the game keeps
    static void ShowSDKInfo();                                         // what it gives to whom
};
struct UserJumpAPI {
    static void jumpUserprivacyPage();
    static void jumpUserServerPage();
};
