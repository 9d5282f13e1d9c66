/*
 * Checks the pet that runs beside the hero: its clips and stages, the release of its skill, the
 * eggs that lend or teach, and the lesson in which a pet joins him. ReleaseSkill starts the pet's
 * blow, and depending on how he got the pet, SkillManager begins the skill at once or at the
 * height of the blow. During that wait the road is locked and the game held, and both must be
 * undone whatever ends it. Pets found are announced by PickUpEvent and stored in GameDataManager.
 */
#include "game/runner/pets/PetControl.h"
#include "engine/draw/ClipPlayer.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/run/LevelManager.h"
#include "game/run/road/ObjectUtil.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/pets/PetFailed.h"
#include "game/runner/skills/SkillManager.h"
#include "game/track/pickups/PetItemTrigger.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

namespace {
constexpr int MAMMOTH = 4;

// The hero runs alone.
struct Walk : RunFixture {
    SkillManager& skills = *hero.skillManager;
    ObjectUtil& piece = *make("<node><ObjectUtil/></node>").component<ObjectUtil>();
    std::vector<int> announced;

    Walk() {
        // Registered before anything else happens, so that no announcement goes unheard.
        GameEventDispatcher::addListener(this, &Walk::heard);
        LevelManager::self->isPetTutorial = true;
        sendHome();
        step(5);
    }
    // The dispatcher outlives this fixture and would otherwise call into a destroyed object.
    ~Walk() { GameEventDispatcher::removeListener(this, &Walk::heard); }
    // Any pickup that isn't a pet is noted as -1, so the comparisons with announced also fail on
    // unexpected kinds.
    void heard(PickUpEvent& event) { announced.push_back(event.type == PickUpEvent::TYPE_PET ? event.id : -1); }

    PetControl& pet() { return *hero.petControl; }
    bool release() { return pet().ReleaseSkill(false, false, 1, 0, 2); }
    std::string clip() { return pet().ani->current()->name; }
    // Joins the numbers of all stages that are visible; two at once would give a text such as
    // \"12\" and fail.
    std::string stages() {
        std::string shown;
        for (const std::string stage : {"1", "2", "3"})
            if (pet().node().child("Pet/level" + stage)->active())
                shown += stage;
        return shown;
    }
    Point ahead(float distance) { return {0, 0, at().z + distance}; }
    // Lays an egg 40 ahead and returns once it is hidden, which means that he has taken it.
    void findEgg(int animationId) {
        piece.CreatePetIcon(ahead(40), animationId);
        const Ref<PetItemTrigger> egg = scene.stage.root().componentBelow<PetItemTrigger>(false);
        REQUIRE(until([&] { return !egg->node().shown(); }));
    }
    static void sendHome() { GameEventDispatcher::dispatcherEvent(PetEquipeStatusChangeEvent(-1)); }
    // Stored as the pet's number plus one: pet 0 gives 1 and MAMMOTH gives 5.
    static int found() { return GameDataManager::getVali(G_DataType::Tmp_Data3); }
};
}  // namespace

TEST_CASE_FIXTURE(Walk, "the pet moves as the hero does, but never in the middle of its blow") {
    hero.CreatePet(1, false);
    for (const auto& [gesture, name] :
         {std::pair{Gesture::left, "left"}, {Gesture::right, "right"}, {Gesture::up, "jump"}, {Gesture::down, "slide"}}) {
        swipe(gesture);
        step(2);
        CHECK(clip() == name);
        // One second is enough for the move to end and the pet to fall back to running.
        step(50);
        CHECK(clip() == "run");
    }
    REQUIRE(release());
    swipe(Gesture::up);
    step(2);
    // The hero does jump; it is the pet alone that stays with its attack.
    CHECK(hero.doingJump);
    CHECK(clip() == "attack");
    CHECK(until([&] { return clip() == "play"; }, 25));
}

// He used to stand still for a step, and the picture hopped.
TEST_CASE_FIXTURE(Walk, "the hero runs on while his pet strikes") {
    hero.CreatePet(1, false);
    step(25);
    const float way = hero.curSpeed;
    REQUIRE(release());
    for (int i = 0; i < 10; ++i) {
        step();
        // Checked after every single step, because an average over the ten would hide one in which
        // he stood still.
        CHECK(hero.curSpeed == doctest::Approx(way).epsilon(0.1));
    }
}

TEST_CASE_FIXTURE(Walk, "a pet shows one stage, the last one at most") {
    // Goes down from 2 to 1 as well, so the earlier stage has to be hidden again; 4 is held at the
    // last stage, 3.
    for (const auto& [level, shown] : {std::pair{2, "2"}, {1, "1"}, {4, "3"}}) {
        pet().AutoFit(level);
        CHECK(stages() == shown);
    }
}

