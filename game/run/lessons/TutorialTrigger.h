#pragma once
#include "game/run/lessons/TutorialManager.h"

// A teaching spot: here the hero stops until the player makes the move.
class TutorialTrigger : public PlayerPart {
public:
    TutorialType tutorialType{};
    void volumeEntered(Volume& other) override;
    void volumeLeft(Volume& other) override;
    static void describe(Description<TutorialTrigger>& d);
};
