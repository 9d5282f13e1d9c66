#pragma once
#include "game/runner/PlayerPart.h"

enum class TutorialType { TYPE_PLAYER_LEFT, TYPE_PLAYER_UP, TYPE_PLAYER_RIGHT, TYPE_PLAYER_DOWN };
constexpr const char* namesOf(TutorialType) { return "left up right down"; }

struct Tutorial {
    TutorialType tutorialType = TutorialType::TYPE_PLAYER_LEFT;
    bool loop = false;                             // taught each time its spot is reached, not only the first time in a run
    static std::vector<Tutorial> Initalization();  // one of each type
    static void describe(Description<Tutorial>& d);
};

// Teaches the four swipes at the spots that the road marks: shows the tip, stops the hero, and goes on
// when the input reports the swipe.
class TutorialManager : public PlayerPart {
public:
    // One for each type that a spot may teach
    std::vector<Tutorial> tutorials = Tutorial::Initalization();

    void EnterTutoral(TutorialType type);
    void RunTutoral(const Tutorial& lesson);
    const Tutorial* GetTutorial(TutorialType type) const;  // null if there is no such record
    void AddTutorial(const Tutorial& lesson);              // counts it as taught, without praise
    bool CheckTutorial(const Tutorial& lesson) const { return tutorialData >> int(lesson.tutorialType) & 1; }
    bool IsTutorial(TutorialType type) const;  // waits for that swipe
    void AddTutorialType(TutorialType type);   // the player made it
    void ResetTipBox();                        // he has left the spot. He goes on waiting for the move
    void Reset();
    static void describe(Description<TutorialManager>& d);

private:
    int tutorialData = 0;  // a bit for each type that was taught in this run
    bool isTutorial = false;
    TutorialType curTutorial{};
};
