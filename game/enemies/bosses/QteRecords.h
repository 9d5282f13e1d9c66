#pragma once
#include "engine/scene/Node.h"

template <class T> class Description;

// One quick-time event of a boss's clip.
struct QTEConfig {
    int qteId = 0;       // its place in the boss's lists of key frames
    int solutionId = 0;  // the layout of tap targets
    static void describe(Description<QTEConfig>& d);
};

// The events of one difficulty, in the order in which they come.
struct QTEGroup {
    std::vector<QTEConfig> qteConfig;
    static void describe(Description<QTEGroup>& d);
};

// An effect that starts at a frame of a clip.
struct BossEffectInfo {
    int keyFrame = 0, effectId = 0;  // the latter in the boss's `allEffects`
    Ref<Node> point;
    static void describe(Description<BossEffectInfo>& d);
};

// The effects and sounds of a boss's entrance.
struct BossActionEffect {
    int totalFrame = 1;
    std::vector<int> soundKeyFrame, soundId;
    std::vector<BossEffectInfo> actionEffectInfo;
    static void describe(Description<BossActionEffect>& d);
};

// One exchange of blows between the hero and the holiday boss.
struct BossQTEInfo {
    std::string qteName, playerQteName;  // the clips of boss and hero
    int qteCameraIndex = 0;
    int qteTotalFrame = 1;
    std::vector<int> qteKeyFrame, bossAttackKeyFrme;  // where events start, and where the hero's blows land
    std::vector<int> soundKeyFrame, soundId;
    std::vector<BossEffectInfo> qteEffectInfo;
    std::vector<QTEGroup> qteGroup;  // by difficulty
    static void describe(Description<BossQTEInfo>& d);
};
