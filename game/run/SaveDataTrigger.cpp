#include "game/run/SaveDataTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/LevelManager.h"
#include "game/run/hero/Player.h"
#include "game/run/hero/PlayerAttribute.h"
#include "game/track/ObjectPool.h"
#include "game/track/RoadManager.h"

void SaveDataTrigger::volumeEntered(Volume&) {
    if (level().levelId == 0 || level().levelId == -1)
        ObjectPool::self->SaveLevelTutorial(false);
    RoadManager::self->isPlayerProtect = false;
    hero().attribute->SetCurHp(hero().attribute->MaxHp());
}
void SaveDataTrigger::describe(Description<SaveDataTrigger>& d) { d.plain(); }
