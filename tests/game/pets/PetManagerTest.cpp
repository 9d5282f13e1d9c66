/*
 * Checks how pets gain steps and levels, evolve, are taken along and are read from damaged tables.
 * Most tests set a level and a count of steps, call PetManager, and compare the stored values with
 * the events that others heard. Steps are stored for each level of a pet separately, and a stage
 * ends with a level at which the pet waits until it evolves.
 */
#include "game/core/GameEvents.h"
#include "game/core/PlayerUtils.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/pets/rules/PetUpgradeController.h"
#include "game/pets/rules/UIPetInterface.h"
#include "tests/game/pets/PetFixture.h"

namespace {
constexpr PetId DOUDOU(31), JIUER(32), LONG(33);

// Writes down what others hear of the pets.
struct Stable : PetFixture, UIPetInterface {
    // Events in the order they came, each ending in a space, so that one comparison covers their
    // number, order and content.
    std::string story;
    Stable() {
        UIPetInterfaceManager::Instance().SetUIInterface(this);
        GameEventDispatcher::addListener(this, &Stable::onUpgrade);
        GameEventDispatcher::addListener(this, &Stable::onEquip);
    }
    // The dispatcher outlives the fixture, so listeners left behind would be called on a destroyed
    // object in the next test.
    ~Stable() {
        GameEventDispatcher::removeListener(this, &Stable::onUpgrade);
        GameEventDispatcher::removeListener(this, &Stable::onEquip);
    }
    void onUpgrade(PetUpgradeEvent& e) { story += textOf("{}{} ", e.petId, e.isEvolve ? " evolved" : ""); }
    void onEquip(PetEquipeStatusChangeEvent& e) { story += textOf("with {} ", e.curEquipId); }
    void SaveUpgradeItemId(PetId pet, int toLevel) override { story += textOf("{} to {} ", pet.value, toLevel); }
    // Returns the story and empties it, so each check sees only what came since the last one.
    std::string heard() { return std::exchange(story, ""); }
};
}  // namespace

TEST_CASE_FIXTURE(PetFixture, "the stages of a pet by its level") {
    struct Case {
        int level, reached, next;
        bool waits;
    };
    // At level 5 the first stage is still the reached one and the pet waits for the second, which
    // begins at 6. Level 0 waits as well, for its first stage. From 11 on nothing follows.
    for (const Case& c : {Case{0, 0, 1, true},
                          {1, 1, 2, false},
                          {4, 1, 2, false},
                          {5, 1, 2, true},
                          {6, 2, 3, false},
                          {10, 2, 3, true},
                          {11, 3, 0, false},
                          {99, 3, 0, false}}) {
        CAPTURE(c.level);
        const Row<EvolveInfo> reached = PetManager::getPreEvolutionData(DOUDOU, c.level), next = PetManager::getEvolutionData(DOUDOU, c.level);
        CHECK((reached ? reached->evolveLevel : 0) == c.reached);
        CHECK((next ? next->evolveLevel : 0) == c.next);
        CHECK(PetManager::IsEvolveLevel(DOUDOU, c.level) == c.waits);
    }
    const EvolveInfo& second = *PetManager::getEvolutionData(DOUDOU, 3);
    // A stage's level is where the pet waits for it, here 5, while its evolveLevel is the one it
    // then has, 6.
    CHECK(second.level == 5);
    CHECK(second.payConfigItemId == 2);
    CHECK(second.quickEvolvePayConfigId == 3);
    CHECK(second.spriteName == "pet1iconup");
}

