#pragma once
#include "engine/scene/Component.h"

class ObjectPool;
class Routine;
struct LevelAttribute;

// Fills the run's pool behind the loading screen, a few copies a frame. It is a component beside the ObjectPool, which starts
// its routines and reports its progress.
//
// It prepares the pieces of the level's road and the obstacles that these name, in as many copies as are on the road at a time,
// and everything in the pool's lists. A name without a template is logged and left out.
class LevelLoader : public Component {
public:
    float progress = 0;  // of the loading; 1: done
    Routine loadLevel();
    Routine loadExtras(std::string info);  // takes the progress from where it stands towards 1
    Routine swapScene();                   // the old scene's things make way for the new one's
    static void describe(Description<LevelLoader>& d);

private:
    using Names = std::vector<std::string>;
    Routine take(Names names, float share, int aFrame);
    Routine takeObstacles(Names pieces, int aFrame);
    void prepareHero();
    void prepareSkills();
    void prepareParts(const LevelAttribute* level);
    Names namesOf(const LevelAttribute& level) const;
    Names namesOfEndless() const;
    void prewarm(const LevelAttribute* level);
    void forgetObstacles(const Names& pieces);
    Ref<Node> make(std::string_view name);  // outside the pool; null if there is no such template
    ObjectPool& pool() const;

    Names oldAssertName;  // what the next change of scene drops
};
