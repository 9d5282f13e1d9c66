#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"
#include "game/facade/UIconfig.h"

// The voices with which the heroes of the older menus explain a run. `HeroSoundsControls` brings them.
class StoryVoices : public Component {
public:
    static inline Ref<StoryVoices> self;
    static constexpr int VOICES = 8;
    SoundClip StorySounds[UIconfig::RoleMax][VOICES];
};
