#include "game/older/progress/Equipment.h"
#include "engine/base/Text.h"
#include "game/core/ItemID.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Tips.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/StoredProgress.h"
#include "game/facade/progress/UIMissionSystem.h"
#include "game/facade/progress/UIReadData.h"
#include "game/older/Older.h"
#include "game/older/progress/RewardManager.h"

enum RewardType { ATTACK = 1, HIT_POINTS, SKILL_COST, TOOL_TIME };  // the others are only shown

const char* Equipment::name() const { return UIconfig::Equip_name[hero][index]; }
const char* Equipment::picture() const { return UIconfig::gameAwardIcon1_name[hero][index]; }
const UIMissonConstruct& Equipment::condition(int number) const {
    const UIEquipConstruct* row = Older::tables().getCurrentEquipData(hero, index);
    return Older::tables().mission(row ? row->Conditions[std::size_t(number)] - 1 : -1);
}
std::vector<UIEquipConstruct::Reward> Equipment::rewards() const {
    const UIEquipConstruct* row = Older::tables().getCurrentEquipData(hero, index);
    return row ? row->Rewards : std::vector<UIEquipConstruct::Reward>();
}

bool Equipment::complete() const { return Older::ui().getMissionState(hero, index) == UIStateSet::Complete; }
bool Equipment::marked(int number) const { return Older::ui().getMissionConditionComplete(hero, index, number); }
int Equipment::progress(int number) const { return Older::ui().getCurrentMissionNum(hero, index, condition(number).mission_Type, number); }
void Equipment::mark(int number) const {
    const UIMissonConstruct& mission = condition(number);
    if (!marked(number) && mission.mission_expendable) {
        Older::ui().reduceCurrentMissionTypeValue(hero, UIMissionSystem::getCurrentMissionType(mission.mission_Type), mission.mission_value);
        Tips::show(textOf("装备任务完成：{}", mission.mission_desc));
    }
    Older::ui().SetMissionConditionComplete(hero, index, number, true);
}

static std::string claimKey(int hero, int index) { return textOf("EquipAdded_{}_{}", hero, index); }
bool Equipment::getEquipOnAdded(int hero, int index) { return ScrambledPreferences::GetInt(claimKey(hero, index)) == 1; }
void Equipment::setEquipOnAdded(int hero, int index, bool added) { ScrambledPreferences::Save(claimKey(hero, index), int(added)); }
bool Equipment::claimed() const { return RewardManager::HasGetReward(ItemID::Role1 + hero, index) || getEquipOnAdded(hero, index); }
bool Equipment::claim() const {
    if (claimed())
        return false;
    GetAllRewards();
    return true;
}
void Equipment::GetAllRewards() const {
    NimUIInterface& ui = Older::ui();
    const auto his = std::size_t(hero);
    RewardManager::setHasGetReward(ItemID::Role1 + hero, index);
    setEquipOnAdded(hero, index, true);
    for (const auto [type, value] : rewards())
        switch (type) {
        case ATTACK:
            ui.values().EquipAttackAdd[his] += value;
            ui.setRoleAttack(hero, ui.values().EquipAttackAdd);
            break;
        case HIT_POINTS: ui.AddEquipOnMaxHp(hero, value); break;
        case SKILL_COST:
            for (int& cost : ui.values().SkillCost[his])
                cost += value;
            ui.setRoleSkillCost(hero, ui.values().SkillCost);
            break;
        case TOOL_TIME:
            for (int& time : ui.values().ToolsTime[his])
                time += value;
            ui.setRoleToolsTime(hero, ui.values().ToolsTime);
            break;
        }
}

// A condition that costs something is paid only when both are met.
int Equipment::advance(int hero) {
    int last = -1;
    for (int index = 0; index < Older::EQUIPMENTS; ++index) {
        const Equipment equipment{hero, index};
        const UIEquipConstruct* row = Older::tables().getCurrentEquipData(hero, index);
        if (!row || equipment.complete())
            continue;
        bool both = true;
        for (const int number : {0, 1}) {
            const bool met = equipment.marked(number) || UIMissionSystem::checkMissionState(hero, row->Conditions[std::size_t(number)] - 1);
            if (met && !equipment.condition(number).mission_expendable)
                equipment.mark(number);
            both = both && met;
        }
        if (!both)
            continue;
        equipment.mark(0);
        equipment.mark(1);
        Older::ui().setMissionState(hero, index, UIStateSet::Complete);
        last = index;
    }
    return last;
}
