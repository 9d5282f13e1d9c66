#include "game/boot/GameTranslate.h"
#include "game/sdk/StepLoggers.h"
#include "game/title/SelectModePanel.h"

void GameTranslate::openFirstMenu() {
    SelectModePanel::open();
    StepLoggerManager::SendStep(4);
}
