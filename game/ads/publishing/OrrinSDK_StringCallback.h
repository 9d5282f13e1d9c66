#pragma once
#include "engine/base/Text.h"
#include "game/sdk/compliance/VexSDKInterface_StringCallback.h"

// The publishing SDK's reply objects. They are the services' own: a node that waits for the message "OnResult".
struct OrrinSDK_StringCallback {
    using Reply = VexSDKInterface_StringCallback;
    static Reply& createCallback(const char* tag, CallBack_Void_S callback) { return Reply::createCallback(tag, std::move(callback)); }
    static Reply& createCallbackWithoutNoDestory(const char* tag, CallBack_Void_S callback) {  // it stays for further answers
        Reply& reply = createCallback(tag, std::move(callback));
        reply.autoDestroy = false;
        return reply;
    }
};
using OnStringResult = OrrinSDK_StringCallback;

// Waits to hear whether something was shared.
struct OnShareResult {
    static OnStringResult::Reply& createCallback(const char* tag, const CallBack_Void_B& shared) {
        return OnStringResult::createCallback(tag, [shared](const std::string& data) { shared(intOf(data) == 1); });
    }
};
