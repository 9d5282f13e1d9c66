#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"
#include <vector>

// The story voices of one hero, as a download brings them.
class UIHeroMusicControl : public Component {
public:
    std::vector<SoundClip> StoryMusics;

    const std::vector<SoundClip>& GetAllSounds() const { return StoryMusics; }
    SoundClip GetStorySounds(int index) const;  // null, and logged, if there is none
    static void describe(Description<UIHeroMusicControl>& d);
};
