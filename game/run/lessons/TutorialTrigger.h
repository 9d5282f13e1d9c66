#pragma once
#include "game/run/lessons/TutorialManager.h"

// A teaching spot: here the hero stops until the player makes the move.
class TutorialTrigger : public PlayerPart {
public:
    TutorialType tutorialType{};
    Ref<Node> word;                    // says what to do, until he has done it; may be none
    void enabled() override;
    void volumeEntered(Volume& other) override;
    void volumeLeft(Volume& other) override;
    static void describe(Description<TutorialTrigger>& d);
};
