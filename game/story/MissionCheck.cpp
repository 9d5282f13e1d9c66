#include "game/story/MissionCheck.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Sprite.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/level_map/rules/StoryInterface.h"
#include <utility>

static constexpr float BANNER_STAYS = 1, DELAY = 2;  // seconds

static bool isAtStart(const PositionTween& banner) { return banner.node().localPosition().y == banner.from.y; }

void MissionCheck::ShowMissionInfo() {
    const StoryInterface& asked = StoryInterface::current();
    if (asked.getCurrentMissionValue() > 0)
        refreshMissionNum(asked.getCurrentMissionValue());
    const int id = asked.getCurMission();
    if (id == std::exchange(preMissionID, id))
        return;
    const Row<LevelMission> mission = ModelLevel_ReadDatas::Alldata->MissionList.row(id);
    showBoxes(bool(mission));
    if (!mission)
        return;
    reSetMission(*mission);
    for (const Ref<PositionTween>& box : {missionlefttorightkuang, missionrighttoleftkuang}) {
        box->duration = kuangTime;
        box->restart();
    }
}
void MissionCheck::reSetMission(const LevelMission& mission) {
    target->setText(mission.Mission_Desc);
    icon->setPicture(mission.Mission_Icon);
}
void MissionCheck::showBoxes(bool shown) {
    missionlefttorightkuang->node().setActive(shown);
    missionrighttoleftkuang->node().setActive(shown);
}

void MissionCheck::OnMissionStatueChange(MissionEvent& event) {
    StoryInterface::current().setCurMission(event.missionId);
    StoryInterface::current().setIsMissionEnd(true);
}

void MissionCheck::CheckMissionSystem() {
    StoryInterface& asked = StoryInterface::current();
    if (asked.getIsMissionFailed()) {
        asked.setIsMissionFailed(false);
        asked.setCurMission(StoryInterface::NONE);
        missionFailed->node().setActive(true);
        missionFailed->duration = CompleteTime;
        missionFailed->delay = 0;
        missionFailed->restart();
    }
    ShowMissionInfo();
}
void MissionCheck::missionFailedOver() {
    if (isAtStart(*missionFailed))
        return missionFailed->node().setActive(false);
    missionFailed->delay = BANNER_STAYS;
    missionFailed->playBack();
}

void MissionCheck::missionCompleteOver() {
    if (!isAtStart(*missionComplete))
        return after(BANNER_STAYS, &MissionCheck::MissionCompleteplay);
    missionComplete->node().setActive(false);
    resetMission();
}
void MissionCheck::MissionCompleteplay() { missionComplete->playBack(); }
void MissionCheck::rewardsAlphaOver() {
    missionRewards->child("mission")->setLocalPosition({});
    missionRewards->setActive(false);
    missionComplete->node().setActive(false);
}
Routine MissionCheck::Missiondelay(Ref<PositionTween> tp) {
    AWAIT(seconds(DELAY));
    tp->playBack();
}

void MissionCheck::describe(Description<MissionCheck>& d) {
    using T = MissionCheck;
    FIELDS(d, kuangTime, CompleteTime);
    d.child("lefttoRight", &T::missionlefttorightkuang).child("Righttoleft", &T::missionrighttoleftkuang);
    d.child("Righttoleft/target", &T::target).child("Righttoleft/bg", &T::icon);
    d.child("targetachieve", &T::missionComplete).child("missionReward", &T::missionRewards).child("targetFailed", &T::missionFailed);
    MESSAGES(d, missionMoveOver, missionFailedOver, missionCompleteOver, rewardsAlphaOver);
}
