#include "game/run_screens/MissionLine.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameDataManager.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/story/StoryCheck.h"

using Data = GameDataManager;

// Defend, chase, escort and the shower of coins: they end with the time.
static bool endsWithTime(int missionType) { return (missionType >= 11 && missionType <= 13) || missionType == 17; }

static Row<LevelMission> missionNow() {
    const int level = Data::getVali(G_DataType::Game_Level);
    const DatasClass& levels = *ModelLevel_ReadDatas::Alldata;
    const Row<LittleLevelData> played = level < 0 ? nullptr : levels.GetLittleLevelData(levelOf(level));
    return !played || played->unDoneMissionIds.empty() ? nullptr : levels.MissionList.row(played->unDoneMissionIds.front());
}

void MissionLine::enabled() {
    const Row<LevelMission> mission = missionNow();
    hasGoal = bool(mission);
    line->setActive(hasGoal);
    if (!hasGoal)
        return;
    icon->setPicture(mission->Mission_Icon);
    isTimed = endsWithTime(mission->Mission_type);
    shown = -1;
    frameStep(0);
    StoryInterface::current().MissionID = mission->Mission_Index;
    StoryCheck::instance->CheckGameStory();
}
void MissionLine::frameStep(float) {
    if (!hasGoal)
        return;
    const int value = max(Data::getVali(isTimed ? G_DataType::Game_Time_Remain : G_DataType::Task_Progress), 0);
    const int total = Data::getVali(G_DataType::Task_Total);
    if (value != shown || total != shownTotal)
        RefreshTaskInfo(value, total);
}
void MissionLine::RefreshTaskInfo(int value, int total) {
    shown = value;
    shownTotal = total;
    labTarget->setText(isTimed ? textOf("{:02}:{:02}", value % 3600 / 60, value % 60) : textOf("{}/{}", value, total));
    bar->setValue(total > 0 ? float(value) / float(total) : 0);
}

void MissionLine::describe(Description<MissionLine>& d) {
    using T = MissionLine;
    d.child("line", &T::line).child("line/icon", &T::icon).child("line/labTarget", &T::labTarget).child("line/bar", &T::bar);
}
