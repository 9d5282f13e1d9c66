#include "game/track/pickups/CoinSweeper.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/abilities/skills/SkillManager.h"
#include "game/run/Constants.h"
#include "game/run/hero/Hero.h"
#include "game/track/pickups/Coins.h"

bool CoinSweeper::sweeps(const Node& collider) {
    return collider.name == "RewardCoin" || (collider.tag == Constants::TAG_SKILL && Hero::self->skillManager->CheckSkillPetCoin());
}
void CoinSweeper::fixedStep(float) {
    if (const Ref<Volume> volume = node().component<Volume>(); volume && Coins::self && sweeps(node()))
        Coins::self->sweep(volume->low(), volume->high());
}
void CoinSweeper::describe(Description<CoinSweeper>& d) { d.plain(); }
