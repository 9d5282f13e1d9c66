/*
 * Drives the pet page, the egg screens and the model download as a player would: keys are pressed
 * by node name, simulated seconds pass, and then texts, belongings and open screens are checked. A
 * case first sets the server's answer, the outcome of payments and the purse, then opens a screen
 * and acts on it. Prices come from the pay table through the pet's own row where a case has to
 * know them, so those expectations follow the table. The order of steps matters throughout,
 * because several rules depend on when a tap falls or when a screen closes.
 */
#include "engine/data/ArchiveCache.h"
#include "engine/data/Files.h"
#include "engine/sound/Audio.h"
#include "engine/sound/AudioSource.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/PayManager.h"
#include "game/events/rules/WantedPet.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/PetDownloadUI.h"
#include "game/pets/UIPetMain.h"
#include "game/pets/eggs/EggRewardUI.h"
#include "game/pets/eggs/OpenEggUI.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/pets/rules/PetRewardManager.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "tests/engine/data/WebServer.h"
#include "tests/game/heroes/Bundles.h"
#include "tests/game/shop/ShopFixture.h"
#include <algorithm>
#include <doctest/doctest.h>
#include <set>

namespace {
// Tests have no art, so every pet is shown by its placeholder until it has been downloaded.
struct PetScreens : ShopFixture {
    // The base fixture is complete by the time this body runs, so there is a node tree for the
    // model manager to join. The download case reaches the manager through its static instance.
    PetScreens() { newNode("pet_models").add<PetModelManager>()->Initialize(); }
    // Hero 100 is fixed, so the pet is what varies between the cases. The second lets the page
    // settle before labels are read or keys pressed.
    void openOn(int pet) {
        UIPetMain::Show(EnterPetFrom::Normal, PetId(pet), HeroId(100));
        seconds(1);
    }
    // Looks the row up at each call, so a case that has replaced the pay table gets the new prices
    // by asking again. Both pointers are followed unchecked: the pet must exist and his unlocking
    // id must have a row.
    static const PayConfigItem& priceOf(int pet) { return *PayManager::getConfig(PetManager::getPet(PetId(pet))->unlockPayConfigId); }
    static std::string nameOf(int item) { return ItemManager::instance->GetItem(item).name; }
};
}  // namespace

TEST_CASE_FIXTURE(PetScreens, "the pages of pets go round, with the pack of all pets between the last and the first") {
    // 38 is the last pet and 31 the first. One step on from 38 is the pack, recognised by its
    // empty labDescName, and the second step reaches 31.
    openOn(38);
    CHECK(text("labDescName") == nameOf(38));
    press("btnNext");
    CHECK(text("labDescName") == "");
    press("btnNext");
    CHECK(text("labDescName") == nameOf(31));
    // One step back from 31 has to be the pack again, where btnAllPets buys all pets at once.
    press("btnPrev");
    press("btnAllPets");
    REQUIRE(PetManager::hasOwnedAllPet());
    back();
    openOn(38);
    // With every pet owned the pack has dropped out of the round, so a single step now leads from
    // 38 to 31.
    press("btnNext");
    CHECK(text("labPetName") == nameOf(31));
}

// Before the last evolution both columns once showed the same level, because the next one had no row in its table.
TEST_CASE_FIXTURE(PetScreens, "what a pet's next level promises is what it brings, also by an evolution") {
    // Coins alone have to carry the pet through all ten levels, since there are no diamonds.
    purse(5'000'000, 0);
    give(31, 1);
    openOn(31);
    // The right column is read before the upgrade and the left one after it. For next = 2, what
    // labLevel2 promised at level 1 must stand in labLevel1 once the pet has reached level 2.
    for (int next = 2; next <= 11; ++next) {
        CAPTURE(next);
        const std::string level = text("labLevel2"), cooldown = text("labCDTime2");
        CHECK(level != text("labLevel1"));
        // A press may buy just a step within the level, so it is repeated until the level itself
        // has changed.
        while (ItemManager::instance->level(31) < next)
            press("rlUpgradePay");
        CHECK(text("labLevel1") == level);
        CHECK(text("labCDTime1") == cooldown);
    }
    // The pet is at level 11 now. Nothing lies ahead, and here equal columns are right.
    CHECK(text("labLevel2") == text("labLevel1"));
}

