#include "game/sdk/TarnellManager.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Description.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/ServiceBridge.h"
#include "game/sdk/TarnellSDK.h"
#include "game/sdk/UIInf.h"

Ref<TarnellManager> TarnellManager::instance;
void TarnellManager::describe(Description<TarnellManager>& d) { d.plain(); }

void TarnellManager::created() {
    instance = this;
    InitTarnellManager(new EmptyGameDataInf);
}
void TarnellManager::InitTarnellManager(UIInf* inf) {
    if (!mUIInf)
        std::swap(mUIInf, inf);
    delete inf;
    tarnellSDK = node().component<TarnellSDK>();
    logSender = node().component<LogSender>();
    tarnellSDK->initSDK();
    logSender->Initialize();
}
TarnellManager::~TarnellManager() { delete mUIInf; }

void TarnellManager::inputStep() {
    if (ServiceBridge::present())
        ServiceBridge::current().deliver();
}

bool TarnellManager::isLandscape() { return Screen::present() && Screen::current().width() > Screen::current().height(); }
UIInf& TarnellManager::ui() {
    static EmptyGameDataInf nobody;
    return instance && instance->mUIInf ? *instance->mUIInf : nobody;
}
void TarnellManager::RegisterUIInf(UIInf* inf) {
    if (instance)
        std::swap(instance->mUIInf, inf);
    delete inf;
}
