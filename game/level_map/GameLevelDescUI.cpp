#include "game/level_map/GameLevelDescUI.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Skeleton2D.h"
#include "engine/widgets/Sprite.h"
#include "game/core/PayConfigItem.h"
#include "game/core/PayLogInfo.h"
#include "game/core/RunChoice.h"
#include "game/core/Tips.h"
#include "game/events/partner/HollinUI.h"
#include "game/level_map/LevelDropItemUI.h"
#include "game/level_map/LevelRewardInDescUI.h"
#include "game/level_map/ModelLevel_AddPhysicles.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/VIPRewardUI.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/shop/PriceFace.h"
#include "game/ui/kit/CentredRow.h"
#include "game/vip/rules/VipManager.h"

static constexpr float DROP_BOX = 92;  // its height, with the gap below it
static constexpr int ENERGY_DEPTH = 250;

void GameLevelDescUI::Show(LevelId levelId, int specialFromLevel) { Show(RunChoice{RunChoice::MapLevel, levelId}, specialFromLevel); }
void GameLevelDescUI::Show(const RunChoice& choice, int specialFromLevel) {
    choice.announce();
    if (!LevelStart::find(choice))
        return Tips::show("本关暂未开启");
    const Ref<GameLevelDescUI> screen = open(Depth::OverDialog);
    screen->kind = choice.kind;
    screen->curLevelId = choice.level;
    screen->specialFromLevel = specialFromLevel;
    screen->RefreshPage();
}
const LittleLevelData& GameLevelDescUI::data() const { return *LevelStart::find({kind, curLevelId}); }

// --- What it shows ---

void GameLevelDescUI::RefreshPage() {
    const LittleLevelData& level = data();
    SetTitle(level.levelName);
    const bool isNumbered = level.id >= 1 && !LevelStart::inDungeon(level);
    labNumber->setText(textOf("{} · {}", isNumbered ? textOf("第{}关", level.id) : "特别关卡", level.levelDifficult));
    showCost();
    showTarget();
    const std::vector<DropItem> drops = ModelLevel_ReadDatas::Alldata->drops(level.curDropItemIds);
    LevelDropItemUI::fill(*rlDropItems, drops, nullptr);
    foldDropBox(drops.empty());
    const bool complete = level.LevelStatue() == LockState::Complete;
    mRewardUI->show(level, complete ? level.Star() : 0);
    if (complete)
        for (int star = 1; star <= LevelRewardInDescUI::STARS; ++star)
            mRewardUI->flag(star, star <= level.Star() ? "geted_icon" : "nogeted_icon");
    showWayIn();
    RefreshVIPPanel();
    const bool beginner = level.id == 1 && !complete;
    hit->setActive(beginner && ModelLevel_Gamelevel::self && ModelLevel_Gamelevel::self->showFingerInLevelDesc);
}
void GameLevelDescUI::refresh() {
    if (!LevelStart::find({kind, curLevelId}))  // Show() is still to name the level
        return;
    showCost();
    RefreshVIPPanel();
}
void GameLevelDescUI::showCost() {
    labCost->setText(textOf("消耗{}点", data().levelcost));
    rlCost->layOut();
}
void GameLevelDescUI::SetTitle(std::string_view text) { labTitle->setText(text); }
void GameLevelDescUI::ShowSnow() {
    instance->SkeletonSnowFight->node().setActive(true);
    instance->SkeletonSnowFight->reset();
}
void GameLevelDescUI::showTarget() {
    std::string target;
    for (const int id : data().unDoneMissionIds)
        if (const Row<LevelMission> mission = ModelLevel_ReadDatas::Alldata->MissionList.row(id))
            target += (target.empty() ? "" : ",") + mission->Mission_Desc;
    labTarget->setText(target);
    spTarget->setPicture(data().spriteName);
}
// A level without drops has a shorter dialog.
void GameLevelDescUI::foldDropBox(bool folds) {
    if (folds == !rlDrop->active())
        return;
    const float up = folds ? DROP_BOX : -DROP_BOX;
    rlDrop->setActive(!folds);
    lower->move({0, up, 0});
    panel->size.y -= up;
    window->move({0, -up / 2, 0});
}
void GameLevelDescUI::showWayIn() {
    const LockState state = LevelStart::refresh(data());
    btnStar->node().setActive(state != LockState::Lock);
    btnStar->setText(state == LockState::Close ? "暂未开启" : state == LockState::Complete ? "再次挑战" : "挑 战");
    btnStar->setPicture(state == LockState::Close ? "btn_grey" : "btn_yellow");
    rlUnlock->setActive(state == LockState::Lock);
    labNeedStar->setText(textOf("{}/{}", ModelLevel_Interface::GetGameStars(), data().levelOpenCondition));
    const PayConfigItem price{.priceInDiamond = LevelStart::UNLOCK_PRICE};
    unlockPrice->show(&price, "解 锁");
}
// What the next level of VIP would bring, as long as there is one.
void GameLevelDescUI::RefreshVIPPanel() {
    const VipManager& vip = VipManager::current();
    mVipRewardUI->show(data(), vip.getVipLevel() + int(vip.hasNextLevel()), vip.hasNextLevel());
}

