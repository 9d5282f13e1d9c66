/*
 * Plays sixty days with a simulated player who never pays, and checks how soon pets join and how
 * often something grows. After a run his spend() divides the new coins between pet, training and
 * heroes, and buys through the same controllers and tables as the game. The savings for pet and
 * training are only numbers kept here, while the coins themselves lie in the one wallet, so both
 * have to be brought into line at each purchase.
 */
#include "game/core/PayLogInfo.h"
#include "game/core/PayManager.h"
#include "game/core/Purchase.h"
#include "game/growth/rules/GrowLineDataManager.h"
#include "game/level_map/rules/LevelRules.h"
#include "game/pets/rules/PetRules.h"
#include "game/pets/rules/PetUpgradeController.h"
#include "tests/game/heroes/HeroFixture.h"
#include "tests/game/level_map/SimulatedPlayer.h"
#include <cstdio>
#include <cstdlib>

namespace {
// Spends a quarter of what he earns on his pet's steps and a quarter on training; the heroes get the rest. His
// diamonds, and the free egg of each day, are for new pets. He never pays.
class Friend : public SimulatedPlayer {
public:
    using SimulatedPlayer::SimulatedPlayer;
    int runs = 0, raised = 0;  // runs, and those after which a pet or a value grew by a step
    // The price of the next pet names its fragment, which withFragment puts in place of the open
    // one in the prize. Once there is no further pet there is no price, and no egg is opened.
    void openFreeEgg() {
        if (const Row<PayConfigItem> price = PetUpgradeController::priceOf(PetDeal::Unlock, next())) {
            const ItemStack drawn = PetRewardManager::SharedPetRewardManager().GetEggReward(OpenEggFrom::Exchange_Pet);
            const ItemStack won = PetRewardManager::withFragment(drawn, {.from = OpenEggFrom::Exchange_Pet, .fragmentId = price->buyInFragmentId});
            ItemManager::instance->AddItem(won.itemId, won.count);
        }
    }
    // Relies on pets being unlocked in order from 31: with 31 and 32 unlocked the next is 33,
    // which makes two.
    int pets() const { return next().value - 31; }

private:
    static PetId next() {
        int pet = 31;
        while (PetManager::IsPetUnlock(PetId(pet)))
            ++pet;
        return PetId(pet);
    }
    void spend() override {
        // Coming from 5000 to 9000 coins, he has earned 4000: 1000 go to the pet, 1000 to
        // training, and 2000 are left for the heroes.
        const int coins = ItemManager::instance->count(ItemID::Coin), earned = max(coins - before, 0);
        forPet += earned / 4;
        forTraining += earned / 4;
        if (const Row<PayConfigItem> price = PetUpgradeController::priceOf(PetDeal::Unlock, next());
            price && ItemManager::instance->count(ItemID::Diamond) >= price->priceInDiamond)
            PetUpgradeController::deal(PetDeal::Unlock, next(), {});
        // Both are called before they are combined, as a grown pet would otherwise skip the
        // training of that run.
        const bool grew = raisePet(), trained = train();
        ++runs;
        raised += grew || trained;
        const int kept = forPet + forTraining;  // the heroes' share
        // The savings leave the wallet while the heroes shop, since the base class spends from the
        // same coins, and come back afterwards. If the wallet can't cover them, the heroes get
        // nothing this time.
        if (ItemManager::instance->UseItem(ItemID::Coin, kept)) {
            SimulatedPlayer::spend();
            ItemManager::instance->AddItem(ItemID::Coin, kept);
        }
        // Taken after all spending, so that the next run counts only new coins as earned.
        before = ItemManager::instance->count(ItemID::Coin);
    }
    // Only the first pet that isn't fully grown is considered. If its step is too dear he saves
    // on, and later pets wait.
    bool raisePet() {
        for (int pet = 31; PetManager::IsPetUnlock(PetId(pet)); ++pet) {
            const Row<PayConfigItem> price = PetUpgradeController::priceOf(PetDeal::Upgrade, PetId(pet));
            if (!price)
                continue;  // fully grown
            const int coins = price->priceInCoin;
            if (coins > forPet || !PetUpgradeController::deal(PetDeal::Upgrade, PetId(pet), {}))
                return false;
            forPet -= coins;
            return true;
        }
        return false;
    }
    bool train() {
        GrowLineDataManager& line = GrowLineDataManager::current();
        for (int i = 0; i < 5; ++i) {
            // Starts at another value each run, so that training goes round: run 7 tries 2, 3, 4,
            // 0, 1.
            const GrowType type = GrowType((i + runs) % 5);
            const int level = line.GetGrowLevel(type), coins = line.GetGrowData_DetailConfig(type, level)->coinCostNum;
            // UseItem has to come last, because it takes the coins as soon as the other conditions
            // let it be reached.
            if (level >= GrowLineDataManager::TRAIN_ITEM_SIZE || line.IsLockedGrowValue(type, level) || coins > forTraining
                || !ItemManager::instance->UseItem(ItemID::Coin, coins))
                continue;
            forTraining -= coins;
            line.UpgradeGrowValue(type, level, 1);
            return true;
        }
        return false;
    }
    int before = 5000, forPet = 0, forTraining = 0;
};

struct Weeks : HeroFixture {
    LevelRules levels;
    PetRules pets;
    GrowLineDataManager line;
    Weeks() {
        settings.set("payments=refuse");
        ModelLevel_ReadDatas::Initialize();
    }
};
}  // namespace

// CAREER=1 shows the days on which a pet joins.
TEST_CASE("who plays on has a pet within days, and something grows after nearly every run") {
    Weeks weeks;
    Friend player({2, 5, 0.65f, 0.45f});
    int firstPet = 0, grownUp = 0;
    for (int day = 1, pets = 0; day <= 60; ++day) {
        player.openFreeEgg();
        player.playOneDay(weeks.clock);
        if (player.pets() > pets && std::getenv("CAREER"))
            std::printf("day %2d  %d pets, the first at level %2d  train level %2d  score +%2.0f %%  something grew after %2d%% of %3d runs\n", day,
                        player.pets(), weeks.level(31), weeks.line.GetTrainLevel(), 100 * weeks.line.GetScoreAddRate(),
                        100 * player.raised / player.runs, player.runs);
        pets = player.pets();
        if (!firstPet && pets > 0)
            firstPet = day;
        if (!grownUp && weeks.level(31) == 11)
            grownUp = day;
    }
    if (std::getenv("CAREER"))
        std::printf("grown up on day %d; after 60 days %d pets, score +%2.0f %%, %d%%\n", grownUp, player.pets(), 100 * weeks.line.GetScoreAddRate(),
                    100 * player.raised / player.runs);
    // Without a pet firstPet stays 0 and would pass here; the check for three pets below rules
    // that out.
    CHECK(firstPet <= 4);
    CHECK(grownUp >= 7);
    CHECK(grownUp <= 42);
    CHECK(player.pets() >= 3);
    CHECK(player.pets() < 8);
    // Whole numbers avoid rounding: of 200 runs, 160 with growth aren't enough, 161 are.
    CHECK(10 * player.raised > 8 * player.runs);
}
