#pragma once
#include "engine/scene/Ref.h"
#include <string>
class Sprite;

struct CommTool {
    // The picture as large as fits into a box of that size, in its own shape.
    static void FitSpriteSize(Sprite& sprite, int nFitW, int nFitH);
};

// A picture that changes and always stays inside the box it was laid out in. A screen's record of
// widgets holds one beside the sprite.
class UIAutoFitSprite {
public:
    Ref<Sprite> sprite;
    void SetNameAndAtlas(std::string_view spriteName, std::string_view atlas = {});

private:
    int nBegW = 0, nBegH = 0;  // the box, as it was at the first picture
    bool bInited = false;
};
