#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"

// A node that waits for one answer of the services and then goes. Its name is given to them, with the
// message "OnResult".
class StringCallback : public Component {
public:
    static StringCallback& create(const char* tag, CallBack_Void_S callback);
    void OnResult(const std::string& data);
    static void describe(Description<StringCallback>& d);

private:
    CallBack_Void_S callback;
};
