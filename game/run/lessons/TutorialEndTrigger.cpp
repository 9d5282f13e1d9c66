#include "game/run/lessons/TutorialEndTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/GameConfig.h"
#include "game/run/hero/Player.h"
#include "game/run/hero/PlayerAttribute.h"
#include "game/track/RoadManager.h"

void TutorialEndTrigger::volumeEntered(Volume&) {
    RoadManager::self->isPlayerProtect = false;
    RoadManager::self->SetIsTutorial(false);
    hero().attribute->SetCurHp(hero().attribute->MaxHp());
    GameConfig::gameInterface->SetToolsVisible(true);
    GameConfig::gameInterface->FlushAll();
}
void TutorialEndTrigger::describe(Description<TutorialEndTrigger>& d) { d.plain(); }
