#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"
class AudioSource;

// A second voice for sounds that must not cut those of UIMusicManager. Screens pass it its own clips:
// UIMusicManager2::instance->PlayEffect(UIMusicManager2::instance->luckyhit)
class UIMusicManager2 : public Component {
public:
    static Ref<UIMusicManager2> instance;
    SoundClip tenChou, luckyhit, enchantortrainClick, enchantortrainLevelUpClick, luckyComeAudio, cheapBuyBtnAudio, coinsArrive, diamondsArrive;
    void PlayEffect(SoundClip clip);
    void PlayStartTenChou(bool play = true);
    // Of coins or diamonds, beside all else; other items come silently. What comes while it rings is heard with it.
    static void PlayArrival(int itemId);
    static void holdArrival();  // of what this frame has brought: it isn't shown yet
    void Stop();
    void created() override;
    void animationStep(float) override;
    static void describe(Description<UIMusicManager2>& d);

private:
    Ref<AudioSource> audio, arrival;
    SoundClip arrived;  // to be heard at the end of the frame
};
