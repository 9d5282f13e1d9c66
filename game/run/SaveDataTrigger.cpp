#include "game/run/SaveDataTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/LevelManager.h"
#include "game/run/road/RoadManager.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"

void SaveDataTrigger::volumeEntered(Volume&) {
    if (level().levelId == 0 || level().levelId == -1)
        ObjectPool::self->SaveLevelTutorial(false);
    RoadManager::self->isPlayerProtect = false;
    hero().attribute->SetCurHp(hero().attribute->MaxHp());
}
void SaveDataTrigger::describe(Description<SaveDataTrigger>& d) { d.plain(); }
