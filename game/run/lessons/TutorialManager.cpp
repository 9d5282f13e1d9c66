#include "game/run/lessons/TutorialManager.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObstructTutorial.h"
#include "game/runner/Player.h"

static constexpr struct {
    int move, tip, praise;
} LESSONS[] = {
    // by type; the praise is a sound
    {ObstructTutorial::TYPE_LEFT, StoryInterface::SwipeLeft, AudioManager::Great},
    {ObstructTutorial::TYPE_UP, StoryInterface::SwipeUp, AudioManager::Good},
    {ObstructTutorial::TYPE_RIGHT, StoryInterface::SwipeRight, AudioManager::GoOn},
    {ObstructTutorial::TYPE_DOWN, StoryInterface::SwipeDown, AudioManager::Good},
};

std::vector<Tutorial> Tutorial::Initalization() {
    using enum TutorialType;
    return {{TYPE_PLAYER_LEFT}, {TYPE_PLAYER_UP}, {TYPE_PLAYER_RIGHT}, {TYPE_PLAYER_DOWN}};
}

const Tutorial* TutorialManager::GetTutorial(TutorialType type) const {
    for (const Tutorial& lesson : tutorials)
        if (lesson.tutorialType == type)
            return &lesson;
    return nullptr;
}

void TutorialManager::EnterTutoral(TutorialType type) {
    if (const Tutorial* lesson = GetTutorial(type); lesson && (lesson->loop || !CheckTutorial(*lesson)))
        RunTutoral(*lesson);
}

void TutorialManager::RunTutoral(const Tutorial& lesson) {
    curTutorial = lesson.tutorialType;
    isTutorial = true;
    GameConfig::gameInterface->SetTipsShowIndex(LESSONS[int(curTutorial)].tip);
    hero().obstructTutorial->SetCurrentType(LESSONS[int(curTutorial)].move);
}

void TutorialManager::AddTutorial(const Tutorial& lesson) {
    tutorialData |= 1 << int(lesson.tutorialType);
    ResetTipBox();
}
bool TutorialManager::IsTutorial(TutorialType type) const { return isTutorial && curTutorial == type; }

void TutorialManager::AddTutorialType(TutorialType type) {
    if (!isTutorial)
        return;
    AddTutorial({type});
    AudioManager::PlayEffect(LESSONS[int(type)].praise);
}
void TutorialManager::ResetTipBox() {
    isTutorial = false;
    GameConfig::gameInterface->SetTipsShowIndex(StoryInterface::NONE);
}
void TutorialManager::Reset() {
    tutorialData = 0;
    ResetTipBox();
    GameConfig::gameInterface->SetInstructGame(StoryInterface::NONE);
}

void Tutorial::describe(Description<Tutorial>& d) {
    d.field("type", &Tutorial::tutorialType);
    FIELDS(d, loop);
}
void TutorialManager::describe(Description<TutorialManager>& d) { d.field("lesson", &TutorialManager::tutorials); }
