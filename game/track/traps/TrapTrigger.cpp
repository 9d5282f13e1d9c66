/*
 * Judges whatever enters a trap: first the cases that end it early, then the knock, then whether
 * the hero is spared, and last the harm.
 */
#include "game/track/traps/TrapTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/skills/SkillManager.h"

bool TrapTrigger::spares() const {
    const Hero& hero = *Hero::self;
    // Protection counts for every kind of trap, whatever he is doing.
    if (ItemsFactory::factory->IsItemInvisible() || hero.modelControl->ShowHurtEffect() || hero.skillManager->CheckSkillProtected())
        return true;
    // Asks `pass()` and not `way`, since a raised bar overrides it. With `Beside` no move spares
    // him.
    return (pass() == Pass::Jumping && hero.doingJump) || (pass() == Pass::Sliding && hero.downLastTime > 0);
}

void TrapTrigger::volumeEntered(Volume& other) {
    Node& striker = other.node();
    if (pass() == Pass::Anyhow || Hero::self->m_playerState == PlayerState::dead)
        return;
    // Comes before the check of the tag, so it also runs for strikers other than his body.
    knockAway(striker);
    if (striker.tag != Constants::TAG_PLAYERCOLLIDER || spares())
        return;
    if (harm == Harm::Wound)
        crash();
    else if (!GameConfig::CheckObstructFly(striker))  // in a rush he can neither jump nor slide
        Hero::self->Dead(true);
}

void TrapTrigger::describe(Description<TrapTrigger>& d) { d.plain(); }
