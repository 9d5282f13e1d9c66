#include "game/older/run/UIGameRun.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "engine/widgets/WidthTween.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/dialogs/NoticeUI.h"
#include "game/facade/UISkillType.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/OlderRows.h"
#include "game/facade/progress/UIReadData.h"
#include "game/older/Older.h"
#include "game/older/progress/OlderSkills.h"
#include "game/older/run/UIGameTools.h"
#include "game/older/run_end/UIGameDieOver.h"
#include "game/older/run_end/UIGamePause.h"
#include "game/older/shops/UIGameRunToolsShop.h"
#include <cmath>

static constexpr const auto& game = NimUIInterface::gameInterface;
static constexpr float FIRST_TOOL_Y = -240, TOOL_GAP = 115, OUT_X = 90, BACKGROUND_X = -150;
static constexpr float PARKED_SCALE = 0.8f, PULSE_SCALE = 1.2f, PULSE_TIME = 0.5f, SHRINK_TIME = 0.05f;
static constexpr int PACK_ROW = 0;  // of the tool table; those of the four tools follow

void UIGameRun::Show() {
    open();
    Older::ui().setState(GS_GAME_RUN);
}
void UIGameRun::resume() {
    Show();
    instance->FlushAll();
    Older::pause(false);
}

// Hiding ends the routines that move the tools.
void UIGameRun::enabled() {
    for (int slot = 0; slot < TOOLS; ++slot)
        if (Older::ui().getToolsIndex(slot) > Requested)
            Older::ui().setToolsIndex(toolOf(slot), Parked);
    FlushAll();
}
void UIGameRun::frameStep(float) {
    KillEnemyNum->setText(textOf("{}", Older::ui().getKillNumber()));
    CheckToolsBtn();
    if (game->CurHp() != shownHp) {
        if (game->CurHp() < shownHp)
            Older::ui().setRoleHurt(true);
        showLife();
    }
    CheckSkillReserve();
    if (Older::ui().isGameOver() && !Older::ui().getGamePauseState()) {
        Older::pause(true);
        UIGameDieOver::Show();
    }
}

// --- What it shows ---

void UIGameRun::FlushAll() {
    herohead->setPicture(UIconfig::gameRunHead[Older::hero()]);
    for (int slot = 0; slot < Older::SLOTS; ++slot)
        skillBgSet(Older::hero(), slot);
    for (int slot = 0; slot < TOOLS; ++slot)
        ToolsBtn[std::size_t(slot)]->child("number")->component<Label>()->setText(textOf("{}", Older::ui().GetPlayerCurrency(toolOf(slot))));
    showEnergy();
    showLife();
}
// The run's hit points are lives; the label scales them to those of the older hero table.
void UIGameRun::showLife() {
    const int level = Older::heroLevel();
    const int most = level < UIconfig::RoleMaxLevel
                         ? Older::ui().getCurrentRoleMaxHp(Older::heroItem(), level)
                         : Older::tables().role(Older::hero(), level).RoleMaxHp + Older::ui().GetEquipOnMaxHp(Older::hero());
    shownHp = game->CurHp();
    HP->setValue(float(shownHp) / float(max(GameDataManager::getVali(G_DataType::Health_Max), 1)));
    hpLabel->setText(textOf("{}/{}", int(std::ceil(HP->value() * float(most))), most));
}
void UIGameRun::showEnergy() {
    MP->setValue(float(MpValue) / FULL_ENERGY);
    mpLabel->setText(textOf("{}/{}", MpValue, FULL_ENERGY));
}
void UIGameRun::addMp(int delta) { MpValue = clamp(MpValue + delta, 0, FULL_ENERGY); }
void UIGameRun::CheckMPUpdate() {
    if (!Older::ui().getIsSkillAddTime())
        return;
    showEnergy();
    UIGameTools::self->setSkillRefreshTime(true);
}
Routine UIGameRun::skillFlute(Ref<Sprite> sprite, Ref<ProgressBar> bar) {
    constexpr float DRAINING = 0.3f;
    const float width = sprite->size.x;
    WidthTween& tween = WidthTween::begin(sprite->node(), 0, DRAINING);
    AWAIT(seconds(DRAINING));
    tween.stop();
    bar->setValue(0);
    sprite->size.x = width;
}

// --- Skills ---

static OlderSkills::Icon skillIn(int hero, int slot) { return OlderSkills::iconOf(Older::ui().getHeroSkillType(hero, slot), hero); }

void UIGameRun::skillBgSet(int hero, int slot) {
    Node& button = *skillbtn[std::size_t(slot)];
    button.setActive(Older::ui().getHeroSkillType(hero, slot) != UISkillType::Skill_null);
    button.child("Background")->component<Sprite>()->setPicture(skillIn(hero, slot).picture());
}
void UIGameRun::CheckSkillReserve() {
    const int state = Older::ui().getState();
    const bool ready = MpValue >= FULL_ENERGY && state != GS_GAME_DIEOVER && state != GS_GAME_OVER_ACCOUNT;
    for (const Ref<Node>& button : skillbtn) {
        ScaleTween& pulse = *button->component<ScaleTween>();
        if (pulse.on() == ready)
            continue;
        pulse.rewind();
        pulse.switchOn(ready);
    }
}
void UIGameRun::useSkill(int slot) {
    NimUIInterface& ui = Older::ui();
    const UISkillType type = ui.getHeroSkillType(Older::hero(), slot);
    const bool own = isOwnSkill(type);
    const UISkillDataConstruct* row = skillIn(Older::hero(), slot).row(own ? ui.getHeroSkillLevel(Older::hero(), slot) : 0);
    if (MpValue < FULL_ENERGY || !row || !ui.SetSkillValue(type, own ? row->property_value_exclusive : row->property_value_Unexclusive))
        return;
    ui.setEnemyDiedAddValue(-row->SkillCost);
    ui.SetSkillAddTime(true);
}

