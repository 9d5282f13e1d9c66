#pragma once
#include "engine/scene/Component.h"
class Label;
class Shout;
class Sprite;
class Tween;

// The holiday boss's anger banner, and the friend who then slides in with an offer of help. The first time ever, the
// run is paused until the player taps him or declines.
class QuenthHelp : public Component {
public:
    bool isSprineBossNoHP = false, isSprineBossInQTE = false;
    bool isInHelpGuide = false;  // the run is paused, and the friend is still sliding in

    void PlayQuenthAngryFly();
    void PlayQuenthHelpBtnOutFromScreen();
    void ResetQuenthHelpBtnTweenPos();  // hides the friend at once
    void Reset();
    void displayShown();

    void PlayQuenthHelpBtnInToScreen();
    void PlayQuenthHelpBtnInToScreenEnd();
    void OnClickQuenthHelp();
    void decline();        // ends his lesson, if it is shown, and the run goes on
    bool PauseBossGame();  // false if the hero is in the middle of an action
    void ContinueGame();
    static void describe(Description<QuenthHelp>& d);

private:
    Ref<Shout> angry;
    Ref<Tween> tweenQuenthHelp;
    Ref<Sprite> spRoleImg;
    Ref<Label> LabBtnHelpText;
    bool bIsQuenthHelpBtnInScreen = false;
};
