/*
 * Plays the hero's skills step by step in a test level and checks what they hit, show and leave
 * behind. SkillFixture starts a skill through CharacterSkillEvent, lets time pass, finds the
 * objects it brought by their names among the children of GameControl's items, and then compares
 * camera, head, figure and road lock with their state at rest. The LevelFixture cases follow the
 * giant in a level where the hero stops to defend. Flags and table rows are changed in place in
 * the shared hero and pool, so a change has to come before the play that it is meant to affect.
 */
#include "game/runner/skills/SkillManager.h"
#include "engine/base/Text.h"
#include "game/run/road/RoadManager.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/skills/SkillControl.h"
#include "game/runner/skills/SkillGiant.h"
#include "tests/game/enemies/EnemyFixture.h"
#include "tests/game/run/LevelFixture.h"

namespace {
// The ids are indexes into pool.skillControl and pool.skillName. HERO_SKILLS is where the pets'
// ids begin, so a loop below it leaves the pets out.
constexpr int WAVE = 0, SHURIKEN = 2, METEORS = 4, HERO_SKILLS = 12;

struct SkillFixture : EnemyFixture {
    SkillManager& skills = *hero.skillManager;
    ObjectPool& pool = *ObjectPool::self;

    // Tells whether the skill started. It is false while another one plays, so a case that starts
    // a second skill has to call Reset() or wait for the end first.
    bool play(int id, int count = 1, float interval = 0.3f, float duration = 1) {
        return skills.CharacterSkillEvent(id, count, interval, duration, false, false);
    }
    // Only active nodes count, so an object that is switched off but still hangs under items isn't
    // found. The result keeps the order of the children, and the rocket case relies on it when it
    // compares the i-th object with its slot.
    std::vector<Ref<Node>> objects(int id) const {
        std::vector<Ref<Node>> found;
        for (Node& thing : GameControl::self->items->children())
            if (thing.active() && thing.name == pool.skillName.at(std::size_t(id)))
                found.push_back(&thing);
        return found;
    }
    // The comparisons are exact, with no tolerance: the end of a skill has to set the values at
    // rest, and coming close to them isn't enough.
    void checkNothingIsLeft(int id) const {
        const smoothfollow& camera = *smoothfollow::self;
        CHECK(!skills.IsPlayingSkill());
        CHECK(objects(id).empty());
        CHECK(Vec3{camera.targetShift, camera.targetHeight, camera.targetDistance} == Vec3{});
        CHECK(hero.m_headTransform->localPosition() == hero.initHeadPos);
        CHECK(hero.m_playerContainer->localScale().x == 1);
        CHECK(hero.modelControl->heroVisible.at(0)->active());
        CHECK(!hero.isRoadLocked());
    }
};
}  // namespace

TEST_CASE_FIXTURE(SkillFixture, "every skill of every hero kills a stone man in its way, ends by itself and leaves nothing behind") {
    REQUIRE(skills.GetFirstPetIndex() == HERO_SKILLS);
    for (int id = 0; id < HERO_SKILLS; ++id) {
        CAPTURE(id);
        // A skill without an object name brings nothing that could reach another lane, so its
        // stone man stands at x = 0, in the hero's way. The others get theirs at x = 12.
        const bool throws = !pool.skillName[std::size_t(id)].empty();
        EnemyBase& enemy = place("stone", 0, 0, 300, throws ? 12 : 0);  // on another lane, so that his body can't be what kills
        // The rounds share one hero and one count of kills, so each measures from its own start.
        const int before = kills();
        REQUIRE(play(id, 3, 0.3f, 3));
        // While the skill plays, a second start is refused and a blow doesn't count.
        CHECK(!play(id));
        CHECK(!hero.OnHurt(1));
        // The skill was given a duration of 3; the limit of 6 leaves room for its ending but still
        // catches one that never stops.
        REQUIRE(until([&] { return !skills.playSkill; }, 6));
        CHECK(enemy.CheckEnemyDead());
        CHECK(kills() == before + 1);
        CHECK(hero.modelControl->ShowHurtEffect());
        checkNothingIsLeft(id);
    }
}

