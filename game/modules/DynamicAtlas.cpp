#include "game/modules/DynamicAtlas.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Sprite.h"
#include "game/core/PlayerUtils.h"
#include "game/modules/NimModuleDownRef.h"
#include "game/modules/NimModuleManager.h"

static NimModuleDownRef::Request requestOf(const std::string& url, const std::string& atlasName, SavedForm form) {
    return {url, "Dynamic_" + atlasName + "_Ver", 1, form};
}

Node& DynamicAtlas::newNode(const std::string& name) {
    Node& node = *new Node(name);
    node.setParent(NimModuleManager::Instance().node());
    return node;
}

Ref<DynamicAtlas> DynamicAtlas::Create(const std::string& url, const std::string& atlasName) {
    const Ref<DynamicAtlas> entry = Add(atlasName, "");
    entry->Init(url, atlasName);
    return entry;
}
Ref<DynamicAtlas> DynamicAtlas::Add(const std::string& atlasName, const std::string& atlas) {
    const Ref<DynamicAtlas> entry = make<DynamicAtlas>("DynamicAtlas", atlasName);
    entry->atlas = atlas;
    return NimModuleManager::Instance().singleAtlases[atlasName] = entry;
}
Ref<DynamicAtlas> DynamicAtlas::Get(const std::string& atlasName) { return NimModuleManager::Instance().singleAtlases[atlasName]; }

SavedForm DynamicAtlas::formOfVersion() const { return SavedForm::Bound; }
int DynamicAtlas::GetCachingVer() const { return NimModuleDownRef::versionOf(requestOf(url, atlasName, formOfVersion())); }
void DynamicAtlas::SetCachingVer(const std::string& name, int verCode) const {
    NimModuleDownRef::setVersion(requestOf(url, name, formOfVersion()), verCode);
}

void DynamicAtlas::Init(const std::string& address, const std::string& name) {
    url = address;
    atlasName = name;
    Download();
}

void DynamicAtlas::Download() {
    if (url.empty())
        return;
    isDowning = true;
    NimModuleDownRef::start(node(), "Download", requestOf(url, atlasName, formOfVersion()), [this](const ArchiveLoad& load) {
        isDowning = false;
        if (load.archive())
            open(*load.archive());
    });
}

void DynamicAtlas::open(const Archive& bundle) {
    atlas = NimModuleManager::Instance().pictures.load(bundle, atlasName);
    arrived();
    if (!atlas.empty())
        for (const DynamicAtalsCachingItem& request : std::exchange(caching, {}))
            SetSprite(request.spLogo, request.spriteName, request.isPerfect);
}

void DynamicAtlas::SetSprite(const Ref<Sprite>& spLogo, const std::string& spriteName, bool perfect) {
    if (IsReady()) {
        if (spLogo && show(*spLogo, spriteName) && perfect)
            spLogo->takePictureSize();
        return;
    }
    if (!spLogo)
        return logWarning("加载动态图集报错 ： there is no sprite for {}", spriteName);
    std::erase_if(caching, [&](const DynamicAtalsCachingItem& request) { return request.spLogo == spLogo; });
    caching.push_back({spLogo, spriteName, perfect});
    if (!isDowning)
        Download();
}

bool DynamicAtlas::show(Sprite& sprite, const std::string& spriteName) const {
    const bool held = Atlases::current().holds(atlas, spriteName);
    if (held)
        sprite.setPicture(spriteName, atlas);
    return held;
}

void DynamicAtlas::describe(Description<DynamicAtlas>& d) { d.plain(); }
