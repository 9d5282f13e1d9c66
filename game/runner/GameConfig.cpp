#include "game/runner/GameConfig.h"
#include "engine/base/Random.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Stage.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/basics/RunLevel.h"
#include "game/core/GameDataManager.h"
#include "game/runner/GameControl.h"
#include "game/runner/Hero.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/company/FollowMan.h"
#include "game/runner/company/SchoolBus.h"
#include "game/runner/fight/EnemyLoot.h"
#include "game/runner/fight/RoadEnemy.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/Coins.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/items/ThrownPickup.h"
#include "game/runner/skills/SkillManager.h"

// How far ahead of the hero the effect of a blow has its full size, and its smallest share: nearer ones would cover the fight.
static constexpr float WHOLE_HIT_EFFECT = 170, LEAST_HIT_EFFECT = 0.6f;
static constexpr float FADES_OVER = 12;  // units behind the hero

bool GameConfig::IsGamePause() {
    const Ref<Hero> hero = Hero::self;
    return !hero || hero->CheckGamePause() || hero->superSkillStatus == 1 || hero->skillManager->waitPlaySkill;
}

Ref<Node> GameConfig::GetPlayerTransform() {
    const Ref<Hero> hero = Hero::self;
    if (!hero)
        return {};
    if (hero->schoolBus && RunLevel::self && RunLevel::self->hasBus())
        return &hero->schoolBus->node();
    if (hero->followMan && hero->followMan->node().active())
        return hero->followMan->GetPlayerTransform();
    return &hero->node();
}

float GameConfig::GetEnemyDistance(Ref<Node> player, Ref<Node> enemy) {
    const Node& from = player ? *player : Hero::self->node();
    return GetEnemyDistance(from.worldPosition(), enemy->worldPosition());
}
bool GameConfig::IsMissPlayer(Point place) { return place.z - Hero::self->node().worldPosition().z < -Scale::MISSED_BEHIND; }
float GameConfig::opacityAt(Point place) {
    const Node& hero = Hero::self->node();
    return clamp(1 - dot(hero.ahead(), hero.worldPosition() - place) / FADES_OVER, 0.0f, 1.0f);
}

// The flight of an awakened hero carries him past enemies whom he can't strike. If they counted, he would have fewer stars than
// heroes with another wing.
void GameConfig::countMissedEnemy() {
    if (Hero::self->flownPast == 0)
        Hero::self->attribute->AddLostEnemy(1);
}

bool GameConfig::CheckObstructFly(const Node& collider) {
    const std::string& tag = collider.tag;
    if (tag != Constants::TAG_PLAYERCOLLIDER)
        return tag == Constants::TAG_SUPERSKILL || tag == Constants::TAG_SKILL || tag == Constants::TAG_BULLET
               || tag == Constants::TAG_SKILL_PET_ATTACK;
    const Hero& hero = *Hero::self;
    return (ItemsFactory::factory && ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED)) || hero.skillManager->IsPlayingSkill()
           || hero.wingControl->CheckWingType(WING_RUSH);
}

bool GameConfig::IsYarrowVersion() { return GameDataManager::getCurrentChannel() == GameChannel::HOLLIN; }
int GameConfig::GetAttackPower(int enemyLevel) { return enemyLevel < 6 ? 1 : 2; }
// `e` is the enemy's level and `h` the hero's: enemies grow along with him.
int GameConfig::GetMaxHitpoint(int e) {
    const int h = gameInterface->GetHeroLevel(Hero::self ? Hero::self->CharacterIndex : 0);
    return h * (e - 1) * (25 * h + 25) + (81 - e) * e + 20;
}
std::vector<int> GameConfig::GetRandomArray(int length) { return Random::current().permutation(length); }

int GameConfig::GetHitDamage() {
    const WingControl& wing = *Hero::self->wingControl;
    const int damage =
        gameInterface->GetRoleCurrentAttack(-1) + Random::current().range(0, 10) + (wing.CheckWingType(WING_ATTACK) ? int(wing.GetWingValue()) : 0);
    const bool twice = ItemsFactory::factory && ItemsFactory::factory->CheckAItemUsed(ITEM_DOUBLEATTACK);
    return twice ? int(float(damage) * Constants::NUM_ATTACK_MULTIPLE) : damage;
}

// --- Enemies ---

static void countKill(const RoadEnemy& enemy) {
    constexpr const char* KINDS[] = {Constants::CROW, Constants::BOMB_CARRIER, Constants::PLANE, Constants::STONE_MAN, Constants::FLYER};
    for (int kind = 1; kind <= 5; ++kind)
        if (enemy.node().tag == KINDS[kind - 1])
            return Hero::self->attribute->AddEnemyCount(kind, 1);
}