TEST_CASE_FIXTURE(PetScreens, "a pet's discount is offered on the page that the server names, and takes no diamonds") {
    serverSays(R"("ShowCheapPos": 7)");
    purse(0, 500);
    openOn(31);
    // The page of pet 31 must stay without the discount, which belongs to the next page, that of
    // pet 32.
    CHECK(!UIPetMain::instance->isCheapBuyShow());
    press("btnNext");
    CHECK(shown() == "UIPetMain LuckyComeAni");
    // From here on a payment would succeed, so if the early tap below counted, the pet would be
    // unlocked at once.
    settings.set("payments=grant");
    // Goes on by frames instead of seconds, to tap as soon as the key has a text.
    while (text("btnCheap").empty())
        frames();
    tap("btnCheap");  // He has tapped there all the time, and can't have seen what it costs now.
    CHECK(!PetManager::IsPetUnlock(PetId(32)));
    // Now the key has been there for a second and takes presses. A refused payment must leave the
    // pet locked, a granted one unlocks him.
    seconds(1);
    settings.set("payments=refuse");
    press("btnCheap");
    CHECK(!PetManager::IsPetUnlock(PetId(32)));
    settings.set("payments=grant");
    press("btnCheap");
    CHECK(PetManager::IsPetUnlock(PetId(32)));
    // All 500 diamonds are left, so the discount was settled by the payment and not from the
    // purse. It has also used up the warrior pack, which is no longer for sale.
    CHECK(owned(ItemID::Diamond) == 500);
    CHECK(!UIBigGiftsManager::CanBuyWarriorGift());
}

TEST_CASE_FIXTURE(PetScreens, "a pet's discount gives way as soon as his fragments are complete") {
    serverSays(R"("ShowCheapPos": 6)");
    purse(0, 0);
    openOn(31);
    seconds(4);
    REQUIRE(text("btnCheap") != "");
    // Completes the set while the discount is on offer. The purse is empty and payments are
    // refused from here on, so the fragments are the one way left for the pet to come.
    give(priceOf(31).buyInFragmentId, priceOf(31).priceInFragment);
    settings.set("payments=refuse");
    press("rlCallPay");
    CHECK(PetManager::IsPetUnlock(PetId(31)));
}

// Such an egg held fragments of nothing.
TEST_CASE_FIXTURE(PetScreens, "a pet whom the server's prices sell for diamonds alone has no egg, and his keys say what he costs") {
    std::string prices = files.text("content/tables/pay_config.xml");
    const std::string fragments = "<buyInFragmentId>1046</buyInFragmentId><priceInFragment>20</priceInFragment>";
    // Without a match erase would be handed npos and throw. This way a change in the table's
    // wording shows up as a failed requirement.
    REQUIRE(prices.find(fragments) != prices.npos);
    prices.erase(prices.find(fragments), fragments.size());
    tableText("pay_config", prices);
    purse(0, 500);
    openOn(31);
    CHECK(!UIPetMain::instance->node().below("rlOpenEgg")->active());
    serverSays(R"("ShowBtUI": 0)");
    // The logo must not lead to the egg either, although its key is hidden already.
    press("mCurLogo");
    CHECK(!OpenEggUI::isOpen());
    // The pet isn't owned, yet he doesn't count as missing, because there are no fragments to
    // collect for him. Once 32 to 38 are owned the list is therefore empty, and choose() still has
    // to name a pet whose egg holds real fragments.
    CHECK(std::ranges::count(WantedPet::missing(), PetId(31)) == 0);
    for (int pet = 32; pet <= 38; ++pet)
        give(pet, 1);
    REQUIRE(WantedPet::missing().empty());
    CHECK(WantedPet::eggFor(WantedPet::choose()).fragmentId > 0);
    // Read after the table was changed. The label has to name this price, and the purse has to
    // lose just that much of its 500 diamonds.
    const int price = priceOf(31).priceInDiamond;
    CHECK(text("labQuickUpgrade") == textOf("{}钻石解锁", price));
    press("btnQuick");
    CHECK((owned(31) == 1 && ItemManager::instance->level(31) == 1));
    CHECK(owned(ItemID::Diamond) == 500 - price);
}

