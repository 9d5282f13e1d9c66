#include "game/ui/UIAutoFitSprite.h"
#include "engine/widgets/Sprite.h"

// Sizes are rounded down to whole units.
void CommTool::FitSpriteSize(Sprite& sprite, int nFitW, int nFitH) {
    sprite.takePictureSize();
    const float width = float(nFitW), height = float(nFitH), shape = sprite.size.y > 0 ? sprite.size.x / sprite.size.y : 1;
    if (width < shape * height)
        sprite.size = {width, float(int(width / shape))};
    else
        sprite.size = {float(int(shape * height)), height};
}
void UIAutoFitSprite::SetNameAndAtlas(std::string_view spriteName, std::string_view atlas) {
    if (!bInited) {
        nBegW = int(sprite->room().x);
        nBegH = int(sprite->room().y);
        bInited = true;
    }
    sprite->setPicture(spriteName, atlas.empty() ? std::string_view(sprite->atlas()) : atlas);
    CommTool::FitSpriteSize(*sprite, nBegW, nBegH);
}
