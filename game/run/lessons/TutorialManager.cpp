#include "game/run/lessons/TutorialManager.h"
#include "engine/scene/Description.h"
#include "game/run/AudioManager.h"
#include "game/run/GameConfig.h"
#include "game/run/Player.h"
#include "game/run/lessons/ObstructTutorial.h"

static constexpr int NO_TIP = -1;
static constexpr struct {
    int move, tip, praise;
} LESSONS[] = {
    // by type; the praise is a sound
    {ObstructTutorial::TYPE_LEFT, 2, 21},
    {ObstructTutorial::TYPE_UP, 0, 20},
    {ObstructTutorial::TYPE_RIGHT, 3, 22},
    {ObstructTutorial::TYPE_DOWN, 1, 20},
};

void TutorialManager::EnterTutoral(TutorialType type) {
    for (const Tutorial& lesson : tutorials) {
        if (lesson.tutorialType != type)
            continue;
        if (!lesson.loop && tutorialData >> int(type) & 1)
            return;
        curTutorial = type;
        isTutorial = true;
        GameConfig::gameInterface->SetTipsShowIndex(LESSONS[int(type)].tip);
        return hero().obstructTutorial->SetCurrentType(LESSONS[int(type)].move);
    }
}
bool TutorialManager::IsTutorial(TutorialType type) const { return isTutorial && curTutorial == type; }

void TutorialManager::AddTutorialType(TutorialType type) {
    if (!isTutorial)
        return;
    tutorialData |= 1 << int(type);
    ResetTipBox();
    AudioManager::PlayEffect(LESSONS[int(type)].praise);
}
void TutorialManager::ResetTipBox() {
    isTutorial = false;
    GameConfig::gameInterface->SetTipsShowIndex(NO_TIP);
}
void TutorialManager::Reset() {
    tutorialData = 0;
    ResetTipBox();
    GameConfig::gameInterface->SetInstructGame(NO_TIP);
}

void Tutorial::describe(Description<Tutorial>& d) {
    d.field("type", &Tutorial::tutorialType);
    FIELDS(d, loop);
}
void TutorialManager::describe(Description<TutorialManager>& d) { d.field("lesson", &TutorialManager::tutorials); }
