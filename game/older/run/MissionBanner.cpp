#include "game/older/run/MissionBanner.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/facade/progress/OlderRows.h"
#include "game/facade/progress/UIReadData.h"
#include "game/older/Older.h"
#include <iterator>
#include <utility>

static constexpr const char* ICONS[] = {"Item6", "Item2", "Item4", "Item5", "Scroll1", "Scroll2", "Scroll3", "Item6"};  // by type, from 1
static constexpr float STAY = 1;

static void play(Node& node) {
    node.setActive(true);
    Tween::restartBelow(node);
}

void MissionBanner::enabled() {
    for (const Ref<Node>& banner : {targetachieve, targetFailed, missionReward})
        banner->setActive(false);
}
void MissionBanner::frameStep(float) {
    NimUIInterface& ui = Older::ui();
    if (ui.getIsMissionEndd() || ui.getIsMissionFailed()) {
        run(tell(ui.getIsMissionEndd() ? targetachieve : targetFailed));
        ui.getIsMissionEndd() ? ui.setIsMissionEnd(false) : ui.setIsMissionFailed(false);
        ui.setCurMission(-1);
    }
    const std::vector<UIGameMisson>& all = Older::tables().gameMissions;
    const int mission = ui.getCurMission();
    if (mission < 1 || mission > int(all.size()))
        return hideMission();
    if (std::exchange(preMissionID, mission) != mission)
        reSetMission(all[std::size_t(mission - 1)]);
    if (ui.getCurrentMissionValue() > 0)
        refreshMissionNum(ui.getCurrentMissionValue());
}
void MissionBanner::hideMission() {
    preMissionID = -1;
    for (const Ref<Node>& part : {lefttoright, righttoleft, missionshow})
        part->setActive(false);
}
void MissionBanner::reSetMission(const UIGameMisson& row) {
    const char* picture = ICONS[clamp(row.mission_Type, 1, int(std::size(ICONS))) - 1];
    icon->setPicture(picture);
    smallIcon->setPicture(picture);
    words->setText(textOf("{}{}", row.mission_desc, row.mission_value));
    rewards->setText(textOf("奖励：金币x{}", row.mission_Rewards));
    earned->setText(rewards->text());
    total = row.mission_Totalvalue;
    refreshMissionNum(row.mission_value);
    play(*lefttoright);
    play(*righttoleft);
}
void MissionBanner::refreshMissionNum(int left) { missionLabel->setText(textOf("{}/{}", total - left, total)); }
void MissionBanner::missionMoveOver() {
    lefttoright->setActive(false);
    righttoleft->setActive(false);
    missionshow->setActive(true);
}

Routine MissionBanner::tell(Ref<Node> banner) {
    PositionTween& drop = *banner->component<PositionTween>();
    drop.duration = CompleteTime;
    play(*banner);
    AWAIT(seconds(CompleteTime + STAY));
    drop.playBack();
    if (banner == targetachieve)
        play(*missionReward);
    AWAIT(seconds(CompleteTime));
    banner->setActive(false);
    missionReward->setActive(false);
}

void MissionBanner::describe(Description<MissionBanner>& d) {
    FIELDS(d, CompleteTime);
    CHILDREN(d, lefttoright, righttoleft, missionshow, targetachieve, targetFailed, missionReward, words, rewards, missionLabel, earned, icon,
             smallIcon);
    MESSAGES(d, missionMoveOver);
}
