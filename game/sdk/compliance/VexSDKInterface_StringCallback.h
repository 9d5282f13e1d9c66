#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"

// Waits for an answer of the services. They are given its node's name and the message "OnResult".
class VexSDKInterface_StringCallback : public Component {
public:
    CallBack_Void_S callback;
    bool autoDestroy = true;  // it goes after the first answer

    static VexSDKInterface_StringCallback& createCallback(const char* tag, CallBack_Void_S callback);  // on a new node that outlives scenes
    void OnResult(const std::string& data);
    static void describe(Description<VexSDKInterface_StringCallback>& d);
};

using Tarnell_StringCallback = VexSDKInterface_StringCallback;  // the publisher's facade uses the same reply object
