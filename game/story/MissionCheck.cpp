#include "game/story/MissionCheck.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Sprite.h"
#include "game/core/RunChoice.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/run_screens/RunMission.h"
#include <utility>

static constexpr float BANNER_STAYS = 1, DELAY = 2;  // seconds

static bool isAtStart(const PositionTween& banner) { return banner.node().localPosition().y == banner.from.y; }

void MissionCheck::ShowMissionInfo() { announce(missionOfRun()); }
void MissionCheck::announce(const Row<LevelMission>& named) {
    const StoryInterface& asked = StoryInterface::current();
    if (asked.getCurrentMissionValue() > 0)
        refreshMissionNum(asked.getCurrentMissionValue());
    const int id = asked.getCurMission();
    if (id == std::exchange(preMissionID, id))
        return;
    if (named)
        mission = *named;
    const bool shown = id >= 1 && mission;
    showBoxes(shown);
    if (!shown)
        return;
    reSetMission(*mission);
    for (const Ref<PositionTween>& box : {missionlefttorightkuang, missionrighttoleftkuang}) {
        box->duration = kuangTime;
        box->restart();
    }
}
void MissionCheck::reSetMission(const LevelMission& shown) {
    target->setText(shown.Mission_Desc);
    icon->setPicture(shown.Mission_Icon);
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
    const DatasClass& levels = *ModelLevel_ReadDatas::Alldata;
    announce(levels.firstMission(levels.GetLittleLevelData(RunChoice::current().level)));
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
