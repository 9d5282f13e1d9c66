#include "game/modules/NimModuleManager.h"
#include "engine/scene/Description.h"

void NimModuleManager::SetServerPackListData(const std::string& data) {
    parameters.Init(data);
    if (const std::string url = parameters.GetStringParam("skinResUrl", ""); !url.empty())
        skins.Initialize(url);
}

void NimModuleManager::describe(Description<NimModuleManager>& d) { d.plain(); }
