#include "game/run/IGameInterface.h"
#include "engine/scene/Node.h"
#include "game/run/HealthBar.h"

void IGameInterface::ResetBlood(Node& bar, int hitpoint, int level) {
    if (const Ref<HealthBar> health = bar.component<HealthBar>())
        health->reset(hitpoint, level);
}
bool IGameInterface::UpdateBlood(Node& bar, int lost) {
    const Ref<HealthBar> health = bar.component<HealthBar>();
    return health && health->lose(lost);
}
void IGameInterface::SetBloodValue(Node& bar, int value) {
    if (const Ref<HealthBar> health = bar.component<HealthBar>())
        health->set(value);
}
int IGameInterface::GetBloodValue(Node& bar) {
    const Ref<HealthBar> health = bar.component<HealthBar>();
    return health ? health->value() : 0;
}
