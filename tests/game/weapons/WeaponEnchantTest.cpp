/*
 * Checks how the enchantment stages of a weapon are read from owned items, where a skill's timing
 * comes from, and which enchantment events a figure passes on. The first test fills in the items
 * and then builds a WeaponEnchantInfo, which yields the stage to work on and the next step. The
 * last one sends events through the global dispatcher to a listener deep inside a figure, which
 * must reach a component at its top.
 */
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/weapons/rules/WeaponEnchantInfo.h"
#include "tests/game/heroes/HeroFixture.h"

TEST_CASE_FIXTURE(HeroFixture, "how far a weapon is enchanted") {
    using enum EnchantStep;
    struct Case {
        const char *what, *stages;
        std::vector<int> done;
        int working;
        EnchantStep step;
        bool max;
    };
    // The working stage is the one after the last full stage, or that last stage if none follows.
    // With 1201 alone full it is index 2, although 1200 is empty. Three full stages are the
    // maximum, while two full ones of two ask for the next weapon.
    const Case cases[] = {
        {"nothing yet", "1200,1201,1202", {}, 0, Normal, false},
        {"two of three", "1200,1201,1202", {1200, 1201}, 2, Normal, false},
        {"all three", "1200,1201,1202", {1200, 1201, 1202}, 2, Max, true},
        {"out of order: only the one before counts", "1200,1201,1202", {1201}, 2, Normal, false},
        {"one of two", "1200,1201", {1200}, 1, Normal, false},
        {"both of two: it must evolve", "1200,1201", {1200, 1201}, 1, NeedEvo, true},
        {"what can never be owned is passed over", "1200,x,,99999,1201", {1200}, 1, Normal, false},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        // The cases share one set of items, so what the case before has filled must be emptied
        // first.
        for (int stage = 1200; stage < 1203; ++stage)
            own(stage, 0);
        // Item levels start at 1, so level 251 stands for a value of 250.
        for (int stage : c.done)
            own(stage, 251);
        const WeaponEnchantInfo info(WeaponEnchantConfig{1100, c.stages});
        CHECK(info.curUnLockIndex == c.working);
        CHECK(int(info.curEnchantStep) == int(c.step));
        CHECK(info.isMaxLevel() == c.max);
        for (std::size_t i = 0; i < info.EnchantIdList.size(); ++i)
            CHECK(info.EnchantLevelValues[i] == (owned(info.EnchantIdList[i]) ? 250 : 0));
    }
}

TEST_CASE_FIXTURE(HeroFixture, "the timing of a skill is that of the first weapon with it, at its level") {
    // Both weapons are owned, at different levels, so the result shows which of them was used.
    own(1101, 3);
    own(1110, 5);
    const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(WeaponId(1101), 3);
    const SkillTiming timing = SkillConfig::getInstance().getSkillTiming(1);
    CHECK(timing.duration == level->duration);
    CHECK(timing.playTimes == level->playTimes);
    CHECK(SkillConfig::getInstance().getSkillTiming(77).playTimes == 0);
    tableText("Skill_Config", "<SkillData><skillInfos/></SkillData>");
    CHECK(SkillConfig::getInstance().getSkill(1));  // an empty table leaves the packaged one in force
}

namespace {
struct Wielder : Component {
    std::vector<int> lit;
    void light(int weaponIndex) { lit.push_back(weaponIndex); }
    // Ties the message name to light(), so that a message sent up the figure arrives without the
    // sender knowing this type.
    static void describe(Description<Wielder>& d) { d.message("ShowWeaponEnchantEffect", &Wielder::light); }
};
}  // namespace

TEST_CASE_FIXTURE(HeroFixture, "a figure hears only of enchantments of the weapon that is carried") {
    scene.templates.load("figure", R"(<node> <node> <WeaponEnchantListener bindWeaponId="1101"/> </node> </node>)");
    const Ref<Node> figure = scene.templates.copy("figure", scene.stage.root());
    figure->add<Wielder>();
    GameDataManager::setVal(G_DataType::Weapon_Id, 1101);
    for (const int weapon : {1100, 1101})
        GameEventDispatcher::dispatcherEvent(WeaponEnchantEvent(weapon));
    // A single entry means that the event for 1100 was passed over. The 1 is the weapon's index,
    // not its id.
    CHECK(figure->component<Wielder>()->lit == std::vector{1});
}
