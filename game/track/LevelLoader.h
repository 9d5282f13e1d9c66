#pragma once
#include "engine/scene/Component.h"

class ObjectPool;

// Fills the run's pool while the loading screen waits, a few copies a frame, and knows which lessons are
// due. It sits beside the pool, which is what others ask.
class LevelLoader : public Component {
public:
    float progress = 1;                // of the loading; 1: done
    void LoadNewResources();

    void TutorialCheck(int levelId);
    void SaveLevelTutorial(bool due);
    void SaveCrowTutorial(bool due);
    static bool ReadBossMovie();
    static void SaveBossMovie();
    static bool ReadSpringBossTutorial();
    static void SaveSpringBossTutorial();

    static void describe(Description<LevelLoader>& d);
private:
    ObjectPool& pool() const;
};
