/*
 * Switches off the death effects and their parent node, which EnemyManager takes as the sign that
 * the effect has yet to start.
 */
#include "game/enemies/spawned/EnemyDeadMode.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/enemies/spawned/EnemyParticleDead.h"

void EnemyDeadMode::hide() {
    node().setActive(false);
    groundDead->node().setActive(false);
    if (groundAniDead)
        groundAniDead->node().setActive(false);
    if (jumpDead)
        jumpDead->node().setActive(false);
}

void EnemyDeadMode::describe(Description<EnemyDeadMode>& d) { FIELDS(d, groundAniDead, groundDead, jumpDead); }
