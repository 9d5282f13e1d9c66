#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class TextureWidget;

// The picture that stands in for a hero whose model is not on this device.
class DefaultRoleModel : public Component {
public:
    void BindRole(HeroId hero);  // an id below 100 shows a gift box
    void ShowAsTexture();
    HeroId roleId;

    static void describe(Description<DefaultRoleModel>& d);

private:
    Ref<TextureWidget> textLogo;
};