TEST_CASE("both keys that unlock a pet without fragments say the same, in the words of the edition") {
    // The first two rows differ in the server's switch alone: the same price is named with 1 and
    // left out with 0. An empty price leaves nothing to pay, and both keys offer the pet for free.
    const struct {
        const char *server, *price, *words;
    } cases[] = {{R"("ShowBtUI": 1)", "<priceInMoney>6</priceInMoney>", "6元购买"},
                 {R"("ShowBtUI": 0)", "<priceInMoney>6</priceInMoney>", "解锁"},
                 {R"("ShowBtUI": 1)", "", "免 费"}};
    for (const auto& [server, price, words] : cases) {
        // Each row gets a fresh fixture, so neither the server's answer nor the changed table
        // carries over to the next one.
        PetScreens game;
        game.serverSays(server);
        std::string prices = game.files.text("content/tables/pay_config.xml");
        // The text searched for is 13 characters long, so row points just behind the id.
        // Everything from there to the closing tag is replaced, which leaves the given price as
        // the row's sole content.
        const std::size_t row = prices.find("<id>3000</id>") + 13;
        prices.replace(row, prices.find("</PayConfigItem>", row) - row, price);
        game.tableText("pay_config", prices);
        game.openOn(31);
        CHECK(game.text("labQuickUpgrade") == words);
        CHECK(game.text("labSingle") == words);
    }
}

TEST_CASE_FIXTURE(PetScreens, "the normal egg is free once a day") {
    openOn(31);
    press("rlOpenEgg");
    // Keeps a top-up from paying for a draw that should have failed.
    settings.set("payments=refuse");
    const auto draws = [&] {
        press("mNormal");
        seconds(3);
        // Noted before btnOneDone closes the reward, so that the next attempt starts from the egg
        // screen again.
        const bool drew = EggRewardUI::isOpen();
        if (drew)
            press("btnOneDone");
        // An egg can bring coins. Left in the purse, they could pay for the next draw, which would
        // then pass for a free one.
        purse(0, 0);
        return drew;
    };
    // No free egg is due at the start, nor after 23 hours. The further hour makes it 24, one draw
    // succeeds, and that uses up the day's egg.
    CHECK(!draws());
    Clock::current().setForward(23 * 3600);
    CHECK(!draws());
    Clock::current().setForward(3600);
    CHECK(draws());
    CHECK(!draws());
}

TEST_CASE_FIXTURE(PetScreens, "the finger leaves the pack for a free egg, unless the pack is free, too") {
    const auto pointsAt = [](const char* egg) { return OpenEggUI::instance->node().below(egg)->shown(); };
    // Both fingers are asked, because one that came up at the normal egg without leaving the pack
    // would point at two things at once.
    const auto pointsOnlyAtPack = [&] { return pointsAt("spfinger") && !pointsAt("normalFinger"); };
    give(ItemID::Egg, 0);
    OpenEggUI::Show({.from = OpenEggFrom::Role_Fragment});
    CHECK(pointsOnlyAtPack());
    // After a day the normal egg is free, and without a ticket the pack is not, so the finger
    // moves over.
    Clock::current().setForward(24 * 3600);
    frames();
    CHECK(pointsAt("normalFinger"));
    CHECK(!pointsAt("spfinger"));
    // One ItemID::Egg makes the pack free as well, and then the pack wins.
    give(ItemID::Egg, 1);
    frames();
    CHECK(pointsOnlyAtPack());
    // Without the ticket the finger would belong to the normal egg again. Drawing that egg uses up
    // the free one, and the finger goes back to the pack.
    give(ItemID::Egg, 0);
    press("mNormal");
    CHECK(pointsOnlyAtPack());
}

TEST_CASE_FIXTURE(PetScreens, "an egg's discount gives way when the free one is due") {
    serverSays(R"("ShowCheapPos": 12)");
    openOn(31);
    press("rlOpenEgg");
    seconds(4);
    REQUIRE(text("btnCheap") != "");
    // Makes the normal egg free while its discount is on show. The discount's key has to lose its
    // text, and labSingle has to say that the egg is free.
    Clock::current().setForward(24 * 3600);
    seconds(1);
    CHECK(text("btnCheap") == "");
    CHECK(text("labSingle") == "免费探险");
}