TEST_CASE_FIXTURE(SkillFixture, "every skill waits in a pause, and can be broken off") {
    for (int id = 0; id < HERO_SKILLS; ++id) {
        CAPTURE(id);
        REQUIRE(play(id, 3));
        step(25);
        // Taken just before the pause. Ten times as many steps follow as the skill has played so
        // far, and neither its end nor a further object may come from them.
        const std::size_t shown = objects(id).size();
        screens.paused = true;
        step(250);
        screens.paused = false;
        // One step after the pause lets the skill run again. Had it saved up the paused time, it
        // would now end or throw everything at once.
        step();
        CHECK(skills.playSkill);
        CHECK(objects(id).size() == shown);
        skills.Reset();
        checkNothingIsLeft(id);
    }
}

TEST_CASE_FIXTURE(SkillFixture, "rockets leave one after another, take their slots in turn, and hold the camera until the last is gone") {
    const std::vector<FireArrowPosData>& slots = pool.skillControl[SHURIKEN].skillFireArrow.obstructLevelData;
    // One rocket more than there are slots, so the last has to begin again at the first slot: with
    // 3 slots, rocket 3 takes slot 3 % 3 = 0.
    const std::size_t count = slots.size() + 1;
    REQUIRE(play(SHURIKEN, int(count), 0.2f));
    CHECK(objects(SHURIKEN).size() == 1);
    // Shorter than the interval of 0.2, so the second rocket may not have left yet.
    step(8);
    CHECK(objects(SHURIKEN).size() == 1);
    // Allows 0.25 for each rocket where the interval is 0.2. The check needs all of them in the
    // air together, so the first must still be flying when the last leaves.
    REQUIRE(until([&] { return objects(SHURIKEN).size() == count; }, 0.25f * float(count)));
    for (std::size_t i = 0; i < count; ++i)
        CHECK(objects(SHURIKEN)[i]->worldPosition().y == doctest::Approx(slots[i % slots.size()].offsetToEnd.y).epsilon(0.02));
    REQUIRE(until([&] { return objects(SHURIKEN).size() == 1; }));
    CHECK(smoothfollow::self->targetDistance > 0);

    // Without the reset the next start would be refused, because the last rocket is still flying.
    // A count of 0 then still sends one.
    skills.Reset();
    REQUIRE(play(SHURIKEN, 0));
    CHECK(objects(SHURIKEN).size() == 1);
}

TEST_CASE_FIXTURE(SkillFixture, "a shock wave's blow goes exactly as far as its row says, and is gone before the wave") {
    // The assignment yields the pool's own row, so row isn't a copy, and the skill reads these
    // numbers when it starts. Fields that aren't named here go back to their defaults.
    SkillRecycleObj& row = pool.skillControl[WAVE].skillRecycle = {.moveTime = 0.25f, .distance = 100, .delay = 0.2f, .duration = 1};
    REQUIRE(play(WAVE));
    const Ref<Node> blow = objects(WAVE).at(0)->child("blow");
    step(20);
    // Compared exactly: the blow has to be stopped at the distance of 100, since adding up steps
    // would overshoot it or fall short.
    CHECK(blow->localPosition().z == row.distance);
    CHECK(blow->active());
    step(10);
    CHECK(!blow->active());
    CHECK(skills.playSkill);
}

TEST_CASE_FIXTURE(SkillFixture, "meteors come one by one, and again from the first when their object is lent anew") {
    // The second round shows whether the object was put back to its beginning. The first one
    // breaks off when meteor 6 is already visible, so without that the check on "6" at the top of
    // the loop would fail.
    for (int round = 0; round < 2; ++round) {
        REQUIRE(play(METEORS));
        const Node& rain = *objects(METEORS).at(0)->child("rain");
        CHECK(!rain.child("6")->active());
        REQUIRE(until([&] { return rain.child("1")->active(); }));
        CHECK(!rain.child("2")->active());
        REQUIRE(until([&] { return rain.child("6")->active(); }));
        skills.Reset();
    }
}

