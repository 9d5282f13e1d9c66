#include "game/run/lessons/TutorialTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/run/Constants.h"
#include "game/run/hero/Player.h"

void TutorialTrigger::volumeEntered(Volume& other) {
    if (other.node().name == Constants::NAME_PLAYER)
        hero().tutorialManager->EnterTutoral(tutorialType);
}
void TutorialTrigger::volumeLeft(Volume& other) {
    if (other.node().name == Constants::NAME_PLAYER)
        hero().tutorialManager->ResetTipBox();
}
void TutorialTrigger::describe(Description<TutorialTrigger>& d) { d.field("type", &TutorialTrigger::tutorialType); }
