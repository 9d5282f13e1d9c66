/*
 * Turns a touch on a trap into harm. Entry first rules out the spared cases, then asks passedBy()
 * about the move that pass() demands; if it isn't being made, the virtual hit() decides, which by
 * default wounds.
 */
#include "game/track/TrapTrigger.h"
#include "game/abilities/ModelControl.h"
#include "game/run/Player.h"
#include "game/run/PlayerAttribute.h"
#include "game/track/ItemsFactory.h"
#include "engine/scene/Description.h"

bool TrapTrigger::passedBy(Pass pass) {
    const Player& hero = *Player::self;
    // A pass of another kind, such as Beside, matches no branch, so such a trap hits on each
    // touch.
    return (pass == Pass::Jumping && hero.doingJump) || (pass == Pass::Sliding && hero.downLastTime > 0) || pass == Pass::Anyhow;
}

void TrapTrigger::volumeEntered(Volume&) {
    const Player& hero = *Player::self;
    if (hero.m_playerState == PlayerState::dead || ItemsFactory::factory->IsItemInvisible() || hero.modelControl->ShowHurtEffect())
        return;
    if (!passedBy(pass()))
        hit();
}
void TrapTrigger::wound() {
    Player& hero = *Player::self;
    if (hero.attribute->CurHp() > 0)
        hero.OnHurt(1);
    // Read again after OnHurt, so a hit that brings the points to 0 kills within the same touch. A
    // hero who comes with 0 skips the hurt and is killed directly.
    if (hero.attribute->CurHp() == 0)
        kill();
}
void TrapTrigger::kill() { Player::self->Dead(true); }

void TrapTrigger::describe(Description<TrapTrigger>& d) { d.plain(); }
void Trap02Trigger::describe(Description<Trap02Trigger>& d) { d.plain(); }
void Trap07Trigger::describe(Description<Trap07Trigger>& d) { d.plain(); }
void Trap10Trigger::describe(Description<Trap10Trigger>& d) { d.plain(); }
