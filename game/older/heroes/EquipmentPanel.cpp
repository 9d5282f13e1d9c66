#include "game/older/heroes/EquipmentPanel.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/OlderRows.h"
#include "game/facade/progress/StoredProgress.h"
#include "game/facade/progress/UIMissionSystem.h"
#include "game/facade/progress/UIReadData.h"
#include "game/older/Older.h"
#include "game/older/OlderPrice.h"
#include "game/older/UITipShow.h"
#include "game/older/heroes/UIUpdateHero.h"
#include <iterator>

static constexpr int QUICK_PRICES[Older::EQUIPMENTS] = {10, 10, 20, 20, 20, 30};  // yuan
static constexpr OlderPrice ALL_SIX{OlderPrice::Yuan, 68};
static constexpr float ABOVE_PRICE = 24, ALONE = 4;  // the height of the word on the button that completes
static constexpr int LAST_COUNTED_REWARD = 2;
static constexpr const char* REWARD_WORDS[] = {"普通攻击+{}",  "生命最大+{}",  "技能消耗 -{}%", "道具时间 +{}%",
                                               "死亡复活 +{}", "自动回蓝 +{}", "自动回血 +{}",  "减免伤害{}%"};  // by type, from 1

Equipment EquipmentPanel::shown() const { return {Older::hero(), clamp(ItemId, 0, Older::EQUIPMENTS - 1)}; }

void EquipmentPanel::enabled() {
    opening = true;
    SlidePanel::enabled();
    opening = false;
}

void EquipmentPanel::FlushAll() {
    if (ItemId < 0)
        return showButtons(true, true);
    const Equipment equipment = shown();
    CurEquipIcon->setPicture(equipment.picture());
    CurEquipName->setText(equipment.name());
    cost->setText(textOf("{}", QUICK_PRICES[equipment.index]));
    showRewards();
    showConditions();
    showStrip();
    showButtons(equipment.complete(), equipment.claimed());
}
void EquipmentPanel::showButtons(bool complete, bool claimed) {
    const auto look = [](bool usable) { return usable ? UIconfig::AwardsSpriteName : UIconfig::UnAwardsSpriteName; };
    getwords->setPicture(claimed ? UIconfig::alreadyWords : UIconfig::getWords);
    acheiveBtn->setPicture(look(complete && !claimed));
    quickone->setPicture(look(!claimed));
    cost->node().parent()->setActive(!complete);
    quickone->node().child("word")->setLocalPosition({0, complete ? ALONE : ABOVE_PRICE, 0});
}
void EquipmentPanel::showRewards() {
    std::vector<UIEquipConstruct::Reward> rewards = shown().rewards();
    rewards.resize(2);
    const auto value = [](UIEquipConstruct::Reward reward) {
        const UIReadData::RewardWords words = UIReadData::checkRewardType(reward.type);
        return reward.type ? textOf("{}{}{}", words.sign, reward.value, words.unit) : "";
    };
    reward_pro1->setText(UIReadData::checkRewardType(rewards[0].type).label);
    reward_pro2->setText(UIReadData::checkRewardType(rewards[1].type).label);
    reward_pro2->colour = rewards[1].type <= LAST_COUNTED_REWARD ? normal : Unnormal;
    reward_pros_value->setText(value(rewards[0]) + "\n" + value(rewards[1]));
}
void EquipmentPanel::GetRewardsCost(std::string_view kindText, bool expendable, int amount) {
    const missionType kind = UIMissionSystem::getCurrentMissionType(kindText);
    if (expendable && countsRunes(kind))
        Older::ui().AddPlayerCurrency(UICurrencyType(int(UICurrencyType::Red_Rune) + int(kind) - int(missionType::Mission_Rune_Red)), -amount);
}
void EquipmentPanel::showConditions() {
    const Equipment equipment = shown();
    for (const int number : {0, 1}) {
        const UIMissonConstruct& mission = equipment.condition(number);
        const int target = mission.mission_value, reached = equipment.progress(number);
        if (!opening && !equipment.complete() && !equipment.marked(number) && reached >= target) {
            GetRewardsCost(mission.mission_Type, mission.mission_expendable, target);
            Older::ui().SetMissionConditionComplete(equipment.hero, equipment.index, number, true);
        }
        const int done = equipment.complete() || equipment.marked(number) ? target : min(max(reached, 0), target);
        const Node& row = *(number ? mission2 : mission1);
        row.child("Missiondesc")->component<Label>()->setText(mission.mission_desc);
        row.child("MissionJoin")->component<Label>()->setText(textOf("{}/{}", done, target));
        row.child("progress")->component<ProgressBar>()->setValue(float(done) / float(max(target, 1)));
    }
    if (equipment.marked(0) && equipment.marked(1))
        Older::ui().setMissionState(equipment.hero, equipment.index, UIStateSet::Complete);
}
void EquipmentPanel::showStrip() {
    int index = 0;
    bool all = true;
    EquipsAllSystem->child("items")->eachBelow<Sprite>([&](Sprite& icon) {
        const Equipment equipment{Older::hero(), index++};
        icon.setPicture(equipment.picture());
        all = all && equipment.complete();
    });
    EquipsAllSystem->setActive(!all);
}