TEST_CASE_FIXTURE(Stable, "steps, levels and what can be done next") {
    using enum PetUpgradeStep;
    struct Case {
        const char* what;
        PetId pet;
        int level, done, steps, levelThen, doneThen;
        const char* heard;
        PetUpgradeStep next;
    };
    // Three steps on top of four make seven at level 3. The pet rises to 4 only, and the two
    // beyond five stay recorded at level 3 and don't count for level 4. At level 5 the fifth step
    // merely fills the level, and it takes another call to evolve, which leaves the count at 5.
    const Case cases[] = {
        {"a step", DOUDOU, 4, 0, 1, 4, 1, "31 ", HAS_NORMAL_NEXT},
        {"the last step of a level", DOUDOU, 4, 4, 1, 5, 5, "31 ", HAS_NORMAL_NEXT},
        {"many steps are one level at most", DOUDOU, 3, 4, 3, 4, 7, "31 ", HAS_NORMAL_NEXT},
        {"at the end of a stage it waits", DOUDOU, 5, 4, 1, 5, 5, "31 ", HAS_EVOLVE_NEXT},
        {"and evolves with one step more", DOUDOU, 5, 5, 1, 6, 5, "31 evolved ", HAS_NORMAL_NEXT},
        {"into its last form", DOUDOU, 10, 5, 1, 11, 5, "31 evolved ", END},
        {"that is all", DOUDOU, 11, 0, 1, 11, 0, "", END},
        {"one with more levels goes on without a stage", LONG, 12, 0, 1, 12, 1, "33 ", HAS_NORMAL_END},
        {"no steps", DOUDOU, 4, 2, 0, 4, 2, "", HAS_NORMAL_NEXT},
        {"a pet that isn't there", PetId(48), 4, 0, 1, 4, 0, "", None},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        own(c.pet.value, c.level);
        // Pet 48 has no row in the table, so there is nothing to save the steps on.
        if (const Row<Pet> pet = PetManager::getPet(c.pet))
            pet->SaveSencondLevel(c.level, c.done);
        // Drops whatever the preparation caused, so that only UpgradePet is judged.
        heard();
        PetManager::UpgradePet(c.pet, c.steps);
        CHECK(level(c.pet.value) == c.levelThen);
        // Looks under the level from before the call, since that is where the steps were added,
        // even if the pet has risen.
        CHECK(PlayerUtils::GetInt(textOf("PetAttribute.SecondLevel{}_{}", c.pet.value, c.level)) == c.doneThen);
        CHECK(heard() == c.heard);
        CHECK(PetUpgradeController::getPetCurrStep(c.pet) == c.next);
    }
    own(DOUDOU.value, 0);
    CHECK(PetUpgradeController::getPetCurrStep(DOUDOU) == None);
}

