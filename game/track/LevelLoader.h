#pragma once
#include "engine/scene/Component.h"

class ObjectPool;
class Routine;
struct LevelAttribute;

// Fills the run's pool while the loading screen waits, a few copies a frame, and knows which lessons are
// due. It sits beside the pool, which is what others ask.
//
// Whatever the pieces of a level's road name among their obstacles is prepared with them, in as many copies
// as lie there at a time; the pool's lists add what has no piece. A name that leads nowhere is told and left out.
class LevelLoader : public Component {
public:
    float progress = 0;       // of the loading; 1: done
    void LoadNewResources();  // the old scene's things make way for the new one's

    void TutorialCheck(int levelId);
    void SaveLevelTutorial(bool due);
    void SaveCrowTutorial(bool due);
    static bool ReadBossMovie();
    static void SaveBossMovie();
    static bool ReadSpringBossTutorial();
    static void SaveSpringBossTutorial();

    void started() override;
    static void describe(Description<LevelLoader>& d);

private:
    using Names = std::vector<std::string>;
    Routine initObjects();
    Routine LoadAllAsserts();
    Routine take(Names names, float share, int aFrame);
    Routine takeObstacles(Names pieces, int aFrame);
    Routine AddExtraObject(std::string info, float from);
    void prepareHero();
    void prepareSkills();
    void prepareParts(const LevelAttribute* level);
    Names namesOf(const LevelAttribute& level) const;
    Names namesOfEndless() const;
    void prewarm(const LevelAttribute* level);
    void forgetObstacles(const Names& pieces);
    Ref<Node> make(std::string_view name);  // not the pool's; none when there is no such template
    ObjectPool& pool() const;

    Names oldAssertName;  // what the next change of scene drops
};
