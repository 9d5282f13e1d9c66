/*
 * Turns the wording of a mission row into its kind and compares the hero's count of that kind with
 * the value the row asks for.
 */
#include "game/facade/progress/UIMissionSystem.h"
#include "game/facade/NimUIInterface.h"
#include "game/facade/progress/OlderRows.h"
#include "game/facade/progress/UIReadData.h"
#include <algorithm>

static constexpr std::string_view KINDS[] = {
    "金币",     "单局砍杀距离", "单局砍杀敌人", "单局砍杀野狼", "单局砍杀食尸鬼", "单局砍杀树人", "红色符石",
    "黄色符石", "蓝色符石",     "绿色符石",     "青色符石",     "人物等级",       "获得专属技能"};  // by missionType, from 1

missionType UIMissionSystem::getCurrentMissionType(std::string_view text) {
    // The match must be exact. "红色符石" stands at position 6 and so gives 7, Mission_Rune_Red;
    // unknown words give Mission_Null.
    const auto found = std::ranges::find(KINDS, text);
    return found == std::end(KINDS) ? missionType::Mission_Null : missionType(found - KINDS + 1);
}
bool UIMissionSystem::checkMissionState(int hero, int row) {
    const UIMissonConstruct& mission = UIReadData::get().mission(row);
    return NimUIInterface::instance->getCurrentMissionTypeValue(hero, getCurrentMissionType(mission.mission_Type)) >= mission.mission_value;
}
