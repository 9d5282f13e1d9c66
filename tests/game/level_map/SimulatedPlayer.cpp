#include "tests/game/level_map/SimulatedPlayer.h"
#include "game/basics/Scale.h"
#include "game/core/G_DataType.h"
#include "game/core/PayConfigManager.h"
#include "game/core/PendingRewards.h"
#include "game/core/Purchase.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/run_screens/rules/BufferManager.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponUpgradeController.h"
#include <cmath>

static constexpr int PRACTISED = 150;   // runs after which he has got used to the game
static constexpr float LAPSES = 0.01f;  // of all obstacles, whatever the pace
// What a road holds
static constexpr float ROWS_APART_EARLY = 250, ROWS_APART = 167, COINS_IN_A_ROW = 6, FULL_ROWS = 0.5f;  // share of rows that leave no lane free
static constexpr float SECONDS_A_BLOW = 0.2f, STAGGERS = 0.45f, MISSED_ENEMY_STRIKES = 0.5f;
static constexpr float STRIKES_A_BOMB = 0.03f;             // by mistake, for each enemy where bombs fall
static constexpr int FIRST_DEADLY = 16;                    // from this level on some traps kill at once:
static constexpr float DEADLY = 0.1f;                      // about so many of all obstacles
static constexpr int ATTACKERS = 36;                       // where he defends himself
static constexpr int CHASED_FOR = 360, BOSS_ATTACKS = 25;  // metres; in a fight
// What the sign-in, the money tree and a day's first two battles bring, as tests/play/check_life.py finds it
static constexpr int DAILY_COINS = 7000, DAILY_DIAMONDS = 40;
static float enemiesOnAPiece(int level) { return 7 + float(level) / 11; }

SimulatedPlayer::SimulatedPlayer(const Habits& habits) : habits(habits) {
    ItemManager& items = ItemManager::current();  // what a new player finds
    items.AddItem(hero.value, 1);
    items.AddItem(ItemID::Physical, 100);
    items.AddItem(ItemID::Coin, 5000);
    items.AddItem(ItemID::Diamond, 20);
    energy.restore();
}

void SimulatedPlayer::playOneDay(Clock& clock) {
    losses = 0;  // a new day, new luck
    ItemManager::instance->AddItem(ItemID::Coin, DAILY_COINS);
    ItemManager::instance->AddItem(ItemID::Diamond, DAILY_DIAMONDS);
    for (int sitting = 0; sitting < habits.sittings; ++sitting) {
        clock.pass(24 * 3600.0 / habits.sittings);
        energy.changed();
        energy.step();
        for (int left = habits.tries; left > 0; --left) {
            if (!tryLevel(*nextLevel()))
                break;
            spend();
        }
    }
}

// The furthest level; or, when stars are missing for it, the one with the fewest. Whoever lost twice earns coins elsewhere
// until he has got stronger. He pays for the way on only out of plenty.
const LittleLevelData* SimulatedPlayer::nextLevel() {
    if (losses >= 2 && wellPaid)
        return wellPaid;
    const DatasClass& all = *ModelLevel_ReadDatas::Alldata;
    const LittleLevelData* next = &*all.GetLittleLevelData(LevelId(all.lastLevelIndex()));
    if (LevelStart::refresh(*next) == LockState::Lock && ItemManager::instance->count(ItemID::Diamond) >= 5 * LevelStart::UNLOCK_PRICE)
        LevelStart::unlock(*next);
    if (next->LevelStatue() == LockState::Lock)
        for (const LittleLevelData* level : all.littleDatas())
            if (level->LevelStatue() == LockState::Complete && (next->LevelStatue() == LockState::Lock || level->Star() <= next->Star()))
                next = level;
    return next;
}

