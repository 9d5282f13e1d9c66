#include "game/track/pickups/RewardCoinTrigger.h"
#include "engine/scene/Description.h"
#include "game/basics/Constants.h"
#include "game/runner/GameControl.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/pets/PetCoinManager.h"
#include "game/runner/pets/SkillPetCoin.h"

bool RewardCoinTrigger::isFor(const Node& collider) const { return collider.tag == Constants::TAG_PLAYERCOLLIDER; }

void RewardCoinTrigger::taken() {
    const Ref<Node> carrier = ObjectPool::self->getObject("RewardCoin");
    const Ref<SkillPetCoin> shower = carrier ? carrier->component<SkillPetCoin>() : Ref<SkillPetCoin>();
    if (!shower)
        return;
    carrier->setParent(*GameControl::self->items);
    carrier->setWorldPosition(node().worldPosition() + node().ahead() * shower->offset_z);
    carrier->setWorldTurn(Player::self->node().worldTurn());
    shower->isNeedRecycle = true;
    carrier->setActive(true);
    Player::self->petCoinManager->AddRewardObject(*carrier);
}
void RewardCoinTrigger::leave() { ObjectPool::self->addObject(node()); }

void RewardCoinTrigger::describe(Description<RewardCoinTrigger>& d) { d.plain(); }