TEST_CASE_FIXTURE(PetScreens, "fragments that a draw completes become the pet when its screen is closed") {
    const PayConfigItem& price = priceOf(31);
    // One short of a set, so a single further fragment completes it.
    give(price.buyInFragmentId, price.priceInFragment - 1);
    purse(0, 1000);
    openOn(31);
    press("rlOpenEgg");
    press("mAdvance");
    seconds(10);
    // The egg may bring more than the one that was lacking, so the number is counted here and not
    // assumed.
    const int fragments = owned(price.buyInFragmentId);
    REQUIRE(fragments >= price.priceInFragment);
    // The set is complete, but the pet comes when the screen closes. Then exactly one set is taken
    // and any surplus stays.
    CHECK(!PetManager::IsPetUnlock(PetId(31)));
    back();
    seconds(1);
    CHECK(PetManager::IsPetUnlock(PetId(31)));
    CHECK(owned(price.buyInFragmentId) == fragments - price.priceInFragment);
}

// An activity asks for the egg with what is missing. That was once taken for the price: with a nearly full set the pet came
// for one fragment, and with a full one for none.
TEST_CASE_FIXTURE(PetScreens, "a pet costs a whole set of fragments, whatever asked for the egg") {
    const PayConfigItem& price = priceOf(31);
    const int fragment = price.buyInFragmentId, set = price.priceInFragment;
    purse(100'000, 10'000);
    // Each egg is tried with no fragments, with one too few, with a whole set and with five to
    // spare.
    for (const char* egg : {"mNormal", "mAdvance"})
        for (const int had : {0, set - 1, set, set + 5}) {
            CAPTURE(std::string(egg));
            CAPTURE(had);
            // The rounds share one fixture, so the pet and his fragments are put back to a known
            // state each time.
            give(31, 0);
            give(fragment, had);
            OpenEggUI::Show(WantedPet::eggFor(PetId(31)));
            press(egg);
            seconds(12);
            // Has to be counted after the draw and before the screens close, because closing them
            // is what takes the price.
            const int fragments = owned(fragment);
            // How many screens lie on top depends on what the draw brought, so it goes back until
            // the egg's own screen is gone.
            while (OpenEggUI::isOpen()) {
                back();
                seconds(1);
            }
            // Pet and price must go together: with a set of 20 and 24 fragments after the draw,
            // the pet leaves 4, while 19 fragments stay 19 and bring nobody. The last check adds
            // that the normal egg doesn't hand over the pet even when the set is full.
            CHECK(owned(31) == int(owned(fragment) == fragments - set));
            CHECK(owned(fragment) == fragments - set * owned(31));
            CHECK(owned(31) == int(std::string(egg) == "mAdvance" && fragments >= set));
        }
}

TEST_CASE_FIXTURE(PetScreens, "a pet without a model is taken along only once its download has succeeded") {
    WebServer web;
    ArchiveCache cache;
    // Sends the model download to the local server, whose answers the case chooses.
    settings.set("model_server=" + web.address("/"));
    Goods::ownPet(PetId(33));
    const auto download = [&] {
        PetDownloadUI::Show(PetId(33), true);
        // Each round sleeps for a millisecond of real time, in which the server can answer, and
        // then runs the frames that notice it. The limit of 5000 rounds turns a download that
        // hangs into a failed requirement.
        for (int i = 0; i < 5000 && PetDownloadUI::isOpen(); ++i) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            frames();
        }
        REQUIRE(!PetDownloadUI::isOpen());
    };
    // The first answer is no archive at all. The second is a packed one, but its model is just the
    // four letters glTF and the model for the game is absent. Both have to end in the message,
    // with the pet not activated.
    for (const std::string& damaged : {std::string("damaged"), Bundles::packed({{"Pet_UI_3.glb", "glTF"}})}) {
        web.answer("/pet3.archive", damaged);
        download();
        seconds(0.3);
        CHECK(tips().find("模型下载失败") != std::string::npos);
        CHECK(!PetManager::IsPetActivated(PetId(33)));
    }

    // This download gets no answer, so the screen is still open when the player goes back and
    // confirms. Leaving has to stop the transfer, or it would run on unseen.
    web.never("/pet3.archive");
    PetDownloadUI::Show(PetId(33), true);
    seconds(1);
    back();
    press("btnConfirm");
    CHECK(!PetModelManager::instance->isDownloading());

    web.answer("/pet3.archive", Bundles::packed({{"Pet_UI_3.glb", sampleModel()}, {"Pet_Game_3.glb", sampleModel()}}));
    download();
    CHECK(PetManager::IsPetActivated(PetId(33)));
    PetModelManager::instance->InitPetModels();  // as after a restart
    // The stored model must be found anew, and for pet 33 alone: 34 was not downloaded and still
    // has none.
    CHECK(PetModelManager::HasPetModel(PetId(33)));
    CHECK(!PetModelManager::HasPetModel(PetId(34)));
}

