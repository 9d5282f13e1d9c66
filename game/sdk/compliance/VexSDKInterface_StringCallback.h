#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"

// Waits for an answer of the services, which send it as the message "OnResult" to this component's node.
class VexSDKInterface_StringCallback : public Component {
public:
    CallBack_Void_S callback;
    bool autoDestroy = true;  // it is destroyed after the first answer

    static VexSDKInterface_StringCallback& createCallback(const char* tag, CallBack_Void_S callback);  // on a new node that outlives scenes
    void OnResult(const std::string& data);
    static void describe(Description<VexSDKInterface_StringCallback>& d);
};

using Tarnell_StringCallback = VexSDKInterface_StringCallback;  // the publisher's facade uses the same reply object