// It used to play on for ever, with a hero whom nothing could hurt.
TEST_CASE_FIXTURE(SkillFixture, "a skill whose object is missing doesn't start") {
    // The row still exists, but its name leads to no object. The start has to fail before anything
    // is marked as playing.
    pool.skillControl[WAVE].skillName = "no_such_thing";
    CHECK(!play(WAVE));
    CHECK(!skills.IsPlayingSkill());
}

TEST_CASE_FIXTURE(SkillFixture, "what holds a skill back") {
    // Each row is bound to the real flag by reference, so setting state changes the hero, the
    // manager or the screens themselves. onlyButtons marks what holds a skill back only while the
    // second argument of CanPlaySkill is false.
    const struct {
        const char* what;
        bool& state;
        bool onlyButtons;
    } cases[] = {
        {"a pause", screens.paused, false},
        {"the pet's blow", skills.waitPlaySkill, false},
        {"a boss's scene", hero.isBossStop, false},
        {"the camera of a wave", hero.isWaveCameraMove, false},
        {"a change of scene", RoadManager::self->isPlayerProtect, false},
        {"a flight", hero.isFlyAir, true},
        {"a close-up", hero.isShowSkillCamera, true},
    };
    for (const auto& c : cases) {
        CAPTURE(c.what);
        c.state = true;
        CHECK(!skills.CanPlaySkill(WAVE, false));
        CHECK(skills.CanPlaySkill(WAVE, true) == c.onlyButtons);
        // Cleared again, so that the next row is tested alone.
        c.state = false;
    }
    pool.pet->setActive(false);
    CHECK(!skills.CanPlaySkill(skills.GetFirstPetIndex(), false));
    CHECK(!skills.CanPlaySkill(-1, false));
    // The size is the first id behind the table, as -1 is the last one before it.
    CHECK(!skills.CanPlaySkill(int(pool.skillControl.size()), false));
    // Unlike a flight or a close-up, being a giant refuses the skill with either argument. The
    // item stays in use, so this has to remain the last check.
    ItemsFactory::factory->UseItem(ITEM_SHAPECHANGED, 1);
    CHECK(!skills.CanPlaySkill(WAVE, true));
}

TEST_CASE_FIXTURE(LevelFixture, "where he defends, a giant sets out from the stop and is put back there") {
    begin("<type>11</type><target>60</target><other>3,1</other>");
    SkillManager& skills = *hero.skillManager;
    // The giant can't be called while the hero is still running; he has to stand at the stop
    // first.
    CHECK(!skills.CanPlaySkill(SkillManager::GIANT, false));
    hero.stopToFight();
    // How far the hero is ahead of the camera along the road. A negative value would mean that the
    // camera is in front of him.
    const auto behind = [&] { return at().z - smoothfollow::self->node().worldPosition().z; };
    REQUIRE(skills.CharacterSkillEvent(SkillManager::GIANT, 0, 0, 99, false, false));
    step(20);
    CHECK(hero.curSpeed > 0);
    double farthest = 0;  // The camera used to stay at the stop, where he was too small to see.
    REQUIRE(until(
        [&] {
            // The greatest distance is gathered on each step, because a look after the end would
            // only see him back at his post.
            farthest = std::max(farthest, behind());
            return !skills.playSkill;
        },
        hero.node().component<SkillGiant>()->duration));
    // The wait above is bounded by SkillGiant's own duration, and not by the 99 passed in the
    // call.
    CHECK(farthest < 100);
    CHECK(behind() > 0);
    CHECK(hero.stopRunInBossLevel);
    CHECK(hero.node().worldPosition().z == doctest::Approx(hero.initDefendPosition.z));
}

