/*
 * Plays the game day by day with a simulated player who spends only what he earns, and measures
 * how soon all heroes have joined. After a run the collector shares new coins among three purses
 * and tries to call a hero, raise the one who runs, and improve a weapon. The purchases go through
 * the game's own payment code, while the purses only keep account of whose coins they are. The
 * case at the end repeats this for two habits of play and checks the days and the share of runs
 * that raised something.
 */
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/core/Purchase.h"
#include "game/level_map/rules/LevelRules.h"
#include "game/weapons/rules/WeaponUpgradeController.h"
#include "tests/game/heroes/HeroFixture.h"
#include "tests/game/level_map/SimulatedPlayer.h"
#include <cstdio>
#include <cstdlib>

namespace {
// Spends what he earns in equal parts on new heroes, on levels of the one who runs, and on weapons, the
// cheapest step first. He never pays. Training, pets and enchantments would come on top.
class Collector : public SimulatedPlayer {
public:
    using SimulatedPlayer::SimulatedPlayer;
    int runs = 0, raised = 0;  // runs, and those after which he raised something or a hero joined
private:
    enum Purse { Heroes, Levels, Weapons };
    void spend() override {
        // What the purses don't hold yet is new. With 1000 coins and purses of 200, 300 and 100,
        // 400 are new and each purse gets 133. The coin left by rounding is counted again next
        // time.
        const int earned = max(ItemManager::instance->count(ItemID::Coin) - purses[Heroes] - purses[Levels] - purses[Weapons], 0);
        for (int& purse : purses)
            purse += earned / 3;
        // Each is called in its own declaration, so all three are tried even if the first
        // succeeds. The run still counts once.
        const bool joined = callHero(), grown = raiseLevel(), sharpened = raiseWeapon();
        ++runs;
        raised += joined || grown || sharpened;
        if (joined || grown)
            losses = 0;  // so the lost level is worth another try
    }
    static Row<PayConfigItem> priceOf(int row) { return PayManager::getConfig(row); }
    // The coins leave the player's account in buy(), and the purse follows only if the sale took
    // place. That keeps the purses from promising more than he has.
    bool pay(Purse purse, int row) {
        static constexpr PurchasePolicy ONLY_EARNED{.money = false, .free = false};
        const Row<PayConfigItem> price = priceOf(row);
        if (price->priceInCoin > purses[purse] || !sold(buy(price, ONLY_EARNED, {}, [](Sale) {})))
            return false;
        purses[purse] -= price->priceInCoin;
        return true;
    }
    bool callHero() {
        for (int i = 0; i < RoleConfig::RoleCount(); ++i) {
            const HeroId next = idOf(HeroIndex(i));
            // A hero he can't afford is passed over, so a cheaper one further on can still join.
            // At most one joins after a run.
            if (ItemManager::instance->count(next.value) > 0 || !pay(Heroes, RoleConfig::getRoleLevelInfo(next, 1)->payConfigId))
                continue;
            ItemManager::instance->AddItem(next.value, 1);
            ItemManager::instance->UpgradeItemTo(next.value, RoleConfig::getRoleShownConfig(next).minLevel);
            // The newcomer runs from now on only if he already attacks harder at his starting
            // level than the present hero at his own.
            if (RoleConfig::getRoleLevelInfo(next)->attack > RoleConfig::getRoleLevelInfo(hero)->attack)
                hero = next;
            return true;
        }
        return false;
    }
    bool raiseLevel() {
        // Empty beyond the last level, so a hero at the top costs nothing more and his purse goes
        // on filling.
        const Row<RoleLevelProperty> next = RoleConfig::getRoleLevelInfo(hero, ItemManager::instance->level(hero.value) + 1);
        if (!next || !pay(Levels, next->payConfigId))
            return false;
        ItemManager::instance->UpgradeItem(hero.value, 1);
        return true;
    }
    // What a weapon needs next, and what it costs.
    struct Step {
        WeaponDeal deal = {};
        int coins = 0;
    };
    // Three cases: an owned weapon below its highest level grows, one at the top evolves into the
    // next, and one not owned is unlocked. The last two pay the call price of the weapon that is
    // gained.
    static Step stepOf(WeaponId weapon) {
        const Row<WeaponProperty> row = WeaponConfig::getWeaponVO(weapon);
        if (row->Have() && !row->isMaxLevel())
            return {{}, priceOf(WeaponConfig::getWeaponLevelInfo(weapon)->payConfigId)->priceInCoin};
        const Row<WeaponProperty> next = row->Have() ? WeaponConfig::getWeaponVO(WeaponId(row->nextLevelWeaponId)) : row;
        // Without a next weapon the price is 0, which raiseWeapon() takes as nothing left to do.
        return {{.evolution = row->Have(), .unlock = !row->Have()}, next ? priceOf(next->callPayConfigId)->priceInCoin : 0};
    }
    bool raiseWeapon() {
        WeaponId chosen;
        // One coin more than the purse holds, so the strict comparison below accepts a step that
        // costs exactly all of it. With 500 in the purse, 500 passes and 501 doesn't.
        Step step{.coins = purses[Weapons] + 1};
        for (int i = 0; i < RoleConfig::RoleCount(); ++i) {
            const WeaponId weapon = RoleConfig::getRoleWeaponId(idOf(HeroIndex(i)));
            const Step next = stepOf(weapon);
            // Weapons of heroes who haven't joined are left alone, however cheap they are.
            if (ItemManager::instance->count(100 + i) > 0 && next.coins > 0 && next.coins < step.coins) {
                chosen = weapon;
                step = next;
            }
        }
        // dealPay() takes the coins itself, so only the purse remains to be lowered, and only
        // after a success.
        if (!chosen || !WeaponUpgradeController::dealPay(0, false, step.deal, chosen))
            return false;
        purses[Weapons] -= step.coins;
        return true;
    }
    int purses[3] = {};
};

// A fresh saved game for each habit, with real payments refused so that nothing but earned coins
// can buy.
struct Weeks : HeroFixture {
    LevelRules levels;
    Weeks() {
        settings.set("payments=refuse");
        ModelLevel_ReadDatas::Initialize();
    }
    int heroes() {
        int count = 0;
        for (int i = 0; i < RoleConfig::RoleCount(); ++i)
            count += owned(100 + i) > 0;
        return count;
    }
};
}  // namespace

