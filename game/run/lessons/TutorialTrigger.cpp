#include "game/run/lessons/TutorialTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/runner/ObstructTutorial.h"
#include "game/runner/Player.h"

void TutorialTrigger::volumeEntered(Volume& other) {
    if (other.node().name == Constants::NAME_PLAYER)
        hero().tutorialManager->EnterTutoral(tutorialType);
}
// A giant runs past without the move. No tip would tell him later, where he is a hero again, what he is waiting for.
void TutorialTrigger::volumeLeft(Volume& other) {
    if (other.node().name != Constants::NAME_PLAYER)
        return;
    hero().tutorialManager->ResetTipBox();
    hero().obstructTutorial->Reset();
}
void TutorialTrigger::describe(Description<TutorialTrigger>& d) { d.field("type", &TutorialTrigger::tutorialType); }
