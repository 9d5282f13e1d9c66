#pragma once
#include "engine/scene/Component.h"
class Label;
class Sprite;
class Tween;

// The banners of a level's mission: two boxes that pass each other and name it, and one that tells that it
// has failed. What they show stands in StoryInterface. A success is the display's to celebrate.
class MissionCheck : public Component {
public:
    static Ref<MissionCheck> self;

    void ShowMissionInfo();     // the same mission twice in a row is announced once
    void CheckMissionSystem();  // the mission has ended

    void created() override { self = this; }
    static void describe(Description<MissionCheck>& d);

private:
    void showBoxes(bool shown);
    void missionMoveOver() { showBoxes(false); }
    void missionFailedOver();
    Ref<Tween> lefttoRight, Righttoleft, missionFailed;
    Ref<Label> target;
    Ref<Sprite> icon;
    int preMissionID = -1;  // announced last
    bool failedLeaves = false;
};