TEST_CASE_FIXTURE(PetScreens, "the egg's discount is for players without a ticket, and takes no diamonds") {
    serverSays(R"("ShowCheapPos": 11)");
    give(ItemID::Egg, 0);
    purse(0, 0);
    // There is neither a ticket nor anything in the purse, so the discount is the one way to this
    // egg.
    OpenEggUI::Show({.from = OpenEggFrom::Exchange_Pet, .requireItemId = 31, .fragmentId = priceOf(31).buyInFragmentId, .fragmentCout = 20});
    seconds(4);
    settings.set("payments=refuse");
    press("btnCheap");
    CHECK(!EggRewardUI::isOpen());
    settings.set("payments=grant");
    press("btnCheap");
    seconds(10);
    // The request named this pet's fragments, so the bought pack must hold some of them.
    CHECK(owned(priceOf(31).buyInFragmentId) > 0);
    CHECK(!UIBigGiftsManager::CanBuyWarriorGift());
}

TEST_CASE_FIXTURE(PetScreens, "an egg from any source takes its price once and lets the player go") {
    Goods::ownPet(PetId(31));
    give(100, 1);
    // The last request is for a pet who is owned already, with -1 as the number of fragments. It
    // has to work like the others.
    for (const OpenEggParam& request : {OpenEggParam{OpenEggFrom::Weapon_Page, 100, 0}, OpenEggParam{OpenEggFrom::Role_Fragment},
                                        OpenEggParam{OpenEggFrom::Evolue_Pet, 31, priceOf(31).buyInFragmentId, -1}}) {
        CAPTURE(int(request.from));
        give(ItemID::Egg, 0);
        purse(0, 1000);
        OpenEggUI::Show(request);
        press("mAdvance");
        REQUIRE(EggRewardUI::isOpen());
        seconds(10);
        // The two bounds belong together: something was charged, but no more than the full price
        // of one pack from this source.
        CHECK(owned(ItemID::Diamond) < 1000);
        CHECK(owned(ItemID::Diamond)
              >= 1000 - PayManager::getConfig(PetRewardManager::current().getOpenEggInfo(request.from).configSuperId)->priceInDiamond);
        // Two steps back have to be enough, one out of the reward and one out of the egg.
        for (int i = 0; i < 2; ++i) {
            back();
            seconds(1);
        }
        CHECK(!EggRewardUI::isOpen());
        CHECK(!OpenEggUI::isOpen());
    }
}

