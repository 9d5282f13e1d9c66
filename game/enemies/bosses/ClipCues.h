#pragma once
#include "game/enemies/bosses/QteRecords.h"

class ClipState;

// Walks the key frames of a boss's clip: each method gives the next cue of its kind once the clip has reached
// it. A clip that has ended has reached all of them.
class ClipCues {
public:
    void start(Ref<ClipState> clip, int totalFrame);
    bool reached(int frame) const;

    bool nextBlow(const std::vector<int>& keyFrames);  // a key frame of 0 passes without one
    void playSound(const std::vector<int>& keyFrames, const std::vector<int>& soundId);
    void showEffect(const std::vector<BossEffectInfo>& cues, const std::vector<Ref<Node>>& allEffects);

    static void show(Ref<Node> effect);  // with its particles from the start
    static void hideAll(const std::vector<Ref<Node>>& effects);

private:
    Ref<ClipState> clip;
    int totalFrame = 1;
    std::size_t curAttackIndex = 0, curSoundIndex = 0, curEffectIndex = 0;
};
