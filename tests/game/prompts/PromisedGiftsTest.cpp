/*
 * Opens six screens that offer a hero or a weapon, one after the other, and reads from a label of
 * each that the thing can be had for nothing, along with words that describe it. Each case brings
 * its own opener and label, so one loop serves them all. At the end the sword is owned, and the
 * skill's page may no longer speak of a gift.
 */
#include "game/prompts/CollectWeaponUI.h"
#include "game/prompts/NoteBuyWeaponUI.h"
#include "game/prompts/NoteUnlockSkillUI.h"
#include "game/prompts/NoteUpgradeUI.h"
#include "game/weapons/WeaponPropertyPanel.h"
#include "tests/game/heroes/HeroScreenFixture.h"

// A new player once paid for the sword in the very run whose end gave it to him.
TEST_CASE_FIXTURE(HeroScreenFixture, "whatever sells a hero or weapon tells that a level will bring it, and what it is") {
    constexpr int SWORD = 1100, WAND = 1104;
    struct Case {
        const char* what;
        int item;
        const char *label, *words;
        std::function<void()> open;
    };
    const Case cases[] = {
        {"the skill button of a run", SWORD, "labDesc", "一剑劈下", [] { NoteUnlockSkillUI::Show(WeaponId(SWORD), {}, false); }},
        {"a skill's page", SWORD, "labMsg", "一剑劈下", [] { NoteUpgradeUI::Show(NoteUIType::Skill, SWORD, true, {}, ShowReason::Show_Skill); }},
        {"a weapon found on the road", SWORD, "labPromise", "", [] { CollectWeaponUI::Show(WeaponId(SWORD)); }},
        {"the weapon screen", SWORD, "labNote", "", [] { WeaponPropertyPanel::Show(EnterWeaponFrom::Normal, "", {}, false); }},
        {"the hero screen", WITCH, "labDesc", "小魔女", [&] { showHero(WITCH); }},
        {"the hero of a weapon", WITCH, "labMsg", "魔女星", [] { NoteBuyWeaponUI::Show(WeaponId(WAND), {}); }},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        c.open();
        seconds(0.7);
        const std::string told = text(c.label);
        CAPTURE(told);
        CHECK(told.find("就能免费得到") != std::string::npos);
        CHECK(told.find(c.words) != std::string::npos);
        // The bound of three keeps a page that won't close from hanging the test.
        for (int i = 0; i < 3 && !shown().empty(); ++i)
            goBack();
    }
    own(SWORD, 1);
    NoteUnlockSkillUI::Show(WeaponId(SWORD), {}, false);
    seconds(0.7);
    // The shorter word is looked for here, because another wording of the same promise would be
    // just as wrong.
    CHECK(text("labDesc").find("免费") == std::string::npos);
}
