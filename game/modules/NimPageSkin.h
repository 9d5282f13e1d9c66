#pragma once
#include "engine/scene/Component.h"

// Stands on the root of a page that may be skinned. Each time the page is shown, its sprites and large pictures are
// replaced by those of the same names in the downloaded skin.
class NimPageSkin : public Component {
public:
    void enabled() override;
    static void describe(Description<NimPageSkin>& d);
};
