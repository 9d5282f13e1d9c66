#include "game/boot/drive/AutoPlay.h"
#include "engine/app/Scenes.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/world/Volume.h"
#include "game/basics/Scale.h"
#include "game/boot/drive/LanePlan.h"
#include "game/run/lessons/TutorialManager.h"
#include "game/run_screens/qte/BossBattleManager.h"
#include "game/run_screens/qte/BossHit.h"
#include "game/runner/ObstructTutorial.h"
#include "game/runner/Player.h"
#include "game/runner/fight/RunBoss.h"
#include "game/runner/fight/Swiped.h"
#include "game/runner/items/Coins.h"
#include "game/track/pickups/MysteryBoxTrigger.h"
#include <cmath>

static constexpr double NOTICES_A_SLIP = 0.5;  // seconds
static constexpr float MOVE_AHEAD = 0.22f;     // seconds before a bar
static constexpr float SOONER = 0.85f;         // some things come to meet him
static constexpr float BEHIND = 4;             // so far beyond a thing his body is clear of it
static constexpr double STAYS_READY = 1.0;     // seconds after a stroke: who staggers will be back
static constexpr float MISSED_BY = 25;         // so near to an enemy a stroke ends that was meant for it
static constexpr float FIND = 20;              // what a scroll or rune is worth, in coins

void AutoPlay::start(const Skill& skill) {
    Node& kept = Scenes::current().kept();
    Ref<AutoPlay> player = kept.component<AutoPlay>();
    if (!player)
        player = kept.add<AutoPlay>();
    player->skill = skill;
    player->watch = {};
}

void AutoPlay::stop() {
    if (const Ref<AutoPlay> player = Scenes::current().kept().component<AutoPlay>())
        player->destroy();
}

namespace {
// What he sees ahead, in seconds at his present speed.
struct Outlook {
    const Player& hero = *Player::self;
    const double here = hero.node().worldPosition().z;
    const float speed = max(hero.curSpeed / Stage::FIXED_STEP, Scale::SLOWEST);
    LanePlan plan;
    Gesture move = Gesture::none;  // that a bar in his lane asks for now

    float until(double z) const { return float(z - here) / speed; }
    void seePrize(Point at, float worth) {
        if (const int lane = int(std::lround(hero.besideRoad(at) / Scale::LANE)); std::abs(lane) <= 1)
            plan.addPrize(lane + 1, until(at.z), worth);
    }
    void see(const Hazard& hazard);
};

// A volume reaches into a lane when the hero's body would touch it.
void Outlook::see(const Hazard& hazard) {
    const Ref<Volume> volume = hazard.node().component<Volume>();
    const Hazard::Pass pass = hazard.pass();
    if (!volume || pass == Hazard::Pass::Anyhow || volume->high().z + BEHIND < here)
        return;
    const float from = until(volume->low().z);
    const float aside = hero.besideRoad(volume->shape().centre), reach = volume->shape().half.x + Scale::BODY_WIDTH / 2;
    for (int lane = 0; lane < 3; ++lane) {
        if (std::abs(aside - Scale::LANE * float(lane - 1)) >= reach)
            continue;
        plan.addHazard(lane, from * SOONER, until(volume->high().z + BEHIND), pass);
        if (lane == hero.roadIndex && pass != Hazard::Pass::Beside && from > 0 && from < MOVE_AHEAD)
            move = pass == Hazard::Pass::Jumping ? Gesture::up : Gesture::down;
    }
}
}  // namespace

// Without slips it draws no random numbers, and the run stays as it is.
static bool slips(float share) { return share > 0 && Random::current().chance(share); }

void AutoPlay::steer() {
    Player& hero = *Player::self;
    Outlook ahead;
    const Node& world = Stage::current().root();
    world.eachBelow<Hazard>([&](Hazard& hazard) { ahead.see(hazard); }, false);
    world.eachBelow<MysteryBoxTrigger>([&](Pickup& find) { ahead.seePrize(find.node().worldPosition(), FIND); }, false);
    if (Coins::self)
        Coins::self->each([&](Point coin) { ahead.seePrize(coin, 1); });
    const bool passes = ahead.move == Gesture::up ? hero.doingJump : hero.downLastTime > 0;
    if (ahead.move != Gesture::none && !passes)
        return move(ahead.move);
    if (const int side = hero.ShowShiftAnimation() ? 0 : ahead.plan.sideToGo(hero.roadIndex))
        move(side < 0 ? Gesture::left : Gesture::right);
}

void AutoPlay::move(Gesture gesture) {
    if (slips(skill.missedMoves))
        lastSlip = Stage::current().gameTime;
    else
        Player::self->SetGestureId(gesture);
}

// What misses an enemy may hit a bomb that lies before it.
static void strikeBeside(const Volume& enemy) {
    const Ref<Volume> first = Swiped::nearest(false);
    if (first.get() != &enemy && length(first->node().worldPosition() - enemy.node().worldPosition()) < MISSED_BY)
        Swiped::strike(*first);
}

void AutoPlay::strike() {
    const double now = Stage::current().gameTime;
    const Ref<BossHit> target = BossBattleManager::instance ? BossBattleManager::instance->nextTarget() : nullptr;
    const Ref<Volume> enemy = target ? nullptr : Swiped::nearest();
    if (!target && !enemy) {
        if (now - lastStrike > STAYS_READY)
            lastQuiet = now;
        return;
    }
    if (now - lastQuiet < skill.notices || now - lastStrike < 1 / skill.strokesASecond)
        return;
    lastStrike = now;
    const bool isBoss = enemy && enemy->node().componentAbove<Swiped>().get() == Player::self->boss.get();  // so large that no stroke misses
    if (isBoss || !slips(skill.missedStrokes))
        target ? target->OnClickBoss() : Swiped::strike(*enemy);
    else if (enemy)
        strikeBeside(*enemy);
}

// Where a move is taught, the hero waits for it.
void AutoPlay::learn() {
    constexpr struct {
        TutorialType lesson;
        Gesture gesture;
    } MOVES[] = {{TutorialType::TYPE_PLAYER_LEFT, Gesture::left},
                 {TutorialType::TYPE_PLAYER_RIGHT, Gesture::right},
                 {TutorialType::TYPE_PLAYER_UP, Gesture::up},
                 {TutorialType::TYPE_PLAYER_DOWN, Gesture::down}};
    for (const auto& move : MOVES)
        if (Player::self->tutorialManager->IsTutorial(move.lesson))
            return Player::self->SetGestureId(move.gesture);
}

void AutoPlay::inputStep() {
    if (!Player::self)
        return;
    const Player& hero = *Player::self;
    const double now = Stage::current().gameTime;
    watch.step(hero, now);
    if (hero.m_playerState != PlayerState::normal || hero.CheckGamePause())
        return;
    if (hero.isEnemyRoadTouchMode)
        strike();
    else if (hero.obstructTutorial->isSlowDown)
        learn();
    else if (now - lastSlip > NOTICES_A_SLIP)
        steer();
}

void AutoPlay::describe(Description<AutoPlay>& d) { d.plain(); }
