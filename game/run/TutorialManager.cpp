#include "game/run/TutorialManager.h"
#include "engine/scene/Description.h"

void TutorialManager::EnterTutoral(TutorialType) {}
bool TutorialManager::IsTutorial(TutorialType) const { return false; }
void TutorialManager::AddTutorialType(TutorialType) {}
void TutorialManager::ResetTipBox() {}
void TutorialManager::Reset() {}
void Tutorial::describe(Description<Tutorial>& d) { d.field("type", &Tutorial::tutorialType).field("loop", &Tutorial::loop); }
void TutorialManager::describe(Description<TutorialManager>& d) { d.field("tutorials", &TutorialManager::tutorials); }
