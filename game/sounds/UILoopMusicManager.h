#pragma once
#include "engine/scene/Component.h"
class AudioSource;

// The looping music of the older menu screens; its clip is that of the AudioSource beside it.
class UILoopMusicManager : public Component {
public:
    static Ref<UILoopMusicManager> self;
    void PlayUIBackMusic();
    void PauseUIBackMusic();
    void ReplayUIBackMusic();  // a paused loop goes on
    void StopUIBackMusic();    // only while sound is on
    void created() override;
    static void describe(Description<UILoopMusicManager>& d);

private:
    Ref<AudioSource> audio;
};
