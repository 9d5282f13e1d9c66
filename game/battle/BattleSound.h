#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"

// A sound of the battle that comes when its node is shown, or at a clip's event "Play", unless the player has switched sound off.
// It sounds to its end, even if the node is hidden before.
//     <BattleSound clip="run/stone_break"/>
class BattleSound : public Component {
public:
    SoundClip clip;
    bool onShow = true;
    void Play();
    void enabled() override;
    static void describe(Description<BattleSound>& d);
};