// A wave that he had killed as a giant used to lock him in its stop for ever; a boss's scene used to send him off into the void.
TEST_CASE_FIXTURE(LevelFixture, "a giant goes back to his post if the stop still holds him, however his time ends") {
    begin("<type>11</type><target>60</target><other>3,1</other>");
    SkillManager& skills = *hero.skillManager;
    // Four rounds: the stop still holds him or has let him go, and his time is broken off or runs
    // out.
    for (const bool holds : {true, false})
        for (const bool brokenOff : {true, false}) {
            CAPTURE(holds);
            CAPTURE(brokenOff);
            hero.stopToFight();
            const double post = at().z;
            REQUIRE(skills.CharacterSkillEvent(SkillManager::GIANT, 0, 0, 99, false, false));
            step(50);
            CHECK(at().z > post + 20);
            // The stop lets him go while he is a giant, so at the end he has to stay where he is
            // instead of jumping back.
            if (!holds)
                hero.runOn();
            // Reset() breaks the skill off, while setting the item's value to 0 ends the giant's
            // time as if it had run out. Both have to lead to the same place.
            brokenOff ? skills.Reset() : ItemsFactory::factory->SetItemValue(ITEM_SHAPECHANGED, 0);
            step(10);
            CHECK(hero.stopRunInBossLevel == holds);
            CHECK((at().z == doctest::Approx(post)) == holds);
            // All rounds use the same hero, so the stop and his hurt state are cleared before he
            // is stopped again.
            hero.runOn();
            hero.modelControl->ResetPlayerHurt();
        }
}

// Each used to take the camera back to its usual place when it ended, and a giant then filled the picture.
TEST_CASE_FIXTURE(SkillFixture, "the latest view holds until it is given back, and then the one below it") {
    const smoothfollow& camera = *smoothfollow::self;
    // Shift, height and distance, in this order, so fork.z is the distance of 9.
    const Vec3 fork{40, 5, 9};
    REQUIRE(play(SHURIKEN));
    const float ofSkill = camera.targetDistance;
    // Laid over the rocket's view. From here 70 has to stay, although the usual view changes
    // beneath it and the skill under it ends.
    SkillInfo{.shift = 0, .height = 3, .distance = 70}.OnStart(9, false);
    const Vec3 head = hero.m_headTransform->localPosition();
    CHECK(camera.targetDistance == 70);
    smoothfollow::self->SetTarget(fork);
    REQUIRE(until([&] { return !skills.playSkill; }, 6));
    CHECK(camera.targetDistance == 70);
    CHECK(hero.m_headTransform->localPosition() == head);
    // Gives the upper view back. The skill's view is already gone, so the fork's is next, and not
    // the one that was there when the giant began.
    hero.ShapeChangedEnd();
    CHECK(Vec3{camera.targetShift, camera.targetHeight, camera.targetDistance} == fork);
    // If both distances were equal, the check before couldn't tell the fork's view from a leftover
    // of the skill's.
    CHECK(ofSkill != fork.z);
    CHECK(hero.m_headTransform->localPosition() == hero.initHeadPos);
}

// Each row has one fault: a field that isn't taken, a type without its slots or its moveTime, and
// a type that doesn't exist. The reading has to give an empty table and name the culprit in the
// error.
TEST_CASE("a skill table that can't be played is refused with its reason") {
    const struct {
        const char* row;
        const char* reason;
    } cases[] = {
        {"<skillId>1</skillId>", "skillId"},
        {"<skillType>1</skillType>", "slots"},
        {"<skillType>2</skillType>", "moveTime"},
        {"<skillType>7</skillType>", "skillType"},
    };
    for (const auto& c : cases) {
        std::string error;
        CHECK(
            SkillControlData::read(textOf("<ArrayOfSkillControlData><SkillControlData>{}</SkillControlData></ArrayOfSkillControlData>", c.row), error)
                .empty());
        CHECK(error.find(c.reason) != error.npos);
    }
}
