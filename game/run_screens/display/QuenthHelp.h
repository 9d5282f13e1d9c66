#pragma once
#include "engine/scene/Component.h"
class Label;
class Shout;
class Sprite;
class Tween;

// The holiday boss's anger on a run's display, and the friend who then comes in from the side with an offer of
// help. The first time ever the run is held until the player has tapped him.
class QuenthHelp : public Component {
public:
    bool isSprineBossNoHP = false, isSprineBossInQTE = false;
    bool isInHelpGuide = false;  // the run is held, and the friend is still on his way

    void PlayQuenthAngryFly();
    void PlayQuenthHelpBtnOutFromScreen();
    void ResetQuenthHelpBtnTweenPos();  // he is gone at once
    void Reset();
    void displayShown();

    void PlayQuenthHelpBtnInToScreen();
    void PlayQuenthHelpBtnInToScreenEnd();
    void OnClickQuenthHelp();
    bool PauseBossGame();  // false: the hero is in the midst of something
    void ContinueGame();
    static void describe(Description<QuenthHelp>& d);

private:
    Ref<Shout> angry;
    Ref<Tween> tweenQuenthHelp;
    Ref<Sprite> spRoleImg;
    Ref<Label> LabBtnHelpText;
    bool bIsQuenthHelpBtnInScreen = false;
};
