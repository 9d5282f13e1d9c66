#include "game/sdk/StringCallback.h"
#include "engine/base/Clock.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "game/sdk/TarnellManager.h"

void StringCallback::describe(Description<StringCallback>& d) { MESSAGES(d, OnResult); }

StringCallback& StringCallback::create(const char* tag, CallBack_Void_S callback) {
    Node& node = *new Node(textOf("{}_Result_Callback_{}", tag, Clock::now().ticks));
    node.setParent(TarnellManager::instance ? TarnellManager::instance->node() : Stage::current().root());
    StringCallback& waiting = *node.add<StringCallback>();
    waiting.callback = std::move(callback);
    return waiting;
}
void StringCallback::OnResult(const std::string& data) {
    node().destroy();
    callback(data);
}
