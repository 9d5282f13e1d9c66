/*
 * Plays a run by sending the hero the gestures a finger would make. Each inputStep() picks one
 * mode: striking where touches attack, the taught move while a lesson slows the run, or else
 * steering. For steering, look() first records the nearest obstacle of each lane, and from that
 * the step decides on a jump, a slide or a change of lane. Nothing happens unless the player is in
 * his normal state.
 */
#include "game/boot/AutoPlay.h"
#include "game/enemies/Swiped.h"
#include "game/run/ObstructTutorial.h"
#include "game/run/Player.h"
#include "game/run/Scale.h"
#include "game/run/TutorialManager.h"
#include "game/track/Hazard.h"
#include "engine/app/Scenes.h"
#include "engine/scene/Description.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Stage.h"
#include "engine/world/Volume.h"
#include <cmath>

static constexpr float FAR = 1e6f;
static constexpr double STRIKE_EVERY = 0.3;            // seconds
static constexpr float MOVE_AHEAD = 0.25f, CHANGE_AHEAD = 0.8f;        // seconds before a bar; before what blocks a lane

// The component's presence on the kept node is the switch itself, so repeating a call changes
// nothing.
void AutoPlay::set(bool on) {
    Node& kept = Scenes::current().kept();
    const Ref<AutoPlay> player = kept.component<AutoPlay>();
    if (on && !player)
        kept.add<AutoPlay>();
    else if (!on && player)
        player->destroy();
}

// What is nearest ahead in each lane. A volume reaches into a lane when the hero's body would touch it.
void AutoPlay::look() {
    // A lane where nothing is found keeps these values and so counts as free for a very long way.
    for (int lane = 0; lane < 3; ++lane) {
        nearest[lane] = FAR;
        pass[lane] = int(Hazard::Pass::Beside);
    }
    const Node& hero = Player::self->node();
    const double here = hero.worldPosition().z;
    Stage::current().root().eachBelow<Hazard>([&](Hazard& hazard) {
        // Skipped are hazards without a volume, those that can be passed anyhow, and those whose
        // far end is already behind the hero. One he is inside of stays, with a distance below
        // zero.
        const Ref<Volume> volume = hazard.node().component<Volume>();
        if (!volume || hazard.pass() == Hazard::Pass::Anyhow || volume->high().z < here)
            return;
        const float ahead = float(volume->low().z - here);
        for (int lane = 0; lane < 3; ++lane) {
            // Lane 1 is the middle one. If lanes were 2 apart and the body 1 wide, lane 2 would
            // reach from 1.5 to 2.5 beside the centre. A wide volume can enter several lanes.
            const double middle = Player::self->reviveTrans.x + Scale::LANE * (lane - 1), half = Scale::BODY_WIDTH / 2;
            if (volume->low().x < middle + half && volume->high().x > middle - half && ahead < nearest[lane]) {
                nearest[lane] = ahead;
                pass[lane] = int(hazard.pass());
            }
        }
    }, false);
}

void AutoPlay::strike() {
    const double now = Stage::current().gameTime;
    if (now - lastStrike < STRIKE_EVERY)
        return;
    const int layer = Layers::named("Jump");
    const double here = Player::self->node().worldPosition().z;
    // Starting from the reach of his attack, this shrinks with each nearer target, so what remains
    // is the nearest one in reach.
    float best = Player::self->attackDistance;
    Ref<Volume> target;
    Stage::current().root().eachBelow<Volume>([&](Volume& volume) {
        const float ahead = float(volume.node().worldPosition().z - here);
        if (volume.node().layer() == layer && ahead > 0 && ahead < best) {
            best = ahead;
            target = &volume;
        }
    }, false);
    if (!target)
        return;
    // The pause begins only when a target was found, so after an empty search he can strike at the
    // next step.
    lastStrike = now;
    if (const Ref<Swiped> enemy = target->node().componentAbove<Swiped>())
        enemy->OnSwipe(false, target->node().worldPosition());
}

// Where a move is taught, the hero waits for it.
void AutoPlay::learn() {
    constexpr struct { TutorialType lesson; Gesture gesture; } MOVES[] = {
        {TutorialType::TYPE_PLAYER_LEFT, Gesture::left}, {TutorialType::TYPE_PLAYER_RIGHT, Gesture::right},
        {TutorialType::TYPE_PLAYER_UP, Gesture::up}, {TutorialType::TYPE_PLAYER_DOWN, Gesture::down}};
    for (const auto& move : MOVES)
        if (Player::self->tutorialManager->IsTutorial(move.lesson))
            return Player::self->SetGestureId(move.gesture);
}

void AutoPlay::inputStep() {
    if (!Player::self || Player::self->m_playerState != PlayerState::normal)
        return;
    Player& hero = *Player::self;
    if (hero.isEnemyRoadTouchMode)
        return strike();
    if (hero.obstructTutorial->isSlowDown)
        return learn();
    look();
    // curSpeed is a distance per fixed step, so this is the distance per second. The lower limit
    // of 1 keeps the divisions below from failing while he stands.
    const float speed = max(hero.curSpeed / Stage::FIXED_STEP, 1.0f);
    const int lane = hero.roadIndex;
    const float ahead = nearest[lane] / speed;
    const auto how = Hazard::Pass(pass[lane]);
    if (how != Hazard::Pass::Beside) {
        // At a speed of 10 he acts when the bar is less than 2.5 away. He stays in this lane, as a
        // bar can be passed here.
        if (ahead < MOVE_AHEAD && !hero.CheckShiftFinished())
            hero.SetGestureId(how == Hazard::Pass::Jumping ? Gesture::up : Gesture::down);
        return;
    }
    if (ahead > CHANGE_AHEAD)
        return;
    // A lane whose nearest obstacle can be jumped or slid under counts as free. It needn't be left
    // for that.
    auto room = [&](int side) { return pass[side] == int(Hazard::Pass::Beside) ? nearest[side] : FAR; };
    // The next lane on the way there must be clear beside him.
    auto open = [&](int side) { return side == lane || nearest[side < lane ? lane - 1 : lane + 1] > speed * MOVE_AHEAD; };
    int best = lane;
    // The middle comes first and a later lane must be strictly better, so it wins a tie. In lane 0
    // with an obstacle 5 ahead, speed 10 and the other lanes free, he has 0.5 seconds left and
    // goes right to lane 1.
    for (const int side : {1, 0, 2})
        if (open(side) && room(side) > room(best))
            best = side;
    // One gesture is sent per step, and a lane two away is judged anew on the following steps.
    if (best != lane)
        hero.SetGestureId(best < lane ? Gesture::left : Gesture::right);
}

void AutoPlay::describe(Description<AutoPlay>& d) { d.plain(); }
