#include "game/sounds/MusicManager.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"
#include "game/facade/NimUIInterface.h"
#include "game/older/Older.h"
#include "game/older/helpers/HeroSoundsControls.h"

Ref<MusicManager> MusicManager::self;

void MusicManager::created() {
    self = this;
    audio = node().add<AudioSource>();
}
void MusicManager::play(SoundClip clip) {
    if (NimUIInterface::soundOn())
        audio->play(clip);
}
void MusicManager::PlayPlayerChoose(int heroId) {
    if (HeroMusic.empty())
        return;
    const bool known = heroId >= 1 && heroId <= int(HeroMusic.size());
    if (!known)
        logDetail("selected Hero Music ::ID_{}", heroId);
    play(HeroMusic[known ? std::size_t(heroId - 1) : 0]);
}
// The second hero speaks only with a voice of his own, which a download brings.
void MusicManager::shareVoices() const {
    for (const int hero : {0, 2, 3})
        HeroSoundsControls::self->InitStorySounds(hero, GameInfoMusic);
}
void MusicManager::PlayGameInfoMusic(int index) {
    if (HeroSoundsControls::self && index >= 0 && index < HeroSoundsControls::VOICES)
        if (const SoundClip voice = HeroSoundsControls::self->StorySounds[Older::hero()][index])
            play(voice);
}
void MusicManager::describe(Description<MusicManager>& d) {
    FIELDS(d, HeroMusic, GameInfoMusic, dialogOut_In, buttonClick, welcomeVoice, chooseHero, startgame);
}
