#pragma once
#include "game/runner/Preloader.h"

class ObjectPool;
struct LevelAttribute;

// Fills the run's pool behind the loading screen, a few copies a frame. It is a component beside the ObjectPool, which starts
// its routines and reports its progress.
//
// It prepares the pieces of the level's road and the obstacles that these name, in as many copies as are on the road at a time,
// and everything in the pool's lists. A name without a template is logged and left out.
class LevelLoader : public Preloader {
public:
    Routine loadLevel() override;
    Routine loadExtras(std::string info) override;
    Routine swapScene() override;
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
