/*
 * Sets up a run without a window: it copies the world into the stage, starts a game with three hit
 * points and lets one step pass, after which the hero must exist. Tests then act through swipe and
 * make, and let time pass with step or until. The models that one test has read are handed on to
 * the next.
 */
#include "tests/game/run/RunFixture.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/runner/Player.h"
#include <doctest/doctest.h>

static Node& copyOf(SceneFixture& scene, const char* name) {
    const Ref<Node> node = scene.templates.copy(name, scene.stage.root());
    REQUIRE(node);
    return *node;
}
static Player& heroOf(SceneFixture& scene) {
    GameDataManager::StartGame(100, 0, -1, 3);
    GameDataManager::setVal(G_DataType::Weapon_Index, 1);
    scene.stage.frame(Stage::FIXED_STEP);
    REQUIRE(Player::self);
    return *Player::self;
}

// Reading the models takes longer than most tests, so it happens once for all of them.
static std::shared_ptr<Models::Cache> modelsRead;

// Members are built in the order of the header, where the road comes before the hero. It has to:
// heroOf finds him only once the world has been copied.
RunFixture::RunFixture(const char* world) : artModels(10, modelsRead), road(copyOf(scene, world)), hero(heroOf(scene)) {
    REQUIRE(scene.templates.errors.empty());
    modelsRead = artModels.share();
}
RunFixture::~RunFixture() {
    road.destroy();  // while all it may ask for is still there
    scene.stage.finish();
}

Node& RunFixture::make(const std::string& xml) {
    // The text serves as the template's name too, so callers needn't think of one.
    scene.templates.load(xml, xml);
    const Ref<Node> node = scene.templates.copy(xml, road);
    REQUIRE(node);
    REQUIRE(scene.templates.errors.empty());
    return *node;
}

void RunFixture::swipe(Gesture gesture) { hero.SetGestureId(gesture); }
Vec3 RunFixture::at() const { return hero.node().localPosition(); }
void RunFixture::step(int fixedSteps) {
    for (int i = 0; i < fixedSteps; ++i)
        frame(Stage::FIXED_STEP);
}
bool RunFixture::until(const std::function<bool()>& done, float seconds) {
    for (int steps = int(seconds / Stage::FIXED_STEP); steps > 0; --steps) {
        if (done())
            return true;
        step();
    }
    // The last step may have brought it about.
    return done();
}
