/*
 * Pickups are laid ahead of a running hero and watched until they vanish, and then his attributes,
 * the item timers or the saved records are compared with what was due. Later cases check who owns
 * a pickup afterwards: pooled ones must be parked again, and ones written on a piece of road must
 * leave that piece alone. Others cover finds that depend on the day, the edition or the number of
 * plays. Most things are hung below GameControl's items node, where the tests also look for what
 * the game itself has thrown out.
 */
#include "game/basics/Constants.h"
#include "game/basics/Pooled.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/RunChoice.h"
#include "game/events/rules/ActivityChristmasManager.h"
#include "game/run/LevelManager.h"
#include "game/run/road/LevelLoader.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/items/Coins.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/track/pickups/ItemListener.h"
#include "game/track/records/DailyOnLine.h"
#include "game/track/records/TreasureItem.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

namespace {
struct PickupFixture : RunFixture {
    ItemsFactory& items = *ItemsFactory::factory;
    Node& lay(const char* name, float ahead = 20) {
        const Ref<Node> thing = ObjectPool::self->getObject(name);
        REQUIRE(thing);
        thing->setParent(*GameControl::self->items);
        // Placed relative to the hero, so a test can lay one thing after another however far he
        // has run.
        thing->setWorldPosition(hero.node().worldPosition() + Vec3{0, 0, ahead});
        thing->setActive(true);
        return *thing;
    }
    int found(int entry) { return GameDataManager::getVali(G_DataType::Collect_Fragment, entry); }
};
}  // namespace