void EquipmentPanel::onAchieveAwards() {
    if (!rests() || ItemId < 0)
        return;
    if (!shown().complete())
        return refuseUnfinished();
    TimeToGetAllReward();
    FlushAll();
}
bool EquipmentPanel::CheckTipsShow(int heroItem, UIStateSet state) const {
    if (ItemManager::instance->level(heroItem) >= 1)
        return state == UIStateSet::Complete && shown().claimed();
    UITipShow::Show(UITipShow::SHOWINDEX_HEROLOCK);
    return true;
}
// A mission that is complete already costs nothing.
void EquipmentPanel::onQuickAcheive() {
    const Equipment equipment = shown();
    if (!rests() || ItemId < 0 || CheckTipsShow(Older::heroItem(), Older::ui().getMissionState(equipment.hero, equipment.index)))
        return;
    if (equipment.complete() || OlderPrice{OlderPrice::Yuan, QUICK_PRICES[equipment.index]}.pay())
        Older::ui().PlayerEquipQuickAchieve(equipment.hero, equipment.index);
}
void EquipmentPanel::TimeToGetAllReward() {
    if (const Equipment equipment = shown(); !equipment.claimed())
        GetAllRewards(equipment.hero, equipment.index);
    if (UIUpdateHero::isOpen())
        UIUpdateHero::instance->FlushAll();
}
void EquipmentPanel::GetAllRewards(int hero, int index) {
    const Equipment equipment{hero, index};
    equipment.GetAllRewards();
    int key = 0;
    for (const auto [type, value] : equipment.rewards())
        if (type >= 1 && type <= int(std::size(REWARD_WORDS)))
            drift(key++, textOf(REWARD_WORDS[type - 1], value));
}

void EquipmentPanel::BuyAllItems() {
    if (rests() && ALL_SIX.pay())
        EquipAllItems();
}
// The bonuses are counted anew, so that what was claimed before doesn't count twice.
void EquipmentPanel::EquipAllItems() {
    NimUIInterface& ui = Older::ui();
    const int hero = Older::hero();
    ui.ResetEquipOnMaxHp(hero);
    ui.ResetRoleAddAttack(hero);
    ui.ResetRoleSkillCost(hero);
    ui.ResetRoleToolsTime(hero);
    for (int index = 0; index < Older::EQUIPMENTS; ++index) {
        GetAllRewards(hero, index);
        ui.setMissionState(hero, index, UIStateSet::Complete);
    }
    if (UIUpdateHero::isOpen())
        UIUpdateHero::instance->FlushAll();
    FlushAll();
}

void EquipmentPanel::describe(Description<EquipmentPanel>& d) {
    using Own = EquipmentPanel;
    FIELDS(d, normal, Unnormal);
    d.child("tp/icon", &Own::CurEquipIcon)
        .child("tp/name", &Own::CurEquipName)
        .child("tp/mission1", &Own::mission1)
        .child("tp/mission2", &Own::mission2);
    d.child("tp/reward1", &Own::reward_pro1).child("tp/reward2", &Own::reward_pro2).child("tp/values", &Own::reward_pros_value);
    d.child("tp/acheiveBtn", &Own::acheiveBtn).child("tp/acheiveBtn/getwords", &Own::getwords).child("tp/quickone", &Own::quickone);
    d.child("tp/price/cost", &Own::cost).child("tp/all", &Own::EquipsAllSystem);
    MESSAGES(d, onAchieveAwards, onQuickAcheive, BuyAllItems);
}
