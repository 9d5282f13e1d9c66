#include "game/story/MissionCheck.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/level_map/rules/StoryInterface.h"
#include <utility>

static constexpr float FAILURE_STAYS = 1;  // seconds

Ref<MissionCheck> MissionCheck::self;

void MissionCheck::ShowMissionInfo() {
    const int id = StoryInterface::current().MissionID;
    if (id == std::exchange(preMissionID, id))
        return;
    const Row<LevelMission> mission = ModelLevel_ReadDatas::Alldata->MissionList.row(id);
    showBoxes(bool(mission));
    if (!mission)
        return;
    target->setText(mission->Mission_Desc);
    icon->setPicture(mission->Mission_Icon);
    lefttoRight->restart();
    Righttoleft->restart();
}
void MissionCheck::showBoxes(bool shown) {
    lefttoRight->node().setActive(shown);
    Righttoleft->node().setActive(shown);
}

void MissionCheck::CheckMissionSystem() {
    StoryInterface& run = StoryInterface::current();
    if (std::exchange(run.isFailed, false)) {
        run.MissionID = StoryInterface::NONE;
        failedLeaves = false;
        missionFailed->node().setActive(true);
        missionFailed->delay = 0;
        missionFailed->restart();
    }
    ShowMissionInfo();
}
void MissionCheck::missionFailedOver() {
    if (std::exchange(failedLeaves, true))
        return missionFailed->node().setActive(false);
    missionFailed->delay = FAILURE_STAYS;
    missionFailed->playBack();
}

void MissionCheck::describe(Description<MissionCheck>& d) {
    using T = MissionCheck;
    CHILDREN(d, lefttoRight, Righttoleft);
    d.child("targetFailed", &T::missionFailed);
    d.child("Righttoleft/target", &T::target);
    d.child("Righttoleft/bg", &T::icon);
    MESSAGES(d, missionMoveOver, missionFailedOver);
}
