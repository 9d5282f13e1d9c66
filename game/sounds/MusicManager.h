#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"
class AudioSource;

// The sounds of the older family of panels.
class MusicManager : public Component {
public:
    static Ref<MusicManager> self;
    std::vector<SoundClip> HeroMusic, GameInfoMusic;
    void PlayDialogOut_In() { play(dialogOut_In); }
    void playButtonClick() { play(buttonClick); }
    void PlayWelcomeVoice() { play(welcomeVoice); }
    void PlayChooseHero() { play(chooseHero); }
    void PlayGame() { play(startgame); }
    void PlayPlayerChoose(int heroId);  // 1 to 4
    void PlayGameInfoMusic(int index);  // the selected hero explains the run
    void created() override;
    void play(SoundClip clip);  // cuts what sounds
    static void describe(Description<MusicManager>& d);

private:
    Ref<AudioSource> audio;
    SoundClip dialogOut_In, buttonClick, welcomeVoice, chooseHero, startgame;
};
