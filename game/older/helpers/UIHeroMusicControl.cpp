#include "game/older/helpers/UIHeroMusicControl.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"

SoundClip UIHeroMusicControl::GetStorySounds(int index) const {
    if (index >= 0 && index < int(StoryMusics.size()) && StoryMusics[std::size_t(index)])
        return StoryMusics[std::size_t(index)];
    logWarning(" Warning!!!the GameObj Name: {} the current function sounds Index : {}", node().name, index);
    return {};
}

void UIHeroMusicControl::describe(Description<UIHeroMusicControl>& d) { FIELDS(d, StoryMusics); }