TEST_CASE_FIXTURE(PickupFixture, "what each pickup gives, and that it is gone then") {
    // Sets what a fruit is worth; the melon and the orange below both expect 10 coins.
    hero.fruitCoinCount = 10;
    struct Case {
        std::string name;
        std::function<float()> measure;
        float gives;
    };
    // The inner function is called long after this one has returned, so it keeps its own copy of
    // the type.
    const auto timeOf = [&](ItemType type) { return [=, this] { return items.GetItemValue(type); }; };
    // The cases run in this order on one hero. The orange follows double_coins and still expects
    // 10, so a fruit taken right after the doubler must bring no more than the melon before it.
    const Case cases[] = {
        {"magnet", timeOf(ITEM_MAGNET), 8},
        {"shield", timeOf(ITEM_PROTECT), 3},
        {"double_attack", timeOf(ITEM_DOUBLEATTACK), 3},
        {"heart", [&] { return float(hero.attribute->CurHp()); }, 1},
        {"energy", [&] { return hero.attribute->Energy(); }, 20},
        {"Scroll1", [&] { return float(hero.attribute->CollectItemCount()); }, 1},
        {"cyanfushi", [&] { return float(found(0)); }, 1},
        {"yellowdfushi", [&] { return float(found(4)); }, 1},
        {"drop_icon_yarrow", [&] { return float(found(10)); }, 1},
        {"WaterMelon", [&] { return float(hero.attribute->CurCoin()); }, 10},
        {"chest", [] { return float(TreasureItem::CurTreasure()); }, 1},
        {"double_coins", timeOf(ITEM_DOUBLECOIN), 3},
        {"Orange", [&] { return float(hero.attribute->CurCoin()); }, 10},
    };
    // Starting low leaves room for the heart and the energy to show their full gain: 1 becomes 2,
    // and 10 becomes 30.
    hero.attribute->SetCurHp(1);
    hero.attribute->SetEnergy(10);
    for (const Case& c : cases) {
        CAPTURE(c.name);
        Node& thing = lay(c.name.c_str());
        const float before = c.measure();
        // Stops at the step in which the thing vanishes, because the timers run down from then on.
        // The tolerance of a hundredth covers what little has gone by: for the magnet's 8 that is
        // about 0.09.
        for (int steps = 0; steps < 20 && thing.active(); ++steps)
            step();
        CHECK(!thing.active());
        CHECK(c.measure() == doctest::Approx(before + c.gives).epsilon(0.01));
    }
}
TEST_CASE_FIXTURE(PickupFixture, "the gift balloon brings an offer, or coins where none can follow") {
    screens.offers = true;
    lay("map_balloon");
    step(15);
    CHECK(PlayerUtils::GetInt("BigGifts.GetBigGiftInGameLevel") == 1);
    CHECK(hero.attribute->CurCoin() == 0);
    // With no offer to be had, the same balloon must pay 100 coins instead.
    screens.offers = false;
    lay("map_balloon");
    step(15);
    CHECK(hero.attribute->CurCoin() == 100);
}
TEST_CASE_FIXTURE(PickupFixture, "a giant in the making moves the camera, and all is as before when his time is over") {
    lay("giant");
    CHECK(until([&] { return items.CheckAItemUsed(ITEM_SHAPECHANGED); }, 1));
    CHECK(smoothfollow::self->targetHeight > 0);
    CHECK(until([&] { return !items.CheckAItemUsed(ITEM_SHAPECHANGED); }, 7));
    // The camera, the hero's size and his collider are each checked, since all three have to be
    // restored when the time is over.
    CHECK(smoothfollow::self->targetHeight == 0);
    CHECK(hero.m_playerContainer->localScale().x == 1);
    CHECK(hero.playerCollider->active());
}
TEST_CASE_FIXTURE(PickupFixture, "a shower lays coins on all lanes, and they all come to him") {
    lay("coin_shower");
    CHECK(until([&] { return hero.attribute->CurCoin() == 30; }, 5));
    // An exact 30 with no coin left over shows that not one of them was missed.
    CHECK(Coins::self->count() == 0);
}
TEST_CASE_FIXTURE(PickupFixture, "the shower's carrier sweeps the road's own coins away") {
    const Node& carrier = lay("RewardCoin", 10);
    // A single coin of the road's own, far enough ahead that the carrier reaches it before the
    // hero. Were he to get it too, he would have 31.
    Coins::self->lay(Coins::self->newRow(), hero.node().worldPosition() + Vec3{0, 7, 200});
    CHECK(until([&] { return !carrier.shown(); }, 3));
    CHECK(until([&] { return Coins::self->count() == 0; }, 5));
    CHECK(hero.attribute->CurCoin() == 30);  // not 31
}
TEST_CASE_FIXTURE(PickupFixture, "a tool that an enemy lost comes to him; when he dies before, it is lost") {
    road.add<ActivityChristmasManager>();
    GameConfig::CreateOneTreeTool(ETreeToolType::TreeToolSpade, hero.node().worldPosition() + Vec3{-12, 8, 150});
    const Ref<Node> tool = GameControl::self->items->below("TreeTool03");
    REQUIRE(tool);
    step(10);
    // Laid at a height of 8 and a lane aside, the tool must already have risen before it flies to
    // him.
    CHECK(tool->worldPosition().y > 12);
    CHECK(until([&] { return !tool->shown(); }, 2));
    // Hidden isn't enough: it has to be back in the pool, which the second tool below relies on.
    CHECK(tool->component<Pooled>()->parked);
    CHECK(owned(ActivityChristmasManager::ConstSpadeID) > 0);
    GameConfig::CreateOneTreeTool(ETreeToolType::TreeToolSpade, hero.node().worldPosition() + Vec3{0, 8, 150});
    CHECK(tool->shown());  // the same one
    // He dies while the second tool is still on its way, so it must vanish within two steps.
    hero.Dead(true);
    step(2);
    CHECK(!tool->shown());
}
// It once stayed hidden on the road until the run ended, and each one that was swept away cost a new copy.
TEST_CASE_FIXTURE(PickupFixture, "a tool that a shower of coins sweeps away goes back to the pool") {
    GameConfig::CreateOneTreeTool(ETreeToolType::TreeToolSpade, hero.node().worldPosition() + Vec3{0, 8, 300});
    const Ref<Node> tool = GameControl::self->items->below("TreeTool03");
    REQUIRE(tool);
    // Only the name, the layer and a moving trigger are made here, put right on top of the tool so
    // that they touch at once.
    make("<node name='RewardCoin' layer='Skill'><BoxTrigger size='40 40 40' mover='true'/></node>").setWorldPosition(tool->worldPosition());
    step(2);
    CHECK(tool->component<Pooled>()->parked);
}
// The kitten's coin used to roll over them, and the chest had to be struck again for each.
TEST_CASE_FIXTURE(PickupFixture, "treasures that a level asks for are not swept away") {
    GameConfig::throwOut(Constants::TAG_PROP, hero.node().worldPosition() + Vec3{0, 8, 150});
    const Ref<Node> treasure = GameControl::self->items->below(Constants::TAG_PROP);
    REQUIRE(treasure);
    make("<node name='RewardCoin' layer='Skill'><BoxTrigger size='40 40 40' mover='true'/></node>").setWorldPosition(treasure->worldPosition());
    CHECK(until([&] { return !treasure->shown(); }, 3));
    // The treasure would be hidden in either case; the count tells that he found it and that it
    // wasn't swept away.
    CHECK(hero.attribute->CollectItemCount() == 1);
}
TEST_CASE_FIXTURE(PickupFixture, "treasures count once for ever, and for the day until it is full") {
    road.add<DailyOnLine>();
    step();
    // The chests add 1, 2 and 4 to the day's record, which makes 7, and the fourth finds it full
    // and adds nothing.
    const int counts[] = {1, 3, 7, 7};
    for (const int expected : counts) {
        lay("chest");
        step(15);
        CHECK(DailyOnLine::DailyMissionComplete() == expected);
    }
    // Four chests were opened, yet the lasting count has gone up only once.
    CHECK(TreasureItem::CurTreasure() == 1);
    // A day has 86400 seconds. The component is then replaced, as at the start of a new run, so
    // that it looks at the date again.
    clock.pass(86400);
    road.component<DailyOnLine>()->destroy();
    step();
    road.add<DailyOnLine>();
    step();
    CHECK(DailyOnLine::DailyMissionComplete() == 0);
    const int a = DailyOnLine::DailyMissionIndex(1), b = DailyOnLine::DailyMissionIndex(2), c = DailyOnLine::DailyMissionIndex(3);
    // The day's three missions must all differ.
    CHECK((a != b && b != c && a != c));
}
TEST_CASE_FIXTURE(PickupFixture, "a partner edition's find lies on one level in the play that its schedule names, and goes with its piece") {
    RunChoice{RunChoice::EditionLevel, LevelId(11)}.begin();
    LevelManager::self->levelId = 10;
    ObjectPool::self->node().component<LevelLoader>()->progress = 1;
    // Stores the number of the play before the piece is made, so that the item finds it there.
    // With both ends of the interval at 2 nothing is left to chance: the find lies in play 3, and
    // again in play 5.
    const auto play = [&](int number) {
        GameDataManager::setVal(G_DataType::Game_Level_Times, number);
        return Ref<Node>(&make("<node><HollinItem><interval min='2' max='2'/></HollinItem></node>"));
    };
    // Searches the whole stage, because the find needn't hang below the piece that brought it. It
    // counts only while it is shown.
    const auto lies = [&] {
        const Ref<Node> find = scene.stage.root().below("drop_icon_yarrow");
        return find && find->shown();
    };
    play(3);
    CHECK(!lies());  // another edition
    GameDataManager::setCurrentChannel(GameChannel::HOLLIN);
    play(1);
    play(2);
    CHECK(!lies());
    const Ref<Node> piece = play(3);
    CHECK(lies());
    // Only the piece is switched off, and the find has to go with it.
    piece->setActive(false);
    CHECK(!lies());
    GameDataManager::setCurrentChannel(GameChannel::HOLLIN_SPECIAL);
    play(5);
    CHECK(lies());
}
TEST_CASE_FIXTURE(PickupFixture, "a place for a find draws by rising shares, and gives back what it holds") {
    // The percentages are upper bounds on one scale: red takes the draws up to 50, blue would take
    // those from 50 to 50, which is none, and the rest leave the place empty.
    Node& place = make("<node at='0 0 900'><ItemListener><find itemType='red' percentage='50'/><find itemType='blue' percentage='50'/></ItemListener>"
                       "<node name='a'/><node name='b'/></node>");
    int found = 0;
    for (int i = 0; i < 100; ++i) {
        place.setActive(true);
        // The 1 picks the second place, which is why the find is looked for below b.
        place.component<ItemListener>()->CreateItem(1);
        found += bool(place.child("b/redfushi"));
        CHECK(!place.below("bluefushi"));
        // Switching the place off must empty it; otherwise a find from an earlier round would be
        // counted again.
        place.setActive(false);
        CHECK(!place.below("redfushi"));
    }
    // The tolerance is wide because the draws are random: from 35 to 71 hits in a hundred rounds
    // pass.
    CHECK(found == doctest::Approx(50).epsilon(0.3));
}
// A pickup used to hide the nearest pooled thing above it: written on a piece, it took the road away.
TEST_CASE_FIXTURE(PickupFixture, "a pickup that is written on a piece of road hides only itself") {
    // The piece is pooled and the shield on it isn't, so a search upwards for something to give
    // back would end at the piece.
    Node& piece = make("<node><Pooled/><node name='shield' layer='Marker' at='0 0 60'><InvincibleTrigger/><BoxTrigger size='11 16 6' centre='0 8 "
                       "0'/></node></node>");
    REQUIRE(until([&] { return items.CheckItemsUsed(); }));
    CHECK(piece.active());
    CHECK_FALSE(piece.child("shield")->active());
}
TEST_CASE_FIXTURE(PickupFixture, "the giant's potion and the shower of coins go back to the pool when they are taken") {
    for (const char* name : {"coin_shower", "giant"}) {
        CAPTURE(name);
        const Node& thing = lay(name);
        CHECK(until([&] { return thing.component<Pooled>()->parked; }, 1));
    }
}
TEST_CASE_FIXTURE(PickupFixture, "a scarf takes its loose ends along when it is destroyed") {
    Node& all = make("<node><node name='scarf'><ItemScarf bone2='/a' bone3='/b'/></node><node name='a'/><node name='b'/><node name='c'/></node>");
    all.child("scarf")->destroy();
    step();
    // Both bones named by the scarf go with it, and only c, which it doesn't name, is left.
    CHECK(all.children().count() == 1);
}
