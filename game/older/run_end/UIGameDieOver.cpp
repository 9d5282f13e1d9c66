#include "game/older/run_end/UIGameDieOver.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/OlderRows.h"
#include "game/facade/progress/UIMissionSystem.h"
#include "game/facade/progress/missionType.h"
#include "game/older/Older.h"
#include "game/older/OlderMenus.h"
#include "game/older/OlderPrice.h"
#include "game/older/heroes/UIGameRunUpdateItem.h"
#include "game/older/progress/Equipment.h"
#include "game/older/run/RunMissions.h"
#include "game/older/run/UIGameRun.h"
#include "game/older/run_end/UICard.h"
#include "game/older/run_end/UIGameAccount.h"
#include <algorithm>

static constexpr int DEPTH = 100, CONTINUE_STEP = 5;    // diamonds: the price of the first continue, and the rise with each
static constexpr float BELOW_FIGURE = -17, ALONE = 30;  // y of the hint's last line

namespace {
struct HintWords {
    missionType kind;
    const char *before, *after;
};
}  // namespace
using enum missionType;
static constexpr const char *TO_KILL = "距离专属装备，仅需砍杀", *TO_COLLECT = "距离专属装备，仅需收集";
static constexpr HintWords HINTS[] = {{Mission_RunDistance, "距离专属装备，仅需", "米"},
                                      {Mission_MaxKillEnemy, TO_KILL, "个敌人"},
                                      {Mission_MaxKillEnemy_Wolf, TO_KILL, "个野狼"},
                                      {Mission_MaxKillEnemy_Ghoul, TO_KILL, "个食尸鬼"},
                                      {Mission_MaxKillEnemy_Tree, TO_KILL, "个树人"},
                                      {Mission_Rune_Red, TO_COLLECT, "个红色符石"},
                                      {Mission_Rune_Yellow, TO_COLLECT, "个黄色符石"},
                                      {Mission_Rune_Blue, TO_COLLECT, "个蓝色符石"},
                                      {Mission_Rune_Green, TO_COLLECT, "个绿色符石"},
                                      {Mission_Rune_Cyan_blue, TO_COLLECT, "个青色符石"},
                                      {Mission_RoleLevel, "获得专属装备只需升级人物", "次"},
                                      {Mission_GetOwnSkillNum, "拥有专属技能", "个，即可获得专属装备"},
                                      {Mission_MaxScore, "距离专属装备，仅需积分", "分，即可免费获得"},
                                      {Mission_MaxCombo, "距离专属装备，仅需连击", "次连击，即可免费获得"}};

static OlderPrice continuePrice() { return {OlderPrice::Diamonds, CONTINUE_STEP * (OlderMenus::get().DieContinueTime + 1)}; }

void UIGameDieOver::Show() {
    Older::ui().setState(GS_GAME_DIEOVER);
    open(DEPTH);
}
void UIGameDieOver::enabled() {
    RunPanel::enabled();
    FlushAll();
}
bool UIGameDieOver::RefreshItemState() {
    const int won = Equipment::advance(Older::hero());
    if (won < 0)
        return false;
    UICard::setOpenId(won);
    setMissionComplete(true);
    return true;
}
void UIGameDieOver::setMissionComplete(bool complete) { OlderMenus::get().missionComplate = complete; }

void UIGameDieOver::FlushAll() {
    RefreshItemState();
    const int level = Older::heroLevel();
    roleLevelIcon->setPicture(level < Older::TOP_LEVEL ? UIconfig::menulevelmoreIcon[level] : "");
    continueCost->setText(textOf("{}", continuePrice().amount));
    Equipment next{Older::hero(), 0};
    while (next.complete() && next.claimed() && next.index + 1 < Older::EQUIPMENTS)
        ++next.index;
    ItemId = next.complete() && next.claimed() ? -1 : next.index;
    lockObj->setActive(ItemId >= 0);
    UpdateEquipData(next);
    showHint(next);
}
void UIGameDieOver::UpdateEquipData(const Equipment& equipment) {
    EquipIcon->setPicture(equipment.picture());
    equipName->setText(equipment.name());
}
// The first condition that is still open decides.
void UIGameDieOver::showHint(const Equipment& equipment) {
    HintWords words{Mission_Null, "", "继续游戏可提高符石获取率"};
    int missing = 0;
    for (int number = 0; number < 2 && missing <= 0 && !equipment.complete(); ++number) {
        const UIMissonConstruct& mission = equipment.condition(number);
        missing = equipment.marked(number) ? 0 : mission.mission_value - equipment.progress(number);
        if (missing <= 0)
            continue;
        const auto known = std::ranges::find(HINTS, UIMissionSystem::getCurrentMissionType(mission.mission_Type), &HintWords::kind);
        words = known == std::end(HINTS) ? HintWords{Mission_Null, "", ""} : *known;
    }
    interpolationDesc->setText(words.before);
    interpolation->setText(missing > 0 ? textOf("{}", missing) : "");
    interpolationDesc1->setText(words.after);
    interpolationDesc1->node().setLocalPosition({0, missing > 0 ? BELOW_FIGURE : ALONE, 0});
}

void UIGameDieOver::OnClose() {
    leave(LEFT, [] {
        if (UIGameRun::instance)
            UIGameRun::instance->node().component<RunMissions>()->endRun();
        OlderMenus::get().refreshMissionShow = true;
        UIGameAccount::Show();
    });
}
void UIGameDieOver::OnContinueGame() {
    if (!leaving() && continuePrice().pay())
        OnReviveSuccess();
}
void UIGameDieOver::OnReviveSuccess() {
    ++OlderMenus::get().DieContinueTime;
    leave(RIGHT, [] {
        Older::ui().ContinueGame();
        UIGameRun::resume();
    });
}
void UIGameDieOver::OnEquipItem() {
    if (ItemId >= 0 && leave(LEFT))
        UIGameRunUpdateItem::open(UPGRADE_DEPTH)->showItem(ItemId);
}

void UIGameDieOver::describe(Description<UIGameDieOver>& d) {
    CHILDREN(d, continueCost, interpolation, interpolationDesc, interpolationDesc1, equipName, roleLevelIcon, EquipIcon, lockObj);
    MESSAGES(d, OnContinueGame, OnEquipItem, OnUpdateHero, OnGameAgain);
}