TEST_CASE_FIXTURE(PetScreens, "who taps until the egg's show is over neither buys the next one nor misses the pet") {
    give(ItemID::Egg, 0);
    purse(100'000, 1000);
    // bought opens the first egg and next is the key that its reward screen ends with. doctest
    // runs the whole case again for each subcase, so the pair starts from these values every time.
    const char *bought = "mNormal", *next = "btnNormal";
    OpenEggParam request{.from = OpenEggFrom::Role_Fragment};
    SUBCASE("a single egg for coins") {}
    SUBCASE("a pack after a single egg") { next = "btnAdvanced"; }
    SUBCASE("a pack after a pack") {
        bought = "mAdvance";
        next = "btnRetry";
    }
    SUBCASE("a pet whose fragments are complete") {
        give(priceOf(31).buyInFragmentId, priceOf(31).priceInFragment);
        request = WantedPet::eggFor(PetId(31));
        bought = "mAdvance";
        next = "btnTake";
    }
    OpenEggUI::Show(request);
    press(bought);
    // The order matters: instance is used after isOpen() has said that there is a screen.
    const auto isOffered = [&] { return EggRewardUI::isOpen() && EggRewardUI::instance->node().below(next)->shown(); };
    while (!isOffered())
        frames();
    // This tap falls on the key as it appears, like the last of a row of impatient ones, and must
    // do nothing. The one that follows a second later counts.
    tap(next);
    seconds(0.5);
    CHECK(isOffered());
    seconds(0.5);
    tap(next);
    seconds(0.5);
    CHECK(!isOffered());
}

TEST_CASE_FIXTURE(PetScreens, "who has waited for the end of the egg's show buys the next one at once") {
    give(ItemID::Egg, 0);
    purse(100'000, 1000);
    const char *bought = "mNormal", *next = "btnNormal";
    SUBCASE("a single egg for coins") {}
    SUBCASE("a pack after a single egg") { next = "btnAdvanced"; }
    SUBCASE("a pack after a pack") {
        bought = "mAdvance";
        next = "btnRetry";
    }
    OpenEggUI::Show({.from = OpenEggFrom::Role_Fragment});
    press(bought);
    const auto isOffered = [&] { return EggRewardUI::isOpen() && EggRewardUI::instance->node().below(next)->shown(); };
    while (!isOffered())
        frames();
    // Nobody has tapped before, so a quarter of a second is enough here. Together with the case
    // before, this keeps the guard against hasty taps from slowing down a player who waits.
    seconds(0.25);
    tap(next);
    seconds(0.5);
    CHECK(!isOffered());
}

// The key for the next pack comes up where he has tapped on "免费". Who wanted to go on with a tap once paid 80 diamonds.
TEST_CASE_FIXTURE(PetScreens, "a tap to go on opens the next pack, but not the first one that costs diamonds") {
    // Each ticket pays for one pack. With two, the next pack is free as well and the tap may open
    // it; with one, the next would cost diamonds and the tap must not.
    int tickets = 0;
    bool opensNext = true;
    SUBCASE("after a paid pack") {}
    SUBCASE("after a free pack, while the next one is free, too") { tickets = 2; }
    SUBCASE("after the last free pack") {
        tickets = 1;
        opensNext = false;
    }
    give(ItemID::Egg, tickets);
    purse(0, 1000);
    OpenEggUI::Show({.from = OpenEggFrom::Role_Fragment});
    press("mAdvance");
    const auto isOffered = [&] { return EggRewardUI::isOpen() && EggRewardUI::instance->node().below("btnRetry")->shown(); };
    while (!isOffered())
        frames();
    // Longer than the quarter of a second that suffices above. What holds the tap back after the
    // last free pack is thus the change from free to paid, not haste.
    seconds(0.5);
    tap("btnRetry");
    seconds(0.5);
    CHECK(isOffered() != opensNext);
}

TEST_CASE_FIXTURE(PetScreens, "an egg advertises what it may hold") {
    const auto advertised = [&](const OpenEggParam& request) {
        OpenEggUI::Show(request);
        std::set<std::string> pictures;
        // Calls the change of picture directly instead of waiting for it. The weapon check below
        // compares the whole set, so 60 changes have to bring up each of the three pictures and no
        // other.
        for (int i = 0; i < 60; ++i) {
            OpenEggUI::instance->PlayIconChange();
            pictures.insert(OpenEggUI::instance->node().below("myIconShow")->component<Sprite>()->picture());
        }
        back();
        return pictures;
    };
    for (const std::string& picture : advertised({OpenEggFrom::Exchange_Pet, 31, priceOf(31).buyInFragmentId}))
        CHECK(picture.starts_with("pet"));
    CHECK(advertised({OpenEggFrom::Weapon_Page, 102, 0}) == std::set<std::string>{"weap3_1", "weap3_2", "weap3_3"});
}

TEST_CASE_FIXTURE(PetScreens, "a pet that its fragments would call is no matter of diamonds") {
    purse(0, 0);
    openOn(31);
    const auto colour = [&] { return UIPetMain::instance->node().below("rlCallPay")->below("labPay1")->component<Label>()->colour; };
    // Taken with an empty purse, this is the colour of a price that the player can't pay.
    // Completing the fragments has to change it, though he still has no diamonds.
    const Colour tooDear = colour();
    give(priceOf(31).buyInFragmentId, priceOf(31).priceInFragment);
    frames(2);
    CHECK(!(colour() == tooDear));
    CHECK(UIPetMain::instance->node().below("mNextLogo")->below("labCaption")->component<Label>()->text() == "可免费召唤");
}

TEST_CASE_FIXTURE(PetScreens, "a weapon from an egg is complete before it is presented, so that a kill loses nothing") {
    const HeroId hero(ItemID::Role1);
    const int first = RoleConfig::getRoleWeaponIdByIndex(hero, 0).value, second = RoleConfig::getRoleWeaponIdByIndex(hero, 1).value;
    give(hero.value, 1);
    give(first, 1);
    // The hero has his first weapon at level 1, so the egg can both bring the second one and
    // improve the first.
    ItemManager::instance->UpgradeItemTo(first, 1);
    give(ItemID::Egg, 0);
    purse(0, 1000);
    OpenEggUI::Show({OpenEggFrom::Weapon_Page, hero.value, 1});
    press("mAdvance");
    REQUIRE(EggRewardUI::isOpen());
    // Checked without waiting for the show: the new weapon and the levels of the old one must be
    // there as soon as the reward screen opens.
    CHECK(owned(second) == 1);
    CHECK(ItemManager::instance->level(second) == 1);
    CHECK(ItemManager::instance->level(first) > 1);
}

// They rang at the tap, behind the egg that had still to open.
TEST_CASE_FIXTURE(PetScreens, "coins from an egg are heard when they are seen") {
    const TestFolder art;
    const Files files{{"", art.path, folder.path}};
    Sounds sounds;
    Audio audio{true};
    // Makes the sound on the spot, a sine tone of one second. This needs the sox program, and the
    // case stops here without it.
    REQUIRE(std::system(("mkdir " + art.path + "/sounds && sox -n -r 8000 -c 1 " + art.path + "/sounds/coins.ogg synth 1 sine 440").c_str()) == 0);
    UIMusicManager2::instance->coinsArrive = sounds.find("coins");
    const auto ring = [] {
        bool heard = false;
        // Several sources may hang below the node. One that plays is enough, and a silent one
        // after it doesn't undo the result.
        UIMusicManager2::instance->node().eachBelow<AudioSource>([&](AudioSource& source) { heard = heard || source.isPlaying(); });
        return heard;
    };
    // Fixes what the pack holds. The purse starts without coins, so the 1500 counted below are the
    // pack's.
    table("petEggRewardPackConfig", "EggRewardPack", {"<id>1</id><itemId>31</itemId><content>3_1_0,2_1500_0</content>"});
    purse(0, 1000);
    OpenEggUI::Show({OpenEggFrom::Exchange_Pet, 31, priceOf(31).buyInFragmentId, 20});
    press("mAdvance");
    // The coins are owned at once but must be silent, and ring when two seconds of the show have
    // passed.
    REQUIRE(owned(ItemID::Coin) == 1500);
    CHECK(!ring());
    seconds(2);
    CHECK(ring());
}

TEST_CASE_FIXTURE(PetScreens, "each further egg brings the hero's next weapon, and the last one's owner sees what else he won") {
    const HeroId hero(ItemID::Role1);
    give(hero.value, 1);
    give(ItemID::Egg, 0);
    purse(0, 1000);
    OpenEggUI::Show({OpenEggFrom::Weapon_Page, hero.value, 0});
    press("mAdvance");
    // One egg for each round, the first by mAdvance and the next by ReTry. After the second egg
    // places 0 and 1 are owned and place 2 is not. The fourth finds all three owned, so
    // advancePanel has to stay away and leave room for the other rewards.
    for (int weapons = 1; weapons <= 4; ++weapons) {
        CAPTURE(weapons);
        seconds(12);
        for (int place = 0; place < 3; ++place)
            CHECK(owned(RoleConfig::getRoleWeaponIdByIndex(hero, place).value) == int(place < weapons));
        CHECK(panels.GetTopPanel()->below("advancePanel")->active() == (weapons <= 3));
        EggRewardUI::instance->ReTry();
    }
}

TEST_CASE_FIXTURE(PetScreens, "the reward screen charges the diamonds that it shows, also while the egg is at a discount") {
    serverSays(R"("ShowCheapPos": 11)");
    give(ItemID::Egg, 0);
    purse(10000, 1000);
    OpenEggUI::Show({OpenEggFrom::Exchange_Pet, 31, priceOf(31).buyInFragmentId, 20});
    seconds(4);
    press("mNormal");
    seconds(3);
    // Counted after the normal egg is done, so that the pack alone can lower it.
    const int diamonds = owned(ItemID::Diamond);
    press("btnAdvanced");
    seconds(1);
    // Fewer diamonds and a warrior pack that is still for sale show an ordinary purchase: the
    // discounted one costs no diamonds and uses the pack up.
    CHECK(owned(ItemID::Diamond) < diamonds);
    CHECK(UIBigGiftsManager::CanBuyWarriorGift());
}
