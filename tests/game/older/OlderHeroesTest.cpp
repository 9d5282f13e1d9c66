#include "game/older/heroes/UISkillItemDescription.h"
#include "game/older/heroes/UIUpdateHero.h"
#include "game/older/progress/Equipment.h"
#include "game/older/progress/OlderSkills.h"
#include "tests/game/older/OlderFixture.h"
#include <doctest/doctest.h>

namespace {
struct HeroScreen : OlderFixture {
    HeroScreen() {
        UIUpdateHero::Show();
        frames();
    }
};
}  // namespace

TEST_CASE_FIXTURE(HeroScreen, "a level costs its price, and not while the panel still slides") {
    ui.setHeroDiamonts(19);
    press("btnLevel");
    press("btnOne");
    CHECK(Older::heroLevel() == 1);
    ui.setHeroDiamonts(20);
    back();
    tap("btnOne");
    seconds(0.8);
    CHECK(Older::heroLevel() == 1);
    CHECK(ui.getState() == GS_GAME_UPDATE_HERO);
    press("btnLevel");
    press("btnOne");
    CHECK(Older::heroLevel() == 2);
    CHECK(ui.getHeroDiamonts() == 0);
    CHECK(ui.getHeroSkillType(0, 1) == UISkillType::Lightning_Storm);
    CHECK(text("drift_words") == "等级:3");
}
TEST_CASE_FIXTURE(HeroScreen, "a locked hero gets a tip that buys nothing, and an empty slot leads to the level-up") {
    press("Item2");
    press("btnLevel");
    CHECK(text("tipshowLable") == "当前英雄未解锁，请先解锁当前英雄！");
    ui.setHeroDiamonts(500);
    press("btnSure");
    CHECK(ui.getHeroDiamonts() == 500);
    press("Item0");
    press("skill2");
    press("btnSure");
    CHECK(shown() == "UpdatePropertyPanel RoleupdatePanel");
    CHECK(ui.getState() == GS_GAME_UPDATE_HERO_ROLE);
}
TEST_CASE_FIXTURE(HeroScreen, "a hero costs his price in diamonds, once") {
    press("Item2");
    ui.setHeroDiamonts(119);
    press("start_buyhero");
    CHECK(!ui.isCurHeroUnlock(2));
    ui.setHeroDiamonts(120);
    press("start_buyhero");
    CHECK(ui.isCurHeroUnlock(2));
    CHECK(ui.getHeroDiamonts() == 0);
    CHECK(ItemManager::instance->owns(ItemID::Role1 + 2));
}
TEST_CASE_FIXTURE(HeroScreen, "buying all equipment after one counts each bonus once") {
    press("item3");
    press("acheiveBtn");
    CHECK(text("tipshowLable") == "当前装备需要的条件尚未达成，请在游戏中完成！");
    goBack();
    settings.set("payments=refuse");
    press("quickone");
    CHECK(tips().find("暂不支持充值") != std::string::npos);
    CHECK(ui.values().EquipAttackAdd[0] == 0);
    settings.set("payments=grant");
    press("quickone");
    press("quickone");
    CHECK(ui.values().EquipAttackAdd[0] == 50);
    press("buy");
    int attack = 0;
    for (int index = 0; index < Older::EQUIPMENTS; ++index)
        for (const auto [type, value] : Equipment{0, index}.rewards())
            attack += type == 1 ? value : 0;
    CHECK(ui.values().EquipAttackAdd[0] == attack);
}
TEST_CASE_FIXTURE(HeroScreen, "a drawn skill is saved with its payment, and the panel stays until the reel has stopped") {
    ui.PlayerUpdateLevel(1);
    press("skill2");
    tap("skillRefreshBtn");
    CHECK(ui.getHeroSkillType(0, 1) == UISkillType::Specific_2);
    tap("skillRefreshBtn");
    CHECK(ui.getHeroCoins() == 500);
    goBack();
    CHECK(UISkillItemDescription::isOpen());
    seconds(5);
    goBack();
    CHECK(!UISkillItemDescription::isOpen());
}
TEST_CASE_FIXTURE(HeroScreen, "with one own skill, the first two draws never bring the other and the fifth always does") {
    for (int tries = 0; tries < 40; ++tries) {
        ui.setHeroRefreshTime(0, 1, 1);
        const UISkillType foreign = UISkillItemDescription::UnlockSkillLogic(0, 1);
        CHECK(!isOwnSkill(foreign));
        CHECK((OlderSkills::iconOf(foreign, 0).common() || OlderSkills::iconOf(foreign, 0).hero != 0));
        ui.setHeroRefreshTime(0, 1, 4);
        CHECK(UISkillItemDescription::UnlockSkillLogic(0, 1) == UISkillType::Specific_2);
    }
}
TEST_CASE_FIXTURE(HeroScreen, "the buttons that give money are hidden from players") { CHECK(!scene.stage.find("btnCoins")); }
TEST_CASE_FIXTURE(HeroScreen, "each close button leads back to the hero screen") {
    ui.PlayerUpdateLevel(1);
    const Ref<Node> glow = scene.stage.find("Roleguangxiao");
    for (const auto& [button, glows] : {std::pair{"btnLevel", false}, {"skill2", true}, {"skill1", false}, {"item1", true}}) {
        CAPTURE(button);
        press(button);
        REQUIRE(shown() != "UpdatePropertyPanel");
        press("btnClose");
        CHECK(shown() == "UpdatePropertyPanel");
        CHECK(glow->active() == glows);
    }
}
TEST_CASE_FIXTURE(HeroScreen, "an own skill has the icon of the selected hero, and is found by its name") {
    press("Item2");
    CHECK(std::string(UISkillItemDescription::getSkillIconNameByType(UISkillType::Specific_2)) == "3heroskill2");
    const UISkillDataConstruct* top = OlderSkills::iconOf(UISkillType::Specific_2, 2).row(Older::TOP_SKILL_LEVEL);
    CHECK(UISkillItemDescription::getCurrentSkillData(top->SkillName) == OlderSkills::iconOf(UISkillType::Specific_2, 2).row());
    CHECK(!UISkillItemDescription::getCurrentSkillData(""));
}
TEST_CASE_FIXTURE(HeroScreen, "looking at an equipment takes the runes of a met condition once, and no coins") {
    ui.AddPlayerCurrency(UICurrencyType::Cyan_Blue_Rune, 20);
    ui.addHeroCoins(5000);
    const int coins = ui.getHeroCoins();
    for (const char* equipment : {"item2", "item3", "item2"}) {
        press(equipment);
        goBack();
    }
    CHECK(have(UICurrencyType::Cyan_Blue_Rune) == 20 - Equipment{0, 1}.condition(1).mission_value);
    CHECK(Equipment{0, 2}.marked(1));
    CHECK(ui.getHeroCoins() == coins);
}
