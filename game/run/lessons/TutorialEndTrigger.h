#pragma once
#include "game/runner/PlayerPart.h"

// The end of the lessons: from here on every move works and every hit counts, and the props are there.
class TutorialEndTrigger : public PlayerPart {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<TutorialEndTrigger>& d);
};
