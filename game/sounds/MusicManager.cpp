#include "game/sounds/MusicManager.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"
#include "game/facade/NimUIInterface.h"
#include "game/sounds/StoryVoices.h"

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
void MusicManager::PlayGameInfoMusic(int index) {
    if (StoryVoices::self && index >= 0 && index < StoryVoices::VOICES)
        if (const SoundClip voice = StoryVoices::self->StorySounds[StoredProgress::selectedHero()][index])
            play(voice);
}
void MusicManager::describe(Description<MusicManager>& d) {
    FIELDS(d, HeroMusic, GameInfoMusic, dialogOut_In, buttonClick, welcomeVoice, chooseHero, startgame);
}
