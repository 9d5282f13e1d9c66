#include "game/modules/NimDynamicAtlas.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Sprite.h"
#include "game/core/PlayerUtils.h"
#include "game/modules/NimModuleManager.h"

static NimModuleManager& kit() { return NimModuleManager::Instance(); }

Ref<NimDynamicAtlas> NimDynamicAtlas::Create(const std::string& url, const std::string& atlasName) {
    const Ref<NimDynamicAtlas> entry = kit().mAtlasMap[atlasName] = make<NimDynamicAtlas>("DynamicAtlas", atlasName);
    entry->Init(url, atlasName);
    return entry;
}

Ref<NimDynamicAtlas> NimDynamicAtlas::Add(const std::string& atlasName, const std::string& atlas, bool isLocal) {
    Ref<NimDynamicAtlas> entry = Get(atlasName);
    if (!entry)
        entry = kit().mAtlasMap[atlasName] = make<NimDynamicAtlas>("DynamicAtlas_" + atlasName, atlasName);
    (isLocal ? entry->mLocalAtlas : entry->atlas) = atlas;
    entry->isLocal = isLocal;
    kit().AtlasChanged.call(atlasName);
    return entry;
}

Ref<NimDynamicAtlas> NimDynamicAtlas::Get(std::string_view atlasName) {
    const auto found = kit().mAtlasMap.find(atlasName);
    return found == kit().mAtlasMap.end() ? nullptr : found->second;
}

void NimDynamicAtlas::addAll(const Archive& bundle) {
    for (const std::string& name : BundleAtlases::namesIn(bundle))
        Add(name, kit().pictures.load(bundle, name), false);
}

SavedForm NimDynamicAtlas::formOfVersion() const { return SavedForm::BoundForModules; }

void NimDynamicAtlas::arrived() {
    kit().AtlasChanged.call(atlasName);
    isLocal = false;
}

bool NimDynamicAtlas::show(Sprite& sprite, const std::string& spriteName) const {
    if (DynamicAtlas::show(sprite, spriteName))
        return true;
    if (Atlases::current().holds(mLocalAtlas, spriteName))
        sprite.setPicture(spriteName, mLocalAtlas);
    else if (atlas.empty() || mLocalAtlas.empty())
        sprite.setPicture(spriteName, std::string(sprite.atlas()));
    else
        return false;
    return true;
}

void NimModuleExtention::SetSprite(const Ref<Sprite>& sprite, const std::string& spriteName, bool prefect) {
    if (!sprite)
        return;
    const std::string_view atlas =
        sprite->atlas().empty() ? Atlases::current().atlasOf(sprite->picture()) : BundleAtlases::packagedName(sprite->atlas());
    if (const Ref<NimDynamicAtlas> entry = NimDynamicAtlas::Get(atlas))
        entry->SetSprite(sprite, spriteName, prefect);
    else if (!atlas.empty())
        logDetail("{} 空", atlas);
}

void NimDynamicAtlas::describe(Description<NimDynamicAtlas>& d) { d.plain(); }
