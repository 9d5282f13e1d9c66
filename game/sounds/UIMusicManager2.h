#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"
class AudioSource;

// A second voice for sounds that must not cut those of UIMusicManager. Screens pass it its own clips:
// UIMusicManager2::instance->PlayEffect(UIMusicManager2::instance->luckyhit)
class UIMusicManager2 : public Component {
public:
    static Ref<UIMusicManager2> instance;
    SoundClip tenChou, luckyhit, enchantortrainClick, enchantortrainLevelUpClick, luckyComeAudio, cheapBuyBtnAudio;
    void PlayEffect(SoundClip clip);
    void PlayStartTenChou(bool play = true);
    void Stop();
    void created() override;
    static void describe(Description<UIMusicManager2>& d);

private:
    Ref<AudioSource> audio;
};