bool SimulatedPlayer::tryLevel(const LittleLevelData& level) {
    if (!LevelStart::begin(level))
        return false;  // no energy left
    const Run result = run(*runs.row(level.id));
    GameDataManager::setVal(G_DataType::Game_Result, int(result.won));
    GameDataManager::setVal(G_DataType::Tmp_Data1, result.measure);
    ItemManager::instance->AddItem(ItemID::Coin, BufferManager::CalcCoin(result.coins));
    const LevelResult end = LevelResult::finish(level);
    PendingRewards::collect(end.pending);
    LevelResult::takeGift(level);

    ++tries;
    wins += end.won;
    minutes += result.seconds / 60;
    if (!end.won)
        ++losses;
    else if (losses < 2)
        losses = 0;
    if (end.won && result.coins >= mostCoins) {
        mostCoins = result.coins;
        wellPaid = &level;
    }
    return true;
}

// --- The run ---

float SimulatedPlayer::decision() const { return mix(habits.slowest, habits.quickest, min(float(tries) / PRACTISED, 1.0f)); }
int SimulatedPlayer::lives() const { return RoleConfig::getRoleLevelInfo(hero)->lifeLevel; }
float SimulatedPlayer::attack() const {
    const WeaponId weapon = RoleConfig::getRoleWeaponId(hero);
    const float armed = WeaponConfig::IsRoleHasWeapon(weapon) ? WeaponConfig::getWeaponLevelInfo(weapon)->attackAdd : 0;
    return RoleConfig::getRoleLevelInfo(hero)->attack + armed + 4.5f;  // and 0 to 9 by chance
}

SimulatedPlayer::Run SimulatedPlayer::run(const GameLevelData& level) {
    if (level.type == int(Type_Defend) || level.type == int(Type_StoneDefend) || level.type == int(Type_WaveDefend))
        return defend(level);
    if (level.type == int(Type_Chast))
        return chase(level);
    if (level.type == int(Type_Boss) || level.type >= int(Type_RunAfter) || level.addObject.find("Boss,") != std::string::npos)
        return boss(level);
    return level.type >= int(Type_KillEnemy) && level.type <= int(Type_KillFly) ? fight(level) : dodge(level);
}

// Rows of obstacles until the goal is reached or the last life lost. Who has less time than he needs for a decision is
// hit in half of the rows; a third of a second more, and it hardly happens. So simulated fingers did on a grey road.
SimulatedPlayer::Run SimulatedPlayer::dodge(const GameLevelData& level) {
    const float apart = level.id < 10 ? ROWS_APART_EARLY : ROWS_APART, spare = apart / level.moveSpeed - decision();
    const float hit = FULL_ROWS * min(0.5f * std::exp((0.18f - spare) / 0.07f), 0.5f) + LAPSES;
    Run run;
    int left = lives(), missed = 0;
    for (float way = 0, scrolls = 0; left > 0 && !run.won; way += apart) {
        if (Random::current().chance(hit))
            left -= level.id >= FIRST_DEADLY && Random::current().chance(DEADLY) ? left : 1;
        run.coins += int(COINS_IN_A_ROW * Random::current().range(0.2f, 1.0f));
        run.seconds += apart / level.moveSpeed;
        if (std::fmod(way, 4 * Scale::PIECE) < apart && way > 0)  // a scroll lies on every fourth piece
            Random::current().chance(0.85f) ? ++scrolls : ++missed;
        const float done = level.type == int(Type_Coin) ? float(run.coins) : level.type == int(Type_Distance) ? way * Scale::DISTANCE_SHOWN : scrolls;
        run.won = done >= float(level.target);
    }
    run.measure = level.type == int(Type_Collection) ? missed : level.target;
    return run;
}

