#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/run/Scoll.h"
#include "game/run/road/RoadManager.h"
#include "game/runner/GameControl.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/company/FollowMan.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/skills/SkillInfo.h"
#include "tests/game/run/LevelFixture.h"
#include <algorithm>

TEST_CASE_FIXTURE(LevelFixture, "who has reached his goal runs to the door by himself, from any lane, and has won when he has posed in it") {
    begin("<type>1</type><target>1</target>");
    swipe(Gesture::right);
    hero.attribute->AddCoin(1);
    step(2);
    REQUIRE(level.IsCompleted());
    const Ref<Node> door = RoadManager::self->exitDoor;
    REQUIRE(door->active());
    CHECK(door->worldPosition().z > at().z + 900);  // not before his eyes
    REQUIRE(until([&] { return hero.isGameTouchClosed; }, 15));
    CHECK(screens.wins == 0);
    REQUIRE(until([&] { return hero.isShowWinCamera; }, 5));
    step(5);
    CHECK(at().x == doctest::Approx(0));
    CHECK(at().z == doctest::Approx(door->worldPosition().z).epsilon(0.002));
    REQUIRE(until([&] { return screens.wins == 1; }));

    hero.Restart();
    open("<type>1</type><target>1</target>");
    CHECK(!door->active());
}

TEST_CASE_FIXTURE(LevelFixture, "the stars of a chase go by the coins that he brings home") {
    begin("<type>19</type><target>1</target>");
    hero.attribute->ChaseCount = 1;
    hero.attribute->AddCoin(3);
    REQUIRE(until([&] { return hero.isGameTouchClosed; }, 15));
    CHECK(cell(G_DataType::Tmp_Data1) == 3);
    hero.attribute->AddCoin(2);
    REQUIRE(until([&] { return hero.isLevelFinished; }, 5));
    CHECK(cell(G_DataType::Tmp_Data1) == 5);
}

// The win camera, which comes towards him there, used to run through the rune.
TEST_CASE_FIXTURE(LevelFixture, "no find is left on his last stretch, and those on his way are his") {
    begin("<type>1</type><target>1</target>");
    hero.attribute->AddCoin(1);
    step(2);
    const Point door = RoadManager::self->exitDoor->worldPosition();
    std::vector<Ref<Node>> runes;
    for (const Vec3 from : {Vec3{0, 0, -30}, Vec3{12, 0, -60}, Vec3{0, 0, 30}}) {
        runes.push_back(GameControl::lay("bluefushi", door + from));
        runes.back()->setActive(true);
    }
    REQUIRE(until([&] { return hero.isGameTouchClosed; }, 15));
    CHECK(std::ranges::none_of(runes, [](const Ref<Node>& rune) { return rune->active(); }));
    CHECK(GameDataManager::getVali(G_DataType::Collect_Fragment, 2) == 1);
}

// The win camera, which goes round the hero, used to show the companion's back.
TEST_CASE_FIXTURE(LevelFixture, "the companion leaves the picture to the winner") {
    hero.followMan = make("<use template='world/bosses/FollowMan'/>").component<FollowMan>();
    begin("<type>1</type><target>1</target>");
    step(50);
    CHECK(hero.followMan->node().active());
    hero.attribute->AddCoin(1);
    REQUIRE(until([&] { return hero.isGameTouchClosed; }, 15));
    CHECK(!hero.followMan->node().active());
}

// The win camera used to show a giant's belly, and the face of others through their shield.
TEST_CASE_FIXTURE(LevelFixture, "he comes to the door as himself") {
    for (const bool rushes : {true, false}) {
        CAPTURE(rushes);
        begin("<type>1</type><target>1</target>");
        if (rushes)
            hero.wingControl->SetWingType(WING_RUSH, 99999);
        else {
            SkillInfo{.playerSpeed = 150, .playerHeight = 9}.OnStart(99, false);
            hero.wingControl->SetWingType(WING_PROTECTED, 9);
            ItemsFactory::factory->UseItem(ITEM_PROTECT, 99);
        }
        hero.attribute->AddCoin(1);
        REQUIRE(until([&] { return hero.isLevelFinished; }, 30));
        for (const Ref<Node>& shield : {ItemsFactory::factory->models[int(ITEM_PROTECT)], hero.wingControl->effect[0]})
            CHECK(!shield->active());
        CHECK(hero.m_playerContainer->localScale().x == 1);
        CHECK(hero.m_playerContainer->localPosition() == Vec3{});
        CHECK(!hero.modelControl->ShowHurtEffect());
        hero.Restart();
    }
}
