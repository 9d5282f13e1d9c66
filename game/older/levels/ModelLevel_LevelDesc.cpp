#include "game/older/levels/ModelLevel_LevelDesc.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemID.h"
#include "game/core/RunChoice.h"
#include "game/core/Tips.h"
#include "game/level_map/ModelLevel_AddPhysicles.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/GameStringConfig.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/level_map/rules/LittleLevelData.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/older/levels/LevelSuggestion.h"

static constexpr int ENERGY_DEPTH = 250;

void ModelLevel_LevelDesc::Show(LevelId level) {
    if (!exists(level))
        return logWarning("there is no level {} to describe", level.value);
    open()->curLevelId = level;
    instance->Flush();
}
void ModelLevel_LevelDesc::Flush() {
    const GameStringConfig& texts = *GameStringConfig::self;
    const bool complete = level().LevelStatue() == LockState::Complete, locked = level().LevelStatue() == LockState::Lock;
    levelID_name->setText(textOf("第{}关  ·  {}", level().id, level().levelName));
    curLevelState->setText(complete ? texts.gameAgain : texts.gameNewState);
    refresh();
    reWardNo->setActive(complete);
    showLevel(level().Star(), false);
    LockObj->setActive(locked);
    isGuidUpgrade = !locked && level().id == collectWeaponLevelId && !ModelLevel_Gamelevel::hasNoticeForLevel(level().id);
    if (isGuidUpgrade)
        ModelLevel_Gamelevel::NoteForLevel(level().id);
    if (locked)
        showLock();
    else if (suggestion->choose(isGuidUpgrade ? LevelSuggestion::FirstWeapon : LevelSuggestion::Anything).flag)
        isGuidUpgrade = false;
    note->setText("这把武器属于你的专属武器，只属于你一个人哦，快去领取吧。");
    mFinger->setActive(isGuidUpgrade);
}
void ModelLevel_LevelDesc::refresh() {
    if (exists(curLevelId))
        cost->setText(textOf("{}", level().levelcost));
}
void ModelLevel_LevelDesc::setUp() { GameEventDispatcher::addListener(this, &ModelLevel_LevelDesc::OnItemChange); }
void ModelLevel_LevelDesc::OnItemChange(ItemCountChangeEvent& event) {
    if (event.itemId == ItemID::Coin)
        showStars();
}
void ModelLevel_LevelDesc::showStars() {
    LockInformation->setText(textOf("{}/{}", ModelLevel_Interface::GetGameStars(), level().levelOpenCondition));
}
void ModelLevel_LevelDesc::showLock() {
    showStars();
    suggestion->offerUnlock(level().LevelStatue() != LockState::Lock);
}
void ModelLevel_LevelDesc::disabled() {
    if (mFinger)
        mFinger->setActive(false);
}

void ModelLevel_LevelDesc::onPlay() {
    RunChoice{RunChoice::MapLevel, LevelId(level().id)}.announce();
    const LockState state = LevelStart::refresh(level());
    if (state == LockState::Lock)
        return Tips::show("请先立即解锁该关卡!");
    if (state == LockState::Close)
        return;
    if (!LevelStart::begin(level()))
        return void(ModelLevel_AddPhysicles::open(ENERGY_DEPTH));
    suggestion->clear();
    hide();
    if (ModelLevel_Gamelevel::isOpen())
        ModelLevel_Gamelevel::hide();
    ModelLevel_Interface::GameLevelDescPlay();
}
void ModelLevel_LevelDesc::onAnother() {
    if (!LockObj->active()) {
        const bool guided = isGuidUpgrade;
        ModelLevel_Interface::getInterface()->ClickForAccept_Intensify_Update(Name, guided);
        if (guided)
            Flush();
    } else if (!LevelStart::starsMissing(level()))
        Tips::show("已解锁！");
    else if (LevelStart::unlock(level()))
        showLock();
    else
        ModelLevel_Interface::getInterface()->payForStars({this, &ModelLevel_LevelDesc::FreshStarsCallBack}, LevelStart::PLACE);
}
void ModelLevel_LevelDesc::FreshStarsCallBack(bool result, int addNum, int) {
    if (result)
        LevelStart::unlock(level(), addNum) ? showLock() : logInfo(" 购买解锁关卡的钻石数不够！！！ ");
}
void ModelLevel_LevelDesc::OnClose() {
    if (!isGuidUpgrade)
        hide();
}

void ModelLevel_LevelDesc::describe(Description<ModelLevel_LevelDesc>& d) {
    FIELDS(d, collectWeaponLevelId);
    CHILDREN(d, levelID_name, cost, curLevelState, LockInformation, note, LockObj, mFinger);
    MESSAGES(d, onPlay, onAnother);
}
