/*
 * Shows the panel for one pet skill and checks its name, its description and the skill number
 * passed on for playing.
 */
#include "game/pets/SkillUI.h"
#include "game/pets/rules/PetInf.h"
#include "game/pets/rules/PetRules.h"
#include "game/pets/rules/PetSkill.h"
#include "tests/game/PanelFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(PanelFixture, "a pet's skill says its name and is heard") {
    PetRules pets;
    struct Heard : PetInf {
        int skill = -1;
        void PlaySkill(int id) override { skill = id; }
    } heard;
    PetManager::RegisterInf(&heard);
    SkillUI::Show({.m_Id = 14, .itemId = 1173}, panels.GetTopPanelZ() + 700);
    seconds(0.5);
    CHECK(text("labName2") == "年糕重锤");
    CHECK(text("labDesc").starts_with("“嘿——咻！”"));
    CHECK(heard.skill == 14);
    tap("btnSeen");
    CHECK(shown() == "");
    // heard lives in this case alone, so the listener has to be cleared before it goes.
    PetManager::RegisterInf(nullptr);
}
