#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"

class Label;
class Sprite;
struct UIGameMisson;

// Announces each run mission, shows how far it is, and tells its success or failure.
class MissionBanner : public Component {
public:
    void reSetMission(const UIGameMisson& row);  // announces it
    void refreshMissionNum(int left);
    void enabled() override;
    void frameStep(float dt) override;
    static void describe(Description<MissionBanner>& d);

private:
    void missionMoveOver();
    void hideMission();
    Routine tell(Ref<Node> banner);

    Ref<Node> lefttoright, righttoleft, missionshow, targetachieve, targetFailed, missionReward;
    Ref<Label> words, rewards, missionLabel, earned;
    Ref<Sprite> icon, smallIcon;
    int preMissionID = -1, total = 0;
    float CompleteTime = 1;
};