// --- Tools ---

void UIGameRun::ResetDatas() {
    for (int slot = 0; slot < TOOLS; ++slot)
        Older::ui().setToolsIndex(toolOf(slot), Parked);
}
void UIGameRun::SetToolsVisible(bool visible) {
    ResetDatas();
    isToolsShow = visible;
    showTools(visible);
}
void UIGameRun::showTools(bool shown) { tools->setActive(shown); }

void UIGameRun::CheckToolsBtn() {
    for (int slot = 0; slot < TOOLS; ++slot) {
        const int state = Older::ui().getToolsIndex(slot);
        if (state == Parked && ToolsBtn[std::size_t(slot)]->localPosition().x != 0)
            run(parkTool(slot));
        else if (state == Requested)
            return run(offerTool(slot));
    }
}
void UIGameRun::slideTool(int slot, bool out) {
    const float y = FIRST_TOOL_Y - TOOL_GAP * float(slot), x = out ? OUT_X : 0, time = out ? comeoutTime : getoutTime;
    Older::ui().setToolsIndex(toolOf(slot), out ? SlidingOut : SlidingBack);
    PositionTween::begin(*ToolsBtn[std::size_t(slot)], {x, y, 0}, time);
    PositionTween::begin(*ToolsBtn_bgs[std::size_t(slot)], {BACKGROUND_X + x, y, 0}, time);
}
Routine UIGameRun::offerTool(int slot) {
    slideTool(slot, true);
    AWAIT(seconds(comeoutTime));
    if (Older::ui().getToolsIndex(slot) != SlidingOut)
        co_return;
    Older::ui().setToolsIndex(toolOf(slot), Out);
    ScaleTween::begin(*ToolsBtn[std::size_t(slot)], {PULSE_SCALE, PULSE_SCALE, 1}, PULSE_TIME).repeat = Repeat::PingPong;
    AWAIT(seconds(scaleTime));
    if (Older::ui().getToolsIndex(slot) == Out)
        AWAIT(parkTool(slot));
}
Routine UIGameRun::parkTool(int slot) {
    ScaleTween::begin(*ToolsBtn[std::size_t(slot)], {PARKED_SCALE, PARKED_SCALE, 1}, SHRINK_TIME).repeat = Repeat::Once;
    slideTool(slot, false);
    AWAIT(until([this, slot] { return ToolsBtn[std::size_t(slot)]->localPosition().x == 0 || Older::ui().getToolsIndex(slot) != SlidingBack; }));
    if (Older::ui().getToolsIndex(slot) == SlidingBack)
        Older::ui().setToolsIndex(toolOf(slot), Parked);
}

// Without the tool, a parked button opens the shop, and an offered one sells the pack at once.
void UIGameRun::useTool(UICurrencyType tool) {
    NimUIInterface& ui = Older::ui();
    const int slot = int(tool) - int(toolOf(0));  // below 0 for the transformation, which has none
    if (!game->CheckUseItem(tool))
        return;
    if (ui.CostCurrency(tool, 1)) {
        if (tool == UICurrencyType::Tools5_YijiBisha)
            ui.RunClickLeft_YiJiBiSha();
        else
            game->UseTool(tool, float(Older::tables().tool(max(slot, 0) + 1).toolsUseTime));
        if (slot >= 0)
            ui.setToolsIndex(tool, Parked);
        return FlushAll();
    }
    if (slot < 0 || ToolsBtn[std::size_t(slot)]->localPosition().x == 0)
        return onClickToToolsShop();
    const UIToolsConstruct& pack = Older::tables().tool(PACK_ROW);
    NoticeUI::Show(
        [](bool buys) {
            if (buys)
                UIGameRunToolsShop::buy(PACK_ROW);
        },
        {NoticePanelType::DoubleButton, textOf("{}：{}\n{}元", pack.toolsName, pack.toolsDesc, pack.toolsPrice)});
    ui.setGameRunPause(true, NoticeUI::instance.get());  // until the dialog is gone
}

void UIGameRun::onpause() {
    Older::dialogSound();
    if (Older::ui().getGamePauseState())
        return logDetail("current game state is already pause!!!");
    Older::pause(true);
    Older::ui().setTipsShowIndex(-1);
    UIGamePause::Show();
}
void UIGameRun::onClickToToolsShop() {
    if (Older::ui().getGamePauseState())
        return;
    Older::pause(true);
    UIGameRunToolsShop::Show();
}

void UIGameRun::describe(Description<UIGameRun>& d) {
    FIELDS(d, skillbtn, ToolsBtn, ToolsBtn_bgs, comeoutTime, getoutTime, scaleTime);
    CHILDREN(d, herohead, KillEnemyNum, hpLabel, mpLabel, HP, MP, tools);
    MESSAGES(d, onpause, onClickToToolsShop, OnClickTools_Protect, OnClickTools_DoubleAttack, OnClickTools_HpRecovery, OnClickTools_YiJiBiSha,
             OnClickTools_Wudi, onClickItemTool1, onClickItemTool2);
}
