#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"
class AudioSource;

// The music behind menus and levels, again and again, and that of the lucky offer.
class UIBgMusicManager : public Component {
public:
    static Ref<UIBgMusicManager> instance;
    void Play(bool menu);                 // false: that of a level
    void PlayLuckComeBgMusic(bool play);  // false: back to what Play chose last
    void Stop();
    void switchSound();  // the menus' sound switch: on starts their music, off silences what is playing
    void created() override;
    static void describe(Description<UIBgMusicManager>& d);

private:
    void begin(SoundClip song);
    Ref<AudioSource> audio;
    SoundClip menuClip, clip, clipLuckyCome, PrevMusic;
    int parts = 1;  // of `clip`, as an AudioSource has them: half of all time is spent on the map, and would else begin with the same bars
};
