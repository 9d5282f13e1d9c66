/*
 * Kills at entry unless a jump, the acceleration's effect or heroStepsOver() spares the hero. Only
 * that moment counts: a jump begun later doesn't help.
 */
#include "game/track/contact/JumpTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAccelerate.h"

void JumpTrigger::volumeEntered(Volume&) {
    Player& hero = *Player::self;
    if (!hero.doingJump && !hero.playerAccelerate->CheckEffect() && !heroStepsOver())
        hero.Dead(true);
}
void JumpTrigger::describe(Description<JumpTrigger>& d) { d.plain(); }
