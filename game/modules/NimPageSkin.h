#pragma once
#include "engine/scene/Component.h"

// Makes a page skinnable; it belongs on the page's root. Whenever the page is shown, its sprites and textures are
// replaced by those of the same names in the downloaded skin.
class NimPageSkin : public Component {
public:
    void enabled() override;
    static void describe(Description<NimPageSkin>& d);
};
