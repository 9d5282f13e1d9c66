#include "game/level_map/GameLevelOverUI.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PayLogInfo.h"
#include "game/core/PendingRewards.h"
#include "game/core/RunChoice.h"
#include "game/events/partner/HollinUI.h"
#include "game/level_map/ExpChangePlayPanel.h"
#include "game/level_map/LevelOverRewardUI.h"
#include "game/level_map/LevelRewardInDescUI.h"
#include "game/level_map/LevelRewardItemUI.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/ResultStars.h"
#include "game/level_map/VIPRewardUI.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/loading/LoadingInGame.h"
#include "game/run_screens/GameRunUI.h"
#include "game/ui/CountUp.h"
#include "game/ui/UIManager.h"
#include "game/vip/rules/VipManager.h"

using Data = GameDataManager;
static constexpr float BONUS_TIP_AFTER = 0.2f, REWARDS_AFTER = 0.2f, VIP_AFTER = 0.3f;  // seconds
static constexpr float BONUS_TIP_AT = -590;                                             // below the buttons: the stars stay free
static constexpr int PROMPT_CHANCE = 50;                                                // percent of all restarts, of a hero who can grow
static constexpr int LAST_PROMPTED_LEVEL = 4;                                           // of the hero

static ModelLevel_Game_UI_Connector& game() { return *ModelLevel_Interface::getInterface(); }

void GameLevelOverUI::Show() {
    if (isOpen())
        return;
    const RunChoice run = RunChoice::current();
    if (!LevelStart::find(run)) {
        logError("level {} has ended, and no table knows it", run.level.value);
        game().OnLevelResult(false);
        return game().NextLevel();
    }
    const Ref<GameLevelOverUI> screen = open();
    screen->kind = run.kind;
    screen->curLevelId = run.level;
    screen->Refresh();
    if (screen->result.stars > 0)
        HollinUI::gameOverSave(run.level.value);
}
const LittleLevelData& GameLevelOverUI::data() const { return *LevelStart::find({kind, curLevelId}); }
void GameLevelOverUI::setUp() {
    stars->landed = {this, &GameLevelOverUI::OnStarLanded};
    LoadingInGame::Prepare();
}

void GameLevelOverUI::Refresh() {
    checkResult();
    showStarRows();
    showFigures();
    showButtons();
    RefreshReward();
    RefreshVIPPanel();
    after(BONUS_TIP_AFTER, &GameLevelOverUI::ShowCoinAddAlertTip);
}
void GameLevelOverUI::checkResult() {
    const LittleLevelData& level = data();
    result = LevelResult::finish(level);
    result.addVipRewards(level);
    game().OnLevelResult(result.won);
    game().PlayResultMusic(result.won, false);
    if (const Ref<ModelLevel_Gamelevel> map = ModelLevel_Gamelevel::self) {
        map->showScrollAnima = result.openedNext;
        if (result.starsGained > 0)
            game().SetNeedFlyStarNum(result.starsGained);
    }
}
void GameLevelOverUI::CheckStar() { result.checkStar(data(), LevelResult::Outcome::ofRun().measure); }

// --- What it shows ---

// Stars that the player had before are flagged at once, new ones as they land.
void GameLevelOverUI::showStarRows() {
    const LittleLevelData& level = data();
    const int before = min(level.Star() - result.starsGained, LevelRewardInDescUI::STARS);
    mRewardUI->show(level, LevelResult::paysOnce(level) ? before : 0);
    for (int star = 1; star <= before; ++star)
        mRewardUI->flag(star, "reached");
}
void GameLevelOverUI::showFigures() {
    labScore->count(Data::getVali(G_DataType::Score_Game, 0));
    labScoreAdd->count(Data::getVali(G_DataType::Score_Game, 1));
    labCoins->count(Data::getVali(G_DataType::Coin_Collection));
}
void GameLevelOverUI::RefreshReward() {
    rlWin->setActive(result.won);
    rlLose->setActive(!result.won);
    std::vector<DropItem> found = ModelLevel_ReadDatas::Alldata->drops(data().curDropItemIds);
    for (DropItem& drop : found)
        drop.Item_num = LevelResult::found(drop);
    std::erase_if(found, [](const DropItem& drop) { return drop.Item_num < 1; });
    LevelDropItemUI::fill(*rlDropItems, found, "x");
    isLocked = result.won;
    if (result.won)
        stars->play(result.stars, {this, &GameLevelOverUI::checkNeedShowReward});
}
bool GameLevelOverUI::perfect() const { return result.won && result.stars == LevelRewardInDescUI::STARS; }
void GameLevelOverUI::showButtons() {
    buttonNormal->setActive(curLevelId.value >= 1);
    buttonSpecial->setActive(curLevelId.value < 1);
    comfort->setActive(!result.won);
    btnLeft->setText(perfect() ? "精英训练" : "重新挑战");
    btnRight->setText(result.won ? "下一关" : "精英训练");
    btnLeft->setPicture(result.won ? "btn_blue" : "btn_yellow");
    btnRight->setPicture(result.won ? "btn_yellow" : "btn_blue");
}
void GameLevelOverUI::ShowCoinAddAlertTip() {
    const int coins = Data::getVali(G_DataType::Coin_Collection);
    if (const int bonus = game().GetRealCoin(coins) - coins; bonus >= 1)
        UIManager::instance->showAlertTipAt(textOf("额外获得加成金币X{}", bonus), BONUS_TIP_AT);
}
void GameLevelOverUI::refresh() {
    const int vipLevel = VipManager::instance->getVipLevel();
    if (const Row<LittleLevelData> level = LevelStart::find({kind, curLevelId}))  // else Show() is still to name it
        mVipRewardUI->show(*level, max(vipLevel, 1), vipLevel == 0);
}
void GameLevelOverUI::RefreshVIPPanel() {
    refresh();
    if (showPlayVIPReward && VipManager::instance->getVipLevel() > 0)
        PlayGetVIPReward();
}

