#include "game/modules/NimModulePackageListDataListener.h"
#include "engine/scene/Description.h"
#include "game/modules/NimModuleManager.h"

void NimModulePackageListDataListener::onGotPackageListData(const std::string& data) {
    NimModuleManager::Instance().SetServerPackListData(data);
    mEvent.call();
}
void NimModulePackageListDataListener::describe(Description<NimModulePackageListDataListener>& d) { MESSAGES(d, onGotPackageListData); }
