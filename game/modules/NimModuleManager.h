#pragma once
#include "game/modules/BundleAtlases.h"
#include "game/modules/NimModuleInf.h"
#include "game/modules/NimPageSkinManager.h"
#include "game/modules/NimServerData.h"
#include "game/ui/Listeners.h"
class DynamicAtlas;
class NimDynamicAtlas;

// The state of the module kit, which lasts as long as the program. README.md beside this file explains the kit. It is
// part of content/world/services.xml; downloads and atlas entries are its child nodes.
class NimModuleManager : public Component {
public:
    static inline Ref<NimModuleManager> instance;
    static NimModuleManager& Instance() { return *instance; }

    void SetServerPackListData(const std::string& data);  // also starts to download the skin, if the server names one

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
