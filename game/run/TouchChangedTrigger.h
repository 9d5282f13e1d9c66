#pragma once
#include "game/runner/PlayerPart.h"

enum class TouchMode { Enter, Exit };
constexpr const char* namesOf(TouchMode) { return "enter exit"; }

// Where a road with enemies begins or ends: from there a finger strikes, or steers again.
class TouchChangedTrigger : public PlayerPart {
public:
    TouchMode touchMode = TouchMode::Enter;
    void volumeEntered(Volume& other) override;
    static void describe(Description<TouchChangedTrigger>& d);
};
