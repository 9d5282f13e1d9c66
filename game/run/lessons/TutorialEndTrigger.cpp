#include "game/run/lessons/TutorialEndTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/road/RoadManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"

void TutorialEndTrigger::volumeEntered(Volume&) {
    RoadManager::self->isPlayerProtect = false;
    RoadManager::self->SetIsTutorial(false);
    hero().attribute->SetCurHp(hero().attribute->MaxHp());
    GameConfig::gameInterface->SetToolsVisible(true);
    GameConfig::gameInterface->FlushAll();
}
void TutorialEndTrigger::describe(Description<TutorialEndTrigger>& d) { d.plain(); }
