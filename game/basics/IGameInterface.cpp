#include "game/basics/IGameInterface.h"
#include "engine/scene/Node.h"
#include "game/basics/enemyBloodPlane.h"

void IGameInterface::ResetBlood(Node& bar, int hitpoint, int level) {
    if (const Ref<enemyBloodPlane> health = bar.component<enemyBloodPlane>())
        health->Reset(float(hitpoint), level);
}
bool IGameInterface::UpdateBlood(Node& bar, int lost) {
    const Ref<enemyBloodPlane> health = bar.component<enemyBloodPlane>();
    return health && health->lose(lost);
}
void IGameInterface::SetBloodValue(Node& bar, int value) {
    if (const Ref<enemyBloodPlane> health = bar.component<enemyBloodPlane>())
        health->SetReduceBlood(float(value));
}
int IGameInterface::GetBloodValue(Node& bar) {
    const Ref<enemyBloodPlane> health = bar.component<enemyBloodPlane>();
    return health ? int(health->curValue) : 0;
}
