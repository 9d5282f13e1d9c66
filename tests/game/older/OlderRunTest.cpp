#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Sprite.h"
#include "game/older/helpers/UITools.h"
#include "game/older/heroes/UIGameRunUpdateSkill.h"
#include "game/older/progress/Equipment.h"
#include "game/older/run/UIGameRun.h"
#include "game/older/run/UIgameEffect.h"
#include "game/older/run_end/RunFigures.h"
#include "game/older/run_end/UIGameAccount.h"
#include "tests/game/older/OlderFixture.h"
#include <doctest/doctest.h>

namespace {
struct RoutineRunner : Component {
    using Component::run;
    static void describe(Description<RoutineRunner>& d) { d.plain(); }
};
struct OlderRun : OlderFixture {
    void play(Routine routine) { newNode("runner").add<RoutineRunner>()->run(std::move(routine)); }
    OlderRun() {
        ui.SetHeroSkillType(0, UISkillType::Specific_1, 0);
        ui.SetHeroSkillLevel(0, 1, 0);
        UIGameRun::Show();
        frames(2);
    }
    Node& part(const char* name) { return *UIGameRun::instance->node().below(name); }
    void die() {
        game.lost = true;
        seconds(0.8);
    }
};
}  // namespace

TEST_CASE_FIXTURE(OlderRun, "kills fill the energy, and a skill needs all of it but takes only its cost") {
    game.kills = 4;
    frames(2);
    press("skill1");
    CHECK(game.casts == 0);
    game.kills = 9;
    frames(2);
    CHECK(text("mpLabel") == "100/100");
    press("skill1");
    CHECK(game.casts == 2);
    CHECK(text("mpLabel") == "10/100");
}
TEST_CASE_FIXTURE(OlderRun, "who goes home from the pause panel keeps the run's coins, but not the bonus that it shows") {
    const int before = have(UICurrencyType::Coin);
    ItemManager::instance->UpgradeItemTo(Older::heroItem(), 3);
    game.coins = 100;
    press("btnPause");
    CHECK(text("addcoin") == "+4");
    press("btnMenu");
    CHECK(have(UICurrencyType::Coin) == before + 100);
}
TEST_CASE("who closes the game gets what his run has earned, and after the hero's death also what the settlement would bring") {
    struct Case {
        const char *when, *tap;
        bool dead;
        int coins, runes;
    };
    static constexpr Case CASES[] = {{"on the run", nullptr, false, 100, 0},
                                     {"at the pause", "btnPause", false, 100, 0},
                                     {"at the offer to go on", nullptr, true, 104, 4},
                                     {"after a revival", "btnContinue", true, 100, 0},
                                     {"at the settlement", "btnClose", true, 104, 4}};
    for (const Case& c : CASES) {
        CAPTURE(c.when);
        OlderRun run;
        const int before = run.have(UICurrencyType::Coin);
        ItemManager::instance->UpgradeItemTo(Older::heroItem(), 3);
        run.game.coins = 100;
        if (c.dead)
            run.die();
        if (c.tap)
            run.press(c.tap);
        OlderMenus::bankRun();
        CHECK(run.have(UICurrencyType::Coin) == before + c.coins);
        CHECK(run.have(UICurrencyType::Cyan_Blue_Rune) == c.runes);
    }
}
TEST_CASE_FIXTURE(OlderRun, "an offered tool comes out for five seconds; without one it sells the pack and lets the run go on") {
    using enum UICurrencyType;
    ui.setToolsIndex(Tools1_Protect, 0);
    seconds(4.5);
    CHECK(part("tool1").localPosition().x == 90);
    seconds(1.2);
    CHECK(part("tool1").localPosition().x == 0);
    CHECK(ui.getToolsIndex(0) == -1);
    press("tool1");
    CHECK(have(Tools1_Protect) == 0);
    ui.setToolsIndex(Tools1_Protect, 0);
    seconds(0.5);
    press("tool1");
    CHECK(ui.getGamePauseState());
    goBack();
    CHECK(!ui.getGamePauseState());
}
TEST_CASE_FIXTURE(OlderRun, "the shield's clock also runs over the fourth tool, which works at once") {
    const auto clock = [&](const char* tool) { return part(tool).child("clock")->component<Sprite>()->fill; };
    game.shield = 1;
    frames(2);
    CHECK(clock("tool1") > 0);
    CHECK(clock("tool2") == 0);
    CHECK(clock("tool4") > 0);
    game.shield = 0.5f;
    frames(2);
    CHECK(clock("tool4") < 0.6f);
}
TEST_CASE_FIXTURE(OlderRun, "the hero's box rises into the first dialogue") {
    ui.setInstructGame(2);
    const Node& box = part("heroSays");
    for (int frame = 0; frame < 600 && !box.active(); ++frame)
        frames(1);
    REQUIRE(box.active());
    const float low = box.localPosition().y;
    seconds(0.5);
    CHECK(low < 100);
    CHECK(box.localPosition().y == 125);
}
TEST_CASE_FIXTURE(OlderRun, "the invincibility tool has no button of its own, and is spent all the same") {
    ui.AddPlayerCurrency(UICurrencyType::Tools2_WudiChange, 2);
    UIGameRun::instance->node().send("OnClickTools_Wudi");
    CHECK(have(UICurrencyType::Tools2_WudiChange) == 1);
    CHECK(!ui.getGamePauseState());
}
TEST_CASE_FIXTURE(OlderRun, "a tween that is put back to its beginning is waited for") {
    Node& word = newNode("word");
    const Ref<PositionTween> tween = &PositionTween::begin(word, {0, 9, 0}, 5);
    play(UITools::resetTween(tween, {0, 0, 0}, {100, 0, 0}, 0.5f));
    frames(2);
    CHECK(word.localPosition().y == 0);
    CHECK(word.localPosition().x < 20);
    seconds(0.6);
    CHECK(word.localPosition().x == 100);
}
TEST_CASE_FIXTURE(OlderRun, "the run stands all the way through tool shop and shop, and back") {
    press("btnToolShop");
    press("btnShop");
    CHECK(shown() == "GameRunPanel GameRunShopPanel");
    goBack();
    CHECK(ui.getGamePauseState());
    goBack();
    CHECK(shown() == UIGameRun::Name);
    CHECK(!ui.getGamePauseState());
}
TEST_CASE_FIXTURE(OlderRun, "the back key waits until the tool shop has slid in") {
    tap("btnToolShop");
    back();
    seconds(0.8);
    CHECK(top() == "GameRunToolsShopPanel");
    goBack();
    CHECK(top() == UIGameRun::Name);
}
TEST_CASE_FIXTURE(OlderRun, "a met run mission pays once, and the next one follows") {
    const int coins = ui.getHeroCoins();
    game.metres = 150;
    seconds(2.5);
    CHECK(text("missionLabel") == "150/200");
    game.metres = 200;
    seconds(8);
    CHECK(ui.getHeroCoins() == coins + 50);
    CHECK(text("missionLabel") == "0/3");
}
TEST_CASE_FIXTURE(OlderRun, "the effects layer takes each request once") {
    ui.setBombCoin(true);
    ui.setComboValue(105);
    ui.setComboTime(true);
    ui.setInstructGame(2);
    ui.SetLeftBtnIndex(1);
    ui.setChaseAfterDistance(50);
    seconds(1.1);
    CHECK(game.coins == 1);
    CHECK(part("comboNum").child("2")->component<Sprite>()->picture() == "combo_0");
    CHECK(text("dialog_txt") == "敌方英雄已经出现，击溃他！");
    CHECK(!part("tools").active());
    CHECK(part("bai").component<Sprite>()->picture().empty());
    CHECK(part("shi").component<Sprite>()->picture() == "m_5");
    ui.setChaseAfterDistance(0);
    seconds(5);
    CHECK(game.coins == 1);
    CHECK(part("tools").active());
    for (const char* gone : {"combo", "heroSays", "ChaseAfter_kill"})
        CHECK(!part(gone).active());
}
TEST_CASE_FIXTURE(OlderRun, "an attack tip is shown with the light of the selected hero") {
    int hero = 0;
    for (const char* light : {"knight", "ninja", "witch", "robot"}) {
        Older::select(hero);
        ui.setTipsShowIndex(5 + hero % 3);
        seconds(1.2);
        CHECK(part(textOf("attack{}", hero++ % 3 + 1).c_str()).below(light)->active());
        CHECK(part("wenbenDesc").active());
        ui.setTipsShowIndex(4);
        frames(2);
        CHECK(!part("wenbenDesc").active());
    }
}
TEST_CASE_FIXTURE(OlderRun, "a left button leaves by itself, and the shield's spends the tool") {
    CHECK(ui.getShieldTime() > 0);
    UIgameEffect::instance->PlayLeftBtns(part("leftProtect"));
    seconds(4);
    CHECK(!part("leftProtect").active());
    UIgameEffect::instance->PlayLeftBtns(part("leftProtect"));
    seconds(0.5);
    press("leftProtect");
    CHECK(!part("leftProtect").active());
    CHECK(have(UICurrencyType::Tools1_Protect) == 0);
}
TEST_CASE_FIXTURE(OlderRun, "the run's skill panel raises the slot that it shows, and leads back to the pause") {
    ui.SetHeroSkillType(0, UISkillType::Specific_2, 1);
    ui.SetHeroSkillLevel(0, 0, 1);
    press("btnPause");
    UIManager::instance->HidePanel("GamePausePanel", false);
    UIGameRunUpdateSkill::open(1000)->showSlot(1);
    seconds(0.8);
    press("ClicktoTop");
    CHECK(ui.getHeroSkillLevel(0, 0) == 1);
    CHECK(ui.getHeroSkillLevel(0, 1) == 2);
    goBack();
    CHECK(shown() == "GameRunPanel GamePausePanel");
    CHECK(ui.getGamePauseState());
}
TEST_CASE_FIXTURE(OlderRun, "going on costs more each time, and a second tap buys nothing") {
    game.metres = 30;
    die();
    CHECK(text("interpolation") == "70");
    tap("btnContinue");
    press("btnContinue");
    CHECK(game.revivals == 1);
    CHECK(ui.getHeroDiamonts() == 5);
    die();
    press("btnContinue");
    CHECK(game.revivals == 1);
}
TEST_CASE_FIXTURE(OlderRun, "a run is paid once, also when the settlement is shown again, and its card is claimed once") {
    game.coins = 100;
    game.metres = 120;
    game.kills = 3;
    die();
    goBack();
    const int paid = 1000 + 100 + RunFigures::bonusCoins();
    CHECK(text("Score") == "92");
    press("card");
    press("update");
    goBack();
    seconds(3);
    CHECK(shown() == "GameRunPanel GameAccountPanel");
    CHECK(ui.getHeroCoins() == paid);
    CHECK(!scene.stage.find("card"));
    CHECK(ui.GetEquipOnMaxHp(0) == Equipment{0, 0}.rewards()[0].value);
}
TEST_CASE_FIXTURE(OlderRun, "the chase panel leaves at the end of each chase, and its kill needs ten diamonds") {
    for (int chase = 0; chase < 2; ++chase) {
        ui.setMaxChaseAfterDistance(80);
        ui.setChaseAfterDistance(80);
        ui.SetLeftBtnIndex(1);
        seconds(0.5);
        CHECK(part("ChaseAfter_kill").active());
        ui.setChaseAfterDistance(0);
        seconds(0.5);
        CHECK(!part("ChaseAfter_kill").active());
    }
    ui.setChaseAfterDistance(80);
    ui.SetLeftBtnIndex(1);
    seconds(0.5);
    ui.CostCurrency(UICurrencyType::Diamond, have(UICurrencyType::Diamond) - 9);
    press("btnChase");
    CHECK(part("ChaseAfter_kill").active());
    CHECK(!ui.getGamePauseState());
    ui.AddPlayerCurrency(UICurrencyType::Diamond, 1);
    press("btnChase");
    CHECK(!part("ChaseAfter_kill").active());
    CHECK(have(UICurrencyType::Diamond) == 0);
}
TEST_CASE_FIXTURE(OlderRun, "the glyphs grow, and then hand over to the banner, which flies them in and puts them home") {
    UIgameEffect& layer = *UIgameEffect::instance;
    const float home = part("Sha").localPosition().x;
    play(layer.PlayYiJiBiSha(&part("YiJiBiSha")));
    seconds(0.5);
    CHECK(part("Sha").localScale().x == doctest::Approx(0.3));
    seconds(2);
    CHECK(part("Sha").localScale().x == 1);
    seconds(2);
    CHECK(part("Sha").localPosition().x == home - 80);
    seconds(2);
    CHECK(!part("Sha").active());
    CHECK(part("Sha").localPosition().x == home);
}
TEST_CASE_FIXTURE(OlderRun, "a drained bar is empty, and its sprite has its width again") {
    ProgressBar& bar = *part("MP").component<ProgressBar>();
    Sprite& sprite = *part("MP").component<Sprite>();
    const float width = sprite.size.x;
    bar.setValue(1);
    play(UIGameRun::skillFlute(&sprite, &bar));
    seconds(0.15);
    CHECK(sprite.size.x < width);
    seconds(0.5);
    CHECK(sprite.size.x == width);
    CHECK(bar.value() == 0);
}
TEST_CASE_FIXTURE(OlderRun, "a delayed banner stays for two seconds and slides back") {
    UIgameEffect& layer = *UIgameEffect::instance;
    PositionTween& drop = *part("xiaLaKuang").component<PositionTween>();
    drop.node().setActive(true);
    drop.restart();
    play(layer.Missiondelay(&drop));
    seconds(1.9);
    CHECK(drop.node().localPosition().y == drop.to.y);
    seconds(1);
    CHECK(drop.node().localPosition().y == drop.from.y);
}
