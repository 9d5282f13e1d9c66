#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"

// A sound that comes when its node is shown, or at a clip's event "Play", and that ends by itself even if the node is hidden.
//     <BattleSound clip="run/stone_break"/>
class BattleSound : public Component {
public:
    SoundClip clip;
    bool onShow = true;
    void Play();
    void enabled() override;
    static void describe(Description<BattleSound>& d);
};