bool GameConfig::KillOneEnemy(RoadEnemy& enemy) {
    if (enemy.CheckEnemyDead() || !enemy.OnDead())
        return false;
    if (enemy.blood)
        gameInterface->SetBloodValue(*enemy.blood, 0);
    return true;
}
void GameConfig::KillAndCount(RoadEnemy& enemy) {
    if (KillOneEnemy(enemy))
        countKill(enemy);
}
void GameConfig::AddKillEnemyCount(RoadEnemy& enemy) {
    if (!enemy.CheckEnemyDead())
        countKill(enemy);
}

void GameConfig::DeleteAllEnemys(bool containInvisible) {
    if (!GameControl::self)
        return;
    for (Node& node : GameControl::self->enemys->children()) {
        const Ref<RoadEnemy> enemy = node.component<RoadEnemy>();
        if (!enemy)
            continue;
        if (enemy->isInAction() ? !KillOneEnemy(*enemy) && !enemy->CheckEnemyDead() : containInvisible)
            enemy->Recycle();
    }
}

void GameConfig::ShowComboAttackUI() {
    Hero& hero = *Hero::self;
    PlayerAttribute& counts = *hero.attribute;
    const double now = Stage::current().interfaceTime;
    const bool goesOn = counts.ComboCount > 0 && now - hero.preStartTime <= gameInterface->GetComboShowTime();
    counts.ComboCount = goesOn ? counts.ComboCount + 1 : 1;
    hero.preStartTime = now;
    counts.MaxComboCount = max(counts.MaxComboCount, counts.ComboCount);
    if (counts.ComboCount > 1)
        gameInterface->SetComboValue(counts.ComboCount);
}

void GameConfig::CreateEnemyCoins(RoadEnemy& enemy) { EnemyLoot::drop(enemy); }
void GameConfig::CreateEnemyProp(RoadEnemy& enemy) { EnemyLoot::dropTool(enemy); }
void GameConfig::SetNormalAttackVisible(RoadEnemy& enemy, bool visible) { enemy.normalAttack->setActive(visible); }

std::string GameConfig::FindScriptPath(const Node& node) {
    std::string path;
    for (const Node* each = &node; each->parent(); each = each->parent().get())
        path = "/" + each->name + path;
    return "Find script at: " + path;
}

void GameConfig::throwOut(std::string_view name, Point place) {
    const Ref<Node> thing = GameControl::lay(name, place);
    if (!thing)
        return;
    thing->setActive(true);
    if (const Ref<ThrownPickup> pickup = thing->componentBelow<ThrownPickup>())
        pickup->ShowCoinEffect(place, true);
}
void GameConfig::CreateOneCoin(Point place) {
    if (Coins::self)
        Coins::self->throwOut(place);
    CreateBloodEffect(place);
}
void GameConfig::CreateOneTreeTool(ETreeToolType type, Point place) {
    constexpr const char* TOOLS[] = {"TreeTool01", "TreeTool02", "TreeTool03"};
    throwOut(TOOLS[int(type) - 1], place);
}
void GameConfig::CreateBloodEffect(Point place) {
    const Ref<Node> effect = GameControl::lay("blood_guai", place, Turn::degrees({315, 0, 0}));
    if (!effect)
        return;
    effect->setLocalScale(clamp(float(place.z - Hero::self->node().worldPosition().z) / WHOLE_HIT_EFFECT, LEAST_HIT_EFFECT, 1.0f));
    effect->setActive(true);
}

void GameConfig::CreateEffect(std::string_view name, Point place) {
    if (const Ref<Node> effect = name.empty() ? nullptr : GameControl::lay(name, place))
        effect->setActive(true);
}

void GameConfig::PlayParticle(Ref<Node> effect) {
    if (effect)
        effect->eachBelow<Particles>([](Particles& particles) { particles.restart(); });
}
void GameConfig::StopParticle(Ref<Node> effect) {
    if (effect)
        effect->eachBelow<Particles>([](Particles& particles) {
            particles.stop();
            particles.clear();
        });
}
float GameConfig::particleTime(const Node& effect) {
    float longest = 0;
    effect.eachBelow<Particles>([&longest](const Particles& particles) { longest = max(longest, particles.duration); });
    return longest;
}
bool GameConfig::IsParticlePlaying(const Node& effect) {
    bool any = false;
    effect.eachBelow<Particles>([&any](const Particles& particles) { any = any || particles.isPlaying(); });
    return any;
}
