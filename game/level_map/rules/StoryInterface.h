#pragma once
#include "engine/base/Current.h"

// What a run wants told and taught. The run writes it, and the overlay of its display reads it. It outlasts
// the display, because a level asks for its story before the display is shown.
struct StoryInterface : Current<StoryInterface> {
    static constexpr int NONE = -1;
    enum Tip { SwipeUp, SwipeDown, SwipeLeft, SwipeRight, Attack = 5 };

    int GameInstructIndex = NONE;  // the story that waits for the start of the run
    int MissionID = NONE;          // of the run, a row of "MissionConfig"; none once it has failed
    bool isFailed = false;         // until that was shown
    int tipsIndex = NONE;          // a Tip
};