// One enemy after the other. Who needs more blows than there is time for misses some, and each of those may hurt.
SimulatedPlayer::Run SimulatedPlayer::fight(const GameLevelData& level) {
    std::vector<const EnemyAttributeData*> kinds;
    for (const EnemyAttributeData& enemy : enemies.rows())
        if (enemy.levelId == level.id)
            kinds.push_back(&enemy);
    Run run;
    int killed = 0, left = lives();
    while (left > 0 && killed < level.target) {
        const EnemyAttributeData& enemy = *kinds[std::size_t(Random::current().range(0, int(kinds.size())))];
        // The finger has so long for each, and each is so long within reach; while it staggers, no blow counts.
        const float time = Scale::PIECE / enemiesOnAPiece(level.id) / level.moveSpeed, blows = std::ceil(floatOf(enemy.hp) / attack());
        const float inReach = float(level.attackDistance) / (level.moveSpeed + enemy.runSpeed);
        const float done = min(time / (decision() / 2 + SECONDS_A_BLOW * blows), inReach / (decision() / 2 + STAGGERS * (blows - 1)));
        run.seconds += time;
        left -= level.addObject.find("Bomb,") != std::string::npos && Random::current().chance(STRIKES_A_BOMB);
        if (Random::current().chance(min(done, 0.97f))) {
            killed += level.type == int(Type_KillEnemy) || level.type == int(Type_KillEnemy) + enemy.id + 1;
            run.coins += Random::current().range(1, 4);
        } else {
            ++run.measure;
            left -= Random::current().chance(MISSED_ENEMY_STRIKES) ? enemy.attack : 0;
        }
    }
    run.won = killed >= level.target;
    return run;
}

// Standing is much like a fight in which every enemy counts, and so many come; the stars go by those he beats.
SimulatedPlayer::Run SimulatedPlayer::defend(GameLevelData level) {
    level.type = int(Type_KillEnemy);
    level.target = ATTACKERS;
    level.moveSpeed = Scale::PIECE / enemiesOnAPiece(level.id);  // one attacker a second
    Run run = fight(level);
    run.measure = ATTACKERS - run.measure;
    return run;
}

// A chase is a run of a fixed length; the stars go by its coins.
SimulatedPlayer::Run SimulatedPlayer::chase(GameLevelData level) {
    level.type = int(Type_Distance);
    level.target = CHASED_FOR;
    Run run = dodge(level);
    run.measure = run.coins;
    return run;
}

// So many attacks, each of which a quick finger parries. A miss costs a life, a share of the bus, or time.
SimulatedPlayer::Run SimulatedPlayer::boss(const GameLevelData& level) {
    int missed = 0;
    for (int i = 0; i < BOSS_ATTACKS * (level.type == int(Type_KillStone) ? level.target : 1); ++i)
        missed += Random::current().chance(decision() / 5);
    Run run;
    run.won = missed < lives();
    run.seconds = 50;
    run.coins = 50;
    run.measure = level.type == int(Type_KillStone) ? missed : level.type == int(Type_RunAfter) ? 22 + 3 * missed : 100 - 10 * missed;
    return run;
}

// Coins go into the hero first, then into his weapon.

void SimulatedPlayer::spend() {
    static constexpr PurchasePolicy ONLY_EARNED{.money = false};
    ItemManager& items = ItemManager::current();
    if (const Row<RoleLevelProperty> next = RoleConfig::getRoleLevelInfo(hero, items.level(hero.value) + 1)) {
        const Row<PayConfigItem> price = PayConfigManager::getPayConfig(next->payConfigId);
        if (price && items.count(ItemID::Coin) >= price->priceInCoin)
            buy(price, ONLY_EARNED, {PayReason::Upgrade_Role, hero.value, next->level, 1, PayPos::选人界面}, [&](Sale) {
                items.UpgradeItem(hero.value, 1);
                losses = 0;  // so the lost level is worth another try
            });
    }
    WeaponId weapon = RoleConfig::getRoleWeaponId(hero);
    const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(weapon);
    const Row<PayConfigItem> click = level ? PayConfigManager::getPayConfig(level->payConfigId) : nullptr;
    if (click && WeaponConfig::IsRoleHasWeapon(weapon) && !WeaponConfig::isWeaponMaxLevel(weapon)
        && items.count(ItemID::Coin) > 10 * click->priceInCoin)
        WeaponUpgradeController::dealPay(0, false, {}, weapon);
}
