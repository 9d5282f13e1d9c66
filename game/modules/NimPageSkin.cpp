#include "game/modules/NimPageSkin.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/TextureWidget.h"
#include "game/modules/NimDynamicAtlas.h"
#include "game/modules/NimModuleManager.h"

void NimPageSkin::enabled() {
    if (!NimModuleManager::instance || !NimModuleManager::instance->skins.CanUseDownloadSkin)
        return;
    node().eachBelow<Sprite>([](Sprite& sprite) {
        logDetail("sprite.spriteName = {}", sprite.picture());
        NimModuleExtention::SetSprite(&sprite, std::string(sprite.picture()), false);
    });
    node().eachBelow<TextureWidget>([](TextureWidget& widget) {
        const std::string name = widget.picture();
        if (const Picture* skinned = NimModuleManager::instance->skins.GetTexture(name))
            widget.setPicture(skinned, name);
    });
}

void NimPageSkin::describe(Description<NimPageSkin>& d) { d.plain(); }
