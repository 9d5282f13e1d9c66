#include "game/basics/BattleScene.h"
#include "engine/draw/Camera.h"
#include "game/basics/RunRoad.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/runner/Player.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

namespace {
// A battle in place of the run: there is neither hero nor road, and effects come from the battle's own pool.
struct BattleFixture : RunFixture, BattleScene {
    Node& arena = make("<node name='arena'><node name='camera' at='0 0 -100'><Camera/></node>"
                       "<node name='boss' layer='PVEBoss'><BoxTrigger size='20 20 20'/></node></node>");
    int returned = 0;
    std::vector<Point> taps;

    BattleFixture() {
        hero.node().destroy();
        RunRoad::self = nullptr;
    }
    Ref<Camera> camera() override { return arena.componentBelow<Camera>(); }
    void SkillFingerHitBoss(Point hitPoint) override { taps.push_back(hitPoint); }
    Ref<Node> getObject(std::string_view name) override { return scene.templates.copy(textOf("world/skills/{}", name), arena, false); }
    void addObject(Node& part) override {
        part.setActive(false);
        ++returned;
    }
    int rivalLevel() override { return 1; }

    void tap(Vec2 pixel) {
        input.pushDown(0, pixel);
        input.pushUp(0, pixel);
        for (int frame = 0; frame < 3; ++frame) {
            input.nextFrame();
            scene.stage.frame();
        }
    }
};
}  // namespace

TEST_CASE_FIXTURE(BattleFixture, "in a battle the coin skill's coins fly back and count, and everything returns to the battle's pool") {
    make("<node><SkillPetCoin row='2' column='3'/></node>");
    REQUIRE(until([&] { return returned == 7; }));
    CHECK(GameDataManager::getVali(G_DataType::Coin_Collection) == 6);
}

TEST_CASE_FIXTURE(BattleFixture, "in a battle a tap on the boss is a finger hit, and a tap beside it is nothing") {
    tap({1, 1});
    CHECK(taps.empty());
    const Vec3 middle = camera()->toPixel({});
    tap({middle.x, middle.y});
    REQUIRE(taps.size() == 1);
    CHECK(taps[0].z == doctest::Approx(-10));
}
