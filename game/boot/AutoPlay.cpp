#include "game/boot/AutoPlay.h"
#include "game/run/Player.h"
#include "game/run/Scale.h"
#include "game/track/Hazard.h"
#include "engine/app/Scenes.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/world/Volume.h"
#include <cmath>

static constexpr float FAR = 1e6f;
static constexpr float MOVE_AHEAD = 0.25f, CHANGE_AHEAD = 0.8f;        // seconds before a bar; before what blocks a lane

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
    for (int lane = 0; lane < 3; ++lane)
        nearest[lane] = FAR;
    const Node& hero = Player::self->node();
    const double here = hero.worldPosition().z;
    Stage::current().root().eachBelow<Hazard>([&](Hazard& hazard) {
        const Ref<Volume> volume = hazard.node().component<Volume>();
        if (!volume || hazard.pass() == Hazard::Pass::Anyhow || volume->high().z < here)
            return;
        const float ahead = float(volume->low().z - here);
        for (int lane = 0; lane < 3; ++lane) {
            const double middle = Player::self->reviveTrans.x + Scale::LANE * (lane - 1), half = Scale::BODY_WIDTH / 2;
            if (volume->low().x < middle + half && volume->high().x > middle - half && ahead < nearest[lane]) {
                nearest[lane] = ahead;
                pass[lane] = int(hazard.pass());
            }
        }
    }, false);
}

void AutoPlay::inputStep() {
    if (!Player::self || Player::self->m_playerState != PlayerState::normal)
        return;
    Player& hero = *Player::self;
    look();
    const float speed = max(hero.curSpeed / Stage::FIXED_STEP, 1.0f);
    const int lane = hero.roadIndex;
    const float ahead = nearest[lane] / speed;
    const auto how = Hazard::Pass(pass[lane]);
    if (how != Hazard::Pass::Beside) {
        if (ahead < MOVE_AHEAD && !hero.CheckShiftFinished())
            hero.SetGestureId(how == Hazard::Pass::Jumping ? Gesture::up : Gesture::down);
        return;
    }
    if (ahead > CHANGE_AHEAD)
        return;
    auto room = [&](int side) { return side < 0 || side > 2 ? -FAR : pass[side] == int(Hazard::Pass::Beside) ? nearest[side] : FAR; };
    const float left = room(lane - 1), right = room(lane + 1);
    if (max(left, right) > nearest[lane])
        hero.SetGestureId(left > right ? Gesture::left : Gesture::right);
}

void AutoPlay::describe(Description<AutoPlay>& d) { d.plain(); }
