#include "game/older/run/RunMissions.h"
#include "engine/scene/Description.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/OlderRows.h"
#include "game/facade/progress/UIReadData.h"
#include "game/older/Older.h"
#include <utility>

static int countOf(const UIGameMisson& mission) {
    switch (mission.mission_Type) {
    case NimUIInterface::GameMission_Distance: return Older::ui().GetShowDistance();
    case NimUIInterface::GameMission_Enemies_Wolfes: return NimUIInterface::gameInterface->WolfCount();
    case NimUIInterface::GameMission_Enemies_Ghosts: return NimUIInterface::gameInterface->ShiguiCount();
    case NimUIInterface::GameMission_EnemiesTree: return NimUIInterface::gameInterface->ShuguaiCount();
    default: return Older::ui().getKillNumber();
    }
}

void RunMissions::frameStep(float dt) {
    NimUIInterface& ui = Older::ui();
    if (ui.getGamePauseState() || ui.getState() != GS_GAME_RUN)
        return;
    countKills();
    if (!underWay) {
        if ((untilNext -= dt) <= 0)
            begin();
        return;
    }
    const UIGameMisson& mission = Older::tables().gameMissions[std::size_t(row)];
    const int left = mission.mission_value - (countOf(mission) - countAtStart);
    ui.setCurrentMissonValue(left);
    if (left > 0)
        return;
    Older::tables().gameMissionsList.push_back({mission, true});
    ui.addHeroCoins(mission.mission_Rewards);
    ui.setBaoxiangNum(1);
    ui.setIsMissionEnd(true);
    underWay = false;
    untilNext = pause;
}
void RunMissions::countKills() {
    NimUIInterface& ui = Older::ui();
    const int now = ui.getKillNumber();
    if (now <= kills)
        return;
    ui.setEnemyDiedAddValue(ui.getEnemyDiedAddValue() + (now - kills) * energyPerKill);
    ui.SetSkillAddTime(true);
    ui.setBaoxiangNum(now / killsPerChest - kills / killsPerChest);
    kills = now;
}
void RunMissions::begin() {
    const std::vector<UIGameMisson>& all = Older::tables().gameMissions;
    if (row + 1 >= int(all.size()))
        return;
    const UIGameMisson& mission = all[std::size_t(++row)];
    underWay = mission.mission_value > 0;
    countAtStart = countOf(mission);
    Older::ui().setCurMission(underWay ? row + 1 : -1);
}
void RunMissions::endRun() {
    if (!std::exchange(underWay, false))
        return;
    Older::tables().gameMissionsList.push_back({Older::tables().gameMissions[std::size_t(row)], false});
    Older::ui().setIsMissionFailed(true);
}

void RunMissions::describe(Description<RunMissions>& d) { FIELDS(d, energyPerKill, killsPerChest, pause); }
