#pragma once
#include "engine/base/Current.h"

// The story, mission and tip that a run wants on the screen. The run writes them, and the overlay of its display
// reads them. It outlasts the display, because a level asks for its story before the display is shown.
struct StoryInterface : Current<StoryInterface> {
    static constexpr int NONE = -1;
    enum Tip { SwipeUp, SwipeDown, SwipeLeft, SwipeRight, OnlyNote, Attack };

    int GameInstructIndex = NONE;  // the story that waits for the start of the run
    int MissionID = NONE;          // a row of "MissionConfig"; NONE once it has failed
    bool isEnd = false;            // the mission is done
    bool isFailed = false;         // until the banner has shown it
    int currentMissonValue = 0;
    float storyTime = 0;   // seconds that the two-box dialogue lasts
    int tipsIndex = NONE;  // a Tip; the two numbers after Attack are other strokes

    int isTimeToInstructGame() const { return GameInstructIndex; }
    void setInstructGame(int index) { GameInstructIndex = index; }
    int getCurMission() const { return MissionID; }
    void setCurMission(int index) { MissionID = index; }
    bool getIsMissionEndd() const { return isEnd; }
    void setIsMissionEnd(bool ending) { isEnd = ending; }
    bool getIsMissionFailed() const { return isFailed; }
    void setIsMissionFailed(bool ending) { isFailed = ending; }
    int getCurrentMissionValue() const { return currentMissonValue; }
    float getStoryTime() const { return storyTime; }
    void setStoryTime(float time) { storyTime = time; }
    int getTipsShowIndex() const { return tipsIndex; }
    void setTipsShowIndex(int index) { tipsIndex = index; }
};
