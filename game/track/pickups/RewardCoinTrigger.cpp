#include "game/track/pickups/RewardCoinTrigger.h"
#include "engine/scene/Description.h"
#include "game/abilities/pets/PetCoinManager.h"
#include "game/abilities/pets/SkillPetCoin.h"
#include "game/run/Constants.h"
#include "game/run/GameControl.h"
#include "game/run/hero/Player.h"
#include "game/track/ObjectPool.h"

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
