#include "engine/base/Settings.h"
#include "engine/widgets/Label.h"
#include "game/run_screens/GamePauseUI.h"
#include "game/run_screens/UIBuyInGame.h"
#include "game/run_screens/display/MechButton.h"
#include "game/run_screens/display/PropButtInfoContent.h"
#include "game/run_screens/display/QuenthHelp.h"
#include "game/shop/rules/Goods.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "tests/game/run_screens/DisplayFixture.h"
#include <doctest/doctest.h>

using Data = GameDataManager;

namespace {
struct ButtonFixture : DisplayFixture {
    static constexpr const char *SHIELD = "btnProp2", *BLOW = "btnProp3";
    std::string stock(const char* button) { return part(button).below("labName")->component<Label>()->text(); }
};
}  // namespace

// --- Props ---

TEST_CASE_FIXTURE(ButtonFixture, "a prop is spent when it starts, and its button waits for as long as it acts in a run that goes on") {
    give(ItemID::Shield, 2);
    run(0);
    BufferManager::SetBuffer(BufferType::PROP, BufferManager::VIP, "25%");
    game.refuses = true;
    CHECK(answerTo(SHIELD) == "道具暂时不可用;");
    CHECK(stock(SHIELD) == "x2");
    game.refuses = false;
    tap(SHIELD);
    CHECK(game.heard == "item 2 12;");
    CHECK(stock(SHIELD) == "x1");
    CHECK(Data::getCostItems().at(0).itemId == ItemID::Shield);

    NimUIInterface::instance->setGameRunPause(true);
    seconds(13);
    CHECK(answerTo(SHIELD) == "道具正在冷却中;");
    CHECK(owned(ItemID::Shield) == 1);
    NimUIInterface::instance->setGameRunPause(false);
    seconds(11.8);
    CHECK(coolsDown(SHIELD));
    seconds(0.3);
    tap(SHIELD);
    CHECK(owned(ItemID::Shield) == 0);
    display().rlProps->ResetShield();
    CHECK(!coolsDown(SHIELD));
}
TEST_CASE_FIXTURE(ButtonFixture, "the double attack has a button where there is something to fight") {
    constexpr int CROW_LEVEL = 1;
    give(ItemID::DoubleAttack, 2);
    run(COIN_LEVEL);
    CHECK(!seen("btnProp4"));
    display().OnClickDoubleAttack();
    CHECK(game.heard == "");
    run(CROW_LEVEL);
    tap("btnProp4");
    CHECK(game.heard == "item 1 10;");
    CHECK(stock("btnProp4") == "x1");
}
TEST_CASE_FIXTURE(ButtonFixture, "on trial an owned skill fires like a lent one, and is not counted as used") {
    give(FIRST_WEAPON, 1);
    run(0);
    display().test = true;
    display().cout = 3;
    tap("btnLeft");
    CHECK(game.heard == "skill 0 3 0.1 10;");
    CHECK(Data::getCostItems().empty());
    CHECK(coolsDown("btnLeft"));
}
TEST_CASE_FIXTURE(ButtonFixture, "the endless run takes 31 of a prop a day; levels take any number") {
    give(ItemID::Shield, 5);
    for (int i = 0; i < 30; ++i)
        DataController::AddTimesForDay(ItemID::Shield);
    run(ENDLESS);
    tap(SHIELD);
    CHECK(!seen(SHIELD));
    run(0);
    CHECK(seen(SHIELD));
}
TEST_CASE_FIXTURE(ButtonFixture, "against the holiday boss the third button throws firecrackers, but nothing strikes him while he has the stage") {
    for (const int item : {int(ItemID::PAOZHU), FIRST_WEAPON, Goods::MECH})
        give(item, 1);
    run(0);
    run(HOLIDAY_BOSS);
    display().setSprineBossInQTE(true);
    for (const char* button : {BLOW, "btnLeft", "btnPet", "btnMech"})
        CHECK(answerTo(button) == "道具暂时不可用;");
    display().setSprineBossInQTE(false);
    tap(BLOW);
    CHECK(game.heard == "item 4 10;");
}
TEST_CASE_FIXTURE(ButtonFixture, "a swipe that begins and ends on a button fires nothing") {
    give(ItemID::Shield, 1);
    run(0);
    const auto draw = [&](const char* button, float way) {
        const Vec2 middle = canvas.fromWorld(part(button).worldPosition());
        input.pushDown(0, screen.toPixel(middle));
        input.pushMove(0, screen.toPixel(middle + Vec2{0, way}));
        input.pushUp(0, screen.toPixel(middle + Vec2{0, way}));
        frames(4);
    };
    draw(SHIELD, 50);
    CHECK(game.heard.empty());
    draw(SHIELD, 30);
    CHECK(game.heard == "item 2 10;");
    draw("btnPause", 50);
    CHECK(!GamePauseUI::isOpen());
    draw("btnPause", 30);
    CHECK(GamePauseUI::isOpen());
}

// --- Skills ---

