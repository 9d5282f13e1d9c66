#include "game/runner/WaveDefend.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/PlayerAttribute.h"
#include <utility>

void WaveDefend::created() { GameConfig::gameInterface->changeDefenseModelValue(0); }
void WaveDefend::OnStart(Point from, float distance) {
    initPosition = from;
    maxDistance = distance;
    startMove = true;
}
void WaveDefend::Logic(float) {
    if (!startMove)
        return;
    const Hero& hero = *Hero::self;
    const float way = float(hero.node().worldPosition().z - initPosition.z);
    GameConfig::gameInterface->changeDefenseModelValue(hero.attribute->WaveDefendProgress + (maxDistance > 0 ? min(way / maxDistance, 1.0f) : 0));
}
void WaveDefend::Reset() {
    if (!std::exchange(startMove, false))
        return;
    GameConfig::gameInterface->changeDefenseModelValue(++Hero::self->attribute->WaveDefendProgress);
}
void WaveDefend::describe(Description<WaveDefend>& d) { d.plain(); }
