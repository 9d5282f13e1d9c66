#pragma once
#include "engine/scene/Component.h"

class DynamicAtlas;

// Downloads newer pictures of the cups at the start, if the setting "cup_atlas_url" names them. It lives in the boot scene.
class CupAtlas : public Component {
public:
    static inline Ref<DynamicAtlas> mDynCupAtals;  // null without that setting

    void started() override;
    static void describe(Description<CupAtlas>& d);
};
