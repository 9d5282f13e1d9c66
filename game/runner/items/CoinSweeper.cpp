#include "game/runner/items/CoinSweeper.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/runner/Hero.h"
#include "game/runner/items/Coins.h"
#include "game/runner/skills/SkillManager.h"

bool CoinSweeper::sweeps(const Node& collider) {
    return collider.name == "RewardCoin" || (collider.tag == Constants::TAG_SKILL && Hero::self->skillManager->CheckSkillPetCoin());
}
void CoinSweeper::fixedStep(float) {
    if (const Ref<Volume> volume = node().component<Volume>(); volume && Coins::self && sweeps(node()))
        Coins::self->sweep(volume->low(), volume->high());
}
void CoinSweeper::describe(Description<CoinSweeper>& d) { d.plain(); }
