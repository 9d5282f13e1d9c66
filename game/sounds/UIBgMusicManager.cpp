#include "game/sounds/UIBgMusicManager.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"
#include "game/facade/NimUIInterface.h"
#include "game/sounds/UIMusicManager.h"

Ref<UIBgMusicManager> UIBgMusicManager::instance;

void UIBgMusicManager::created() {
    instance = this;
    audio = node().add<AudioSource>();
    audio->loop = true;
}
void UIBgMusicManager::Play(bool menu) {
    if (!NimUIInterface::soundOn())
        return;
    PrevMusic = menu ? menuClip : clip;
    begin(PrevMusic);
}
void UIBgMusicManager::PlayLuckComeBgMusic(bool play) {
    if (NimUIInterface::soundOn())
        begin(play ? clipLuckyCome : PrevMusic);
}
void UIBgMusicManager::begin(SoundClip song) {
    audio->parts = song == clip ? parts : 1;  // The opening leads into the menu's first bar.
    audio->play(song);
}
void UIBgMusicManager::Stop() { audio->stop(); }

void UIBgMusicManager::switchSound() {
    if (NimUIInterface::instance->switchSound())
        return Play(true);
    Stop();
    UIMusicManager::instance->Stop();
}

void UIBgMusicManager::describe(Description<UIBgMusicManager>& d) { FIELDS(d, menuClip, clip, clipLuckyCome, parts); }