// CAREER=1 shows the days on which a hero joins.
TEST_CASE("who plays on raises something after nearly every run, and a new hero joins about every week") {
    struct Case {
        const char* who;
        SimulatedPlayer::Habits habits;
        int soonest, latest;
    };  // day on which the last of them joins
    // The last two numbers are the days between which the sixth hero has to join. Five have to be
    // won, so 21 to 42 days mean roughly four to eight days for each.
    const Case cases[] = {{"ten minutes a day", {2, 5, 0.65f, 0.45f}, 25, 70}, {"twenty minutes a day", {3, 6, 0.55f, 0.40f}, 21, 42}};
    for (const Case& c : cases) {
        CAPTURE(std::string(c.who));
        Weeks weeks;
        // Created after weeks, because the player works on the item manager and level data that
        // weeks sets up.
        Collector player(c.habits);
        int day = 0, heroes = 1;
        // Stops at the latest day even if heroes are missing, and the check after the loop then
        // fails instead of the loop running on.
        while (heroes < RoleConfig::RoleCount() && day < c.latest) {
            ++day;
            player.playOneDay(weeks.clock);
            if (weeks.heroes() > heroes && std::getenv("CAREER"))
                std::printf("%s: day %2d  level %2d  %d heroes  something raised after %2d%% of %3d runs\n", c.who, day,
                            ModelLevel_ReadDatas::Alldata->lastLevelIndex(), weeks.heroes(), 100 * player.raised / player.runs, player.runs);
            heroes = weeks.heroes();
        }
        CHECK(heroes == RoleConfig::RoleCount());
        CHECK(day >= c.soonest);
        // More than eight runs in ten, without the rounding of a division: 81 of 100 pass, 80
        // don't.
        CHECK(10 * player.raised > 8 * player.runs);
    }
}