TEST_CASE_FIXTURE(ButtonFixture, "a weapon's skill goes by the weapon's level, and an upgrade ends its wait") {
    give(FIRST_WEAPON, 1);
    run(0);
    const WeaponLevelProperty level = *WeaponConfig::getWeaponLevelInfo(WeaponId(FIRST_WEAPON));
    game.refuses = true;
    CHECK(answerTo("btnLeft") == "技能暂时不可用;");
    game.refuses = false;
    tap("btnLeft");
    CHECK(answerTo("btnLeft") == "技能恢复中;");
    CHECK(game.heard == textOf("skill 0 {} {} {};", level.playTimes, level.timeBetween, level.duration));
    WeaponConfig::UpgradeWeapon(WeaponId(FIRST_WEAPON), false);
    frames();
    CHECK(!coolsDown("btnLeft"));
}
TEST_CASE_FIXTURE(ButtonFixture, "a lent skill opens at the first tap, then fires at its best until the run is over") {
    run(0);
    pickUp(PickUpEvent::TYPE_WEAPON, 1);
    tap("btnRight");
    CHECK(game.heard.empty());
    tap("btnRight");
    CHECK(answerTo("btnRight").empty());
    run(0);
    tap("btnRight");
    CHECK(game.heard == "skill 1 7 0.1 10;");
}
TEST_CASE_FIXTURE(ButtonFixture, "the pet's button follows the pet that is along, and its level") {
    run(0);
    GameEventDispatcher::dispatcherEvent(PetEquipeStatusChangeEvent(ItemID::Pet1));
    tap("btnPet");
    CHECK(answerTo("btnPet") == "技能恢复中;");
    CHECK(game.heard == "skill 12 1 0 2;");
    ItemManager::instance->UpgradeItemTo(ItemID::Pet1, 10);  // 19.2 s instead of 30
    seconds(19.3);
    CHECK(!coolsDown("btnPet"));
}
TEST_CASE_FIXTURE(ButtonFixture, "the mech is offered to who lacks it, comes as soon as it is bought, and is never used up") {
    run(0);
    tap("btnMech");
    seconds(0.4);
    CHECK(paused());
    SUBCASE("declined") {
        back();
        CHECK(game.heard.empty());
    }
    SUBCASE("payment fails") {
        Settings::current().set("payments=refuse");
        tap("btnBuy");
        CHECK(owned(Goods::MECH) == 0);
        tap("btnClose");
    }
    SUBCASE("bought") {
        tap("btnBuy");
        seconds(0.5);
        CHECK(answerTo("btnMech") == "道具暂时不可用;");
        CHECK(game.heard == "mech;");
        CHECK(owned(Goods::MECH) == 1);
    }
    CHECK(!paused());
}
TEST_CASE_FIXTURE(ButtonFixture, "a button whose offer has no panel yet leaves the run going") {
    run(0);
    for (const char* button : {SHIELD, "btnRight", "btnPet"}) {
        CAPTURE(button);
        tap(button);
        CHECK(paused() == (panels.GetTopPanel()->name != GameRunUI::Name));
        if (paused())
            back();
    }
    CHECK(game.heard.empty());
}

// --- Lessons ---

// A lesson holds the run and shades all else, so a tap that it refused would hold it for ever.
TEST_CASE_FIXTURE(ButtonFixture, "every lesson ends at the tap on its button, whatever the run says to it") {
    struct Case {
        const char* button;
        int type, id;
    };
    const Case cases[] = {
        {"btnLeft", PickUpEvent::TYPE_WEAPON, 0}, {"btnPet", PickUpEvent::TYPE_PET, 1}, {BLOW, PickUpEvent::TYPE_KILL, 0}, {"btnMech"}};
    for (const Case& c : cases) {
        CAPTURE(c.button);
        run(0);
        game.refuses = game.busy = true;
        part(c.button).component<RunButton>()->startCooldown(20);
        if (c.type)
            pickUp(c.type, c.id);
        else {
            NimUIInterface::instance->setGameRunPause(true);
            display().mech->SetGuidMech([] { NimUIInterface::instance->setGameRunPause(false); });
        }
        frames();
        CHECK(paused());
        CHECK(fingers.under(canvas.fromWorld(part("btnPause").worldPosition()))->node().name == "rlShader");
        tap(c.button);
        CHECK(!paused());
        CHECK(!seen("rlShader"));
    }
}
TEST_CASE_FIXTURE(ButtonFixture, "once the goal is reached there are no buttons, and no lessons about them") {
    run(0);
    GameEventDispatcher::dispatcherEvent(MissionEvent(-1, true));
    for (const int type : {PickUpEvent::TYPE_WEAPON, PickUpEvent::TYPE_PET, PickUpEvent::TYPE_KILL})
        pickUp(type, 1);
    CHECK(!paused());
    NimUIInterface::instance->setGameRunPause(true);
    display().SetGuidMech([] { NimUIInterface::instance->setGameRunPause(false); });
    CHECK(!paused());
}
TEST_CASE_FIXTURE(ButtonFixture, "the blow of the lesson costs nothing, and is taught once") {
    run(0);
    CHECK(GameRunUI::isYJBSActivityGuide());
    pickUp(PickUpEvent::TYPE_KILL, 0);
    CHECK(stock(BLOW) == "x1");
    tap(BLOW);
    CHECK(game.heard == "item 3 10;");
    CHECK(stock(BLOW) == "x0");
    CHECK(owned(ItemID::YiJiBiSha) == 0);
    CHECK(DataController::getTimesForDay(ItemID::YiJiBiSha) == 1);
    CHECK(!GameRunUI::isYJBSActivityGuide());
}
