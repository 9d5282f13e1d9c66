#include "game/boot/drive/MoveCount.h"
#include "engine/app/Scenes.h"
#include "engine/scene/Description.h"
#include "game/run/hero/Player.h"
#include <utility>

int MoveCount::sinceFirstAsked() {
    Node& kept = Scenes::current().kept();
    const Ref<MoveCount> known = kept.component<MoveCount>();
    return known ? known->count : kept.add<MoveCount>()->count;
}

void MoveCount::fixedStep(float) {
    if (!Player::self)
        return;
    const Player& hero = *Player::self;
    const auto begun = [](bool& was, bool now) { return !std::exchange(was, now) && now; };
    count += begun(shifting, hero.ShowShiftAnimation()) + begun(jumping, hero.doingJump) + begun(sliding, hero.downLastTime > 0)
             + begun(striking, hero.doingAttack);
}

void MoveCount::describe(Description<MoveCount>& d) { d.plain(); }
