#include "game/older/helpers/HeroSoundsControls.h"
#include "engine/scene/Description.h"
#include "game/older/helpers/UIHeroMusicControl.h"
#include "game/older/heroes/UIUpdateHero.h"
#include "game/sounds/MusicManager.h"
#include <algorithm>

void HeroSoundsControls::created() {
    self = this;
    if (MusicManager::self)  // The second hero speaks only with a voice of his own, which a download brings.
        for (const int hero : {0, 2, 3})
            InitStorySounds(hero, MusicManager::self->GameInfoMusic);
}
void HeroSoundsControls::InitStorySounds(int hero, const std::vector<SoundClip>& clips) {
    std::copy_n(clips.begin(), min(int(clips.size()), VOICES), StorySounds[hero]);
}
void HeroSoundsControls::SoundsLoadCallback(const std::string& modelId, Node& voices) {
    soundsObj.emplace(modelId, &voices);
    const int hero = modelId.empty() ? -1 : modelId.back() - '0';
    const Ref<UIHeroMusicControl> list = voices.component<UIHeroMusicControl>();
    if (!list || hero < 0 || hero >= UIconfig::RoleMax)
        return;
    InitStorySounds(hero, list->GetAllSounds());
    UIUpdateHero::setRoleSoundsLoaded(hero, true);
}

void HeroSoundsControls::describe(Description<HeroSoundsControls>& d) { d.plain(); }