TEST_CASE_FIXTURE(Stable, "all steps at once") {
    pet(31).SaveSencondLevel(2, 3);
    PetManager::QuickUpgradePet(DOUDOU, 6);  // it isn't owned yet
    // However many levels are skipped, there is one event for evolving and one note of the level
    // reached.
    CHECK(heard() == "31 evolved 31 to 6 ");
    CHECK(owned(31) == 1);
    CHECK(level(31) == 6);
    CHECK(pet(31).getSecondLevel(1) == 5);
    // Each level passed gets its full five steps on top of those it had, so level 2 goes from 3 to
    // 8.
    CHECK(pet(31).getSecondLevel(2) == 8);
    CHECK(pet(31).getSecondLevel(6) == 0);
    // A goal below the present level changes nothing, and one far too high ends at 11, the level
    // after the last stage.
    PetManager::QuickUpgradePet(DOUDOU, 2);
    CHECK(level(31) == 6);
    PetManager::QuickUpgradePet(DOUDOU, 2'000'000'000);
    CHECK(level(31) == 11);

    own(32, 3);
    // An odd count at a level already passed shows whether evolving touches it. Only levels from
    // the present one on are filled, so the 9 stays.
    pet(32).SaveSencondLevel(1, 9);
    heard();
    PetManager::EvolvePet(JIUER);
    CHECK(heard() == "32 evolved ");
    CHECK(level(32) == 6);
    CHECK(pet(32).getSecondLevel(1) == 9);
    CHECK(pet(32).getSecondLevel(5) == 5);
    own(32, 11);
    PetManager::EvolvePet(JIUER);
    CHECK(heard() == "");
}

TEST_CASE_FIXTURE(Stable, "the pet that is taken along") {
    addModelStore({31, 32});
    // A number that small is taken as a place counted from 0, so 1 means pet 32.
    PetManager::ActivatePet(PetId(1));  // the second one, by its place
    CHECK(heard() == "with 32 ");
    CHECK(owned(1171) == 1);
    CHECK(PetManager::IsPetActivated(JIUER));
    PetManager::ActivatePet(JIUER);
    // The item of the skill comes with the first activation and isn't given again.
    CHECK(owned(1171) == 1);
    PetManager::ActivatePet(LONG);  // its model isn't on this device
    // One event is for activating pet 32 again, the other for the failed change, which reports the
    // pet that stays.
    CHECK(heard() == "with 32 with 32 ");
    CHECK(PlayerUtils::GetInt("equipt_pet") == 32);
    CHECK(told("33设置失败宠物") == 1);

    // With this value gone, Initialize has to find the pet in what was saved, such as the
    // equipt_pet checked above.
    ScrambledValues::Delete("PetManager.m_ActivePetId");
    PetManager::Initialize();  // the next start
    CHECK(PetManager::m_ActivePetId() == JIUER);
    PetManager::DeactivatePet();
    CHECK(heard() == "with -1 ");
    // Another start must not bring the pet back, so taking it off has to be saved as well.
    PetManager::Initialize();
    CHECK(!PetManager::m_ActivePetId());
}

TEST_CASE_FIXTURE(PetFixture, "what a pet is worth, and its skill") {
    own(31, 4);
    // With 0 the pet's own level counts: 10 + 4 * 2.5 = 20. With 10 that level does: 10 + 10 * 2.5
    // = 35. A pet that isn't owned is worth 0.
    CHECK(pet(31).GetAttack(0) == 20);
    CHECK(pet(31).GetAttack(10) == 35);
    CHECK(pet(32).GetAttack(10) == 0);
    CHECK(PetManager::getSkillLevelConfig(DOUDOU, 1, false)->cdTime == 30);
    // With true a level beyond the list gets the last skill level, so 12 gives the cdTime of level
    // 2. Level 0 has none either way.
    CHECK(PetManager::getSkillLevelConfig(PetId(1), 12, true)->cdTime == 20);
    CHECK(!PetManager::getSkillLevelConfig(DOUDOU, 12, false));
    CHECK(!PetManager::getSkillLevelConfig(DOUDOU, 0, true));
    CHECK(!PetManager::getLevelConfig(DOUDOU, 11));
}

TEST_CASE_FIXTURE(PetFixture, "whether the pack of all pets counts as bought is decided once") {
    for (const int pet : {31, 32, 34, 35})
        own(pet, 1);
    CHECK(!PetManager::hasBoughtPetGift());
    own(33, 1);
    // The first question came while pet 33 was missing and settled the answer as no. Owning all
    // pets later doesn't change it, only setPetGiftHasBought does.
    CHECK(!PetManager::hasBoughtPetGift());
    CHECK(PetManager::hasOwnedAllPet());
    PetManager::setPetGiftHasBought();
    CHECK(PetManager::hasBoughtPetGift());
}

TEST_CASE_FIXTURE(PetFixture, "damaged rows of pets are mended or left out, and the log names them") {
    struct Case {
        const char *what, *levels, *stages;
        int highest, last;
        const char* told;
    };
    const Case cases[] = {
        {"all is well", "1,2,3", "0_0_0_a,3_1_1_b", 3, 3, ""},
        {"a level that is none", "1,x,3,-4", "0_0_0_a", 3, 0, "Pet引用了错误的等级索引 + 31"},
        {"no levels", "", "0_0_0_a", 1, 0, ""},
        {"no stages", "1,2", "", 2, 0, "evolveLevelStr can't have"},
        {"a stage without end", "1,2,3", "0_0_0_a,2000000000_1_1_b", 3, 0, "evolveLevelStr can't have \"2000000000_1_1_b\" there"},
        {"a stage that goes back", "1,2,3", "0_0_0_a,3_1_1_b,2_1_1_c", 3, 3, "evolveLevelStr can't have \"2_1_1_c\" there"},
        {"half a stage", "1,2,3", "0_0_0_a,2", 3, 0, "evolveLevelStr can't have \"2\" there"},
        {"it isn't born", "1,2,3", "2_0_0_a", 3, 0, "evolveLevelStr can't have \"2_0_0_a\" there"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        // The lines of the case before would spoil the count of exactly one below.
        log.lines.clear();
        // Pet 77 is left out in every case and pet 32 is whole, so two pets remain however damaged
        // the row of 31 is.
        tableText("petList",
                  "<ArrayOfPet>" + petRow(31, c.levels, c.stages) + petRow(32, "1,2", "0_0_0_a") + petRow(77, "1", "0_0_0_a") + "</ArrayOfPet>");
        CHECK(PetManager::GetPetTotalCount() == 2);
        const Row<Pet> pet = PetManager::getPet(DOUDOU);
        CHECK(pet->MaxLevel() == c.highest);
        // Reading keeps the good stages in front of a bad one: after "3_1_1_b" the stage at 2 is
        // dropped and 3 stays the last.
        CHECK((pet->evolveLevels.empty() ? 0 : pet->evolveLevels.back()) == c.last);
        CHECK(told(c.told) > 0);
        CHECK(told("\"77\" is left out: m_PetId") == 1);
        own(31, 1);
        PetManager::EvolvePet(DOUDOU);  // nothing hangs
        PetManager::QuickUpgradePet(DOUDOU, 9);
    }
}