TEST_CASE_FIXTURE(Walk, "a taught skill starts at the height of the pet's blow; until then world and lanes wait") {
    CHECK(!release());  // nobody runs along
    hero.CreatePet(0, false);
    hero.wingControl->SetWingType(WING_RUSH, 100);
    CHECK(!release());
    hero.wingControl->CloseWingEffect();
    // His own pet has to go, so that the egg lends him one.
    sendHome();
    findEgg(3);
    REQUIRE(release());
    // The blow has begun but the skill has not: lanes are locked and the game is held until then.
    CHECK((hero.isRoadLocked() && GameConfig::IsGamePause() && !skills.playSkill));
    CHECK(!release());
    // This pause is separate from the one the blow itself causes, and stops the blow too.
    screens.paused = true;
    step(50);
    CHECK(!skills.playSkill);
    screens.paused = false;
    REQUIRE(until([&] { return skills.playSkill; }, 2));
    CHECK((!hero.isRoadLocked() && !GameConfig::IsGamePause()));
}

// It would never strike, and the world would wait for the rest of the run.
TEST_CASE_FIXTURE(Walk, "a pet that is sent home before its blow lets the run go on") {
    findEgg(3);
    REQUIRE(release());
    CHECK(GameConfig::IsGamePause());
    sendHome();
    // No step in between: sending the pet home must free world and lanes within the event itself.
    CHECK(!GameConfig::IsGamePause());
    CHECK(!hero.isRoadLocked());
}

TEST_CASE_FIXTURE(Walk, "an egg on the road lends the first pet, one stage on, with its skill at once") {
    findEgg(-1);
    REQUIRE(hero.shownPet());
    CHECK(stages() == "2");
    CHECK(found() == 1);
    // Too short for the blow: this skill doesn't wait for its height.
    CHECK(until([&] { return skills.playSkill; }, 0.1f));
    CHECK(announced.empty());
}

TEST_CASE_FIXTURE(Walk, "only the first egg of a level teaches; later ones bring the skill of the grown pet") {
    hero.CreatePet(MAMMOTH, false);
    findEgg(3);
    step(5);
    CHECK(announced == std::vector{MAMMOTH});
    CHECK(found() == MAMMOTH + 1);
    CHECK(!skills.IsPlayingSkill());
    findEgg(3);
    // The second egg starts the giant's 9 s instead of teaching, and two steps take only 0.04 s
    // off them.
    step(2);
    CHECK(announced.size() == 1);
    CHECK(ItemsFactory::factory->GetItemValue(ITEM_SHAPECHANGED) == doctest::Approx(9).epsilon(0.02));
}

TEST_CASE_FIXTURE(Walk, "after a teaching egg only a lent pet waits for the height of its blow") {
    bool own = false;
    SUBCASE("lent") {}
    SUBCASE("his own") {
        own = true;
        hero.CreatePet(0, false);
    }
    findEgg(3);
    REQUIRE(release());
    step(2);
    // After two steps his own pet's skill is already playing, while the lent pet is still on its
    // way to the blow.
    CHECK(skills.playSkill == own);
    CHECK(until([&] { return skills.playSkill; }, 2));
}

TEST_CASE_FIXTURE(Walk, "the pet's lesson: it waits, runs ahead, joins the hero and is announced") {
    const Point place = ahead(400);
    piece.CreatePet(place, 0);
    step(20);
    // He is coming nearer, but the pet hasn't moved, and it faces back towards him.
    CHECK(pet().node().worldPosition().z == place.z);
    CHECK(pet().node().ahead().z == doctest::Approx(-1));
    CHECK(!release());
    hero.OnEnterMech();
    CHECK(pet().node().shown());  // it waits for him, whatever he rides
    hero.OnOutMech();
    // Joining means that the pet is hung under the hero's petPoint and moves with him from then
    // on.
    REQUIRE(until([&] { return pet().node().parent() == hero.petPoint; }));
    // The pet ran on ahead first, so he meets it more than 30 beyond the place where it waited.
    CHECK(at().z > place.z + 30);
    CHECK(pet().node().localScale() == Vec3{1, 1, 1});
    // Having joined isn't enough; the skill is free after the announcement.
    CHECK(!release());
    REQUIRE(until([&] { return !announced.empty(); }, 1));
    CHECK(announced == std::vector{0});
    CHECK(found() == 1);

    REQUIRE(release());
    step(10);
    // Nothing after 0.2 s, then the skill within the next 0.2 s.
    CHECK(!skills.playSkill);  // this once the blow is seen first
    CHECK(until([&] { return skills.playSkill; }, 0.2f));
    hero.OnEnterMech();
    hero.OnOutMech();
    CHECK(hero.shownPet());
}

TEST_CASE_FIXTURE(Walk, "a lesson that another pet broke off ends in that one's skill") {
    piece.CreatePet(ahead(400), 0);
    // Nearer than the lesson's place, so he gets here first; this is where the other pet's skill
    // is expected.
    hero.petFailed->position = ahead(200);
    hero.CreatePet(2, false);
    REQUIRE(until([&] { return skills.playSkill; }));
    CHECK(at().z == doctest::Approx(hero.petFailed->position.z).epsilon(0.05));
    REQUIRE(until([&] { return !skills.playSkill; }, 10));
    // Once is enough: after its end the skill must not start again.
    CHECK(!until([&] { return skills.playSkill; }, 0.5f));
}
