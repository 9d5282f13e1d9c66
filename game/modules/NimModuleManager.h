#pragma once
#include "game/modules/BundleAtlases.h"
#include "game/modules/NimModuleInf.h"
#include "game/modules/NimPageSkinManager.h"
#include "game/modules/NimServerData.h"
#include "game/ui/Listeners.h"
class DynamicAtlas;
class NimDynamicAtlas;

// What the module kit keeps for the life of the program; README.md beside this file tells what the kit is for.
// It stands in content/world/services.xml, and downloads and atlas entries hang below it.
class NimModuleManager : public Component {
public:
    static inline Ref<NimModuleManager> instance;
    static NimModuleManager& Instance() { return *instance; }

    void SetServerPackListData(const std::string& data);  // starts the skin's download if the server names one

    std::unique_ptr<NimModuleInf> Inf = std::make_unique<NimModuleInf>();
    NimServerData parameters;
    NimPageSkinManager skins;
    BundleAtlases pictures;
    std::map<std::string, Ref<NimDynamicAtlas>, std::less<>> mAtlasMap;
    std::map<std::string, Ref<DynamicAtlas>> singleAtlases;
    Listeners<const std::string&> AtlasChanged;

    void created() override { instance = this; }
    static void describe(Description<NimModuleManager>& d);
};