// --- The start ---

void GameLevelDescUI::OnStart() {
    hit->setActive(false);
    const LockState state = LevelStart::refresh(data());
    if (state == LockState::Close)
        return Tips::show("本关暂未开启");
    if (state == LockState::Lock)
        return Tips::show("请先立即解锁该关卡!");
    const bool ofEdition = kind == RunChoice::EditionLevel;
    if (ofEdition && !HollinUI::enterExclusive(curLevelId.value))
        return;
    hide();
    if (ofEdition || !CheckNeedNoteUpgrade())
        dealStartGame();
}
bool GameLevelDescUI::CheckNeedNoteUpgrade() {
    const LevelStart::Hint hint = LevelStart::hint(data());
    if (hint.page)
        ModelLevel_Interface::getInterface()->ShowPage(hint.page, false, {this, &GameLevelDescUI::OnStartGame}, hint.itemId);
    return hint.page;
}
void GameLevelDescUI::dealStartGame() {
    if (!LevelStart::begin(data()))
        return void(ModelLevel_AddPhysicles::open(ENERGY_DEPTH));
    ModelLevel_Gamelevel::hide();
    HollinUI::enterGame(curLevelId.value);
    if (specialFromLevel > 0)
        GameEventDispatcher::dispatcherEvent(EnterSpecialLevel(specialFromLevel));
    ModelLevel_Interface::GameLevelDescPlay();
}
void GameLevelDescUI::OnClose() {
    RunChoice{RunChoice::MapLevel}.announce();
    close();
}

// --- Purchases ---

void GameLevelDescUI::dealUnlock(bool force, int addNum) {
    const bool unlocked = LevelStart::unlock(data(), addNum);
    showWayIn();
    if (unlocked || data().LevelStatue() != LockState::Lock)
        return;
    logInfo("钻石不足");
    if (!force)
        ModelLevel_Interface::getInterface()->payForStars({this, &GameLevelDescUI::OnUnlockResult}, LevelStart::PLACE);
}
void GameLevelDescUI::OnUnlockResult(bool success, int stars, int) {
    if (success)
        dealUnlock(true, stars);
}
void GameLevelDescUI::OnClickVIPButton() {
    VipManager::instance->BuyVIP(PayReason::Buy, -1, PayPos(LevelStart::PLACE), [screen = Ref(this)](bool, int, int) {
        if (screen)
            screen->RefreshVIPPanel();
    });
}

void GameLevelDescUI::describe(Description<GameLevelDescUI>& d) {
    using UI = GameLevelDescUI;
    CHILDREN(d, labNumber, labTarget, spTarget, labCost, rlCost, rlDropItems, rlDrop, window, lower, panel);
    d.child("panel/ribbon/labTitle", &UI::labTitle);
    d.child("rlBottom", &UI::mRewardUI);
    d.child("LayerVIP", &UI::mVipRewardUI);
    CHILDREN(d, btnStar, hit, rlUnlock, labNeedStar, unlockPrice, SkeletonSnowFight);
    MESSAGES(d, OnStart, OnUnlockLevel, OnClickVIPButton).message("ShowSnow", &UI::onShowSnow);
}
