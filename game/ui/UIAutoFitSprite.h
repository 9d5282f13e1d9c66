#pragma once
#include "engine/scene/Ref.h"
#include <string>
class Sprite;

struct CommTool {
    // Scales the picture to fit into a box of that size, keeping its proportions.
    static void FitSpriteSize(Sprite& sprite, int nFitW, int nFitH);
};

// A sprite whose picture changes but always fits into the box that the layout gave it. A screen's record of widgets holds
// it beside the sprite.
class UIAutoFitSprite {
public:
    Ref<Sprite> sprite;
    void SetNameAndAtlas(std::string_view spriteName, std::string_view atlas = {});

private:
    int nBegW = 0, nBegH = 0;  // the size of the box
    bool bInited = false;
};