// --- The steps after a win ---

void GameLevelOverUI::OnStarLanded(int star) { mRewardUI->stamp(star, "reached"); }
void GameLevelOverUI::checkNeedShowReward() {
    isLocked = result.pending;
    if (result.pending)
        return ShowReward(result.stars);
    showPlayVIPReward = true;
    after(VIP_AFTER, &GameLevelOverUI::RefreshVIPPanel);
}
void GameLevelOverUI::ShowReward(int star) {
    if (star >= 1 && star <= LevelRewardInDescUI::STARS)
        mRewardUI->stamp(star, "reached");
    after(REWARDS_AFTER, &GameLevelOverUI::ShowRewardAnima);
}
void GameLevelOverUI::ShowRewardAnima() {
    isLocked = false;
    LevelOverRewardUI::Show(result.rewards, {this, &GameLevelOverUI::ShowGrowLineChangePlayUI}, RewardType::TypeComm, true,
                            std::exchange(result.pending, 0));
}
void GameLevelOverUI::PlayGetVIPReward() {
    if (result.vipPending)
        ShowVIPReward();
    else
        showTrainGain();
}
void GameLevelOverUI::ShowVIPReward() {
    LevelOverRewardUI::Show(result.vipDrops, {this, &GameLevelOverUI::GetVIPReward}, RewardType::TypeVIP, true, std::exchange(result.vipPending, 0));
}
void GameLevelOverUI::EndAnima() { stars->stop(); }
void GameLevelOverUI::ShowGrowLineChangePlayUI() {
    if (VipManager::instance->getVipLevel() > 0)
        return checkNeedShowReward();
    showPlayVIPReward = true;
    showTrainGain();
}
void GameLevelOverUI::showTrainGain() {
    const int level = game().GetTrainLevelCur(), levels = game().GetTrainLevelAdd();
    const float share = game().GetTrainExpRationCur(), rise = game().GetTrainExpRationAdd();
    game().resetPrevData();
    if (levels != 0)
        ExpChangePlayPanel::Show(level, level + levels, share, share + rise);
}

// --- Buttons ---

static bool heroCanGrow() {
    const int weapon = Data::getVali(G_DataType::Weapon_Id);
    return weapon < 1 || !game().isRoleWeaponMax(weapon) || ItemManager::instance->level(Data::getCurrentRoleId()) <= LAST_PROMPTED_LEVEL;
}
void GameLevelOverUI::OnClickBtnLeft() {
    const bool atRest = !result.won || showPlayVIPReward;  // else rewards would open over the prompt
    if (perfect())
        game().ShowTrainUI(true);
    else if (atRest && heroCanGrow() && Random::current().happens(PROMPT_CHANCE))
        game().ShowPage(ModelLevel_Game_UI_Connector::AnyNoteAtRestart, false, {this, &GameLevelOverUI::DealReStart}, std::string(btnLeft->text()));
    else
        DealReStart();
}
void GameLevelOverUI::OnClickBtnRight() {
    if (result.won)
        DealNextLevel();
    else
        game().ShowTrainUI(true);
}
void GameLevelOverUI::OnClickBuyVIP() {
    VipManager::instance->BuyVIP(PayReason::Buy, -1, PayPos::关卡结算界面, [screen = Ref(this)](bool, int, int) {
        if (!screen)
            return;
        screen->result.addVipRewards(screen->data());
        screen->RefreshVIPPanel();
    });
}
void GameLevelOverUI::OnClose() {
    if (isLocked)
        return;
    game().PlayResultMusic(result.won, true);
    EndAnima();
    DealNextLevel();
}

void GameLevelOverUI::DealNextLevel() {
    leave();
    if (ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->ToLittleScroll = true;
    game().NextLevel();
}
void GameLevelOverUI::DealReStart() {
    logInfo("胜利重新开始游戏");
    GameRunUI::Hide(true);
    leave();
    if (ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->ToLittleScroll = false;
    game().ReStartGame();
}
void GameLevelOverUI::leave() {
    if (PendingRewards::collect(result.pending))
        LevelRewardItemUI::tell(result.rewards);
    if (PendingRewards::collect(result.vipPending))
        LevelRewardItemUI::tell(result.vipDrops);
    close();
}

void GameLevelOverUI::describe(Description<GameLevelOverUI>& d) {
    using UI = GameLevelOverUI;
    CHILDREN(d, rlWin, rlLose);
    d.child("rlStars", &UI::stars);
    CHILDREN(d, labScore, labScoreAdd, labCoins, rlDropItems);
    d.child("rlBottom", &UI::mRewardUI);
    d.child("LayerVIP", &UI::mVipRewardUI);
    CHILDREN(d, buttonNormal, buttonSpecial, btnLeft, btnRight, comfort);
    MESSAGES(d, OnClickBtnLeft, OnClickBtnRight, OnClickBtnMiddle, OnClickBuyVIP);
}
