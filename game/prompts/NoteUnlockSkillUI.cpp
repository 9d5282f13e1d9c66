#include "game/prompts/NoteUnlockSkillUI.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameEvents.h"
#include "game/core/PayManager.h"
#include "game/facade/NimUIInterface.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/shop/PriceWords.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/kit/CentredRow.h"
#include "game/weapons/WeaponIntent.h"
#include "game/weapons/rules/SkillConfig.h"
#include "game/weapons/rules/WeaponConfig.h"

using enum WeaponUpgradeStep;
static constexpr int DEPTH = 1000, REQUEST = 310;
static constexpr int LEAST_SHARE = 30, ABOVE_SHARE = 85;  // percent

static WeaponUpgradeStep stepOf(WeaponId weapon) {
    const WeaponId before = WeaponConfig::preWeaponId(weapon);
    if (WeaponConfig::isWeaponMaxLevel(weapon))
        return Step_Max;
    if (!WeaponConfig::isPreWeaponLock(weapon))
        return Step_PreView_NextWeapon;
    if (before && !WeaponConfig::IsRoleHasWeapon(weapon))
        return WeaponConfig::isWeaponMaxLevel(before) ? Step_Evolu : Step_Call_Highest_Weapon;
    return WeaponUpgradeController::CheckStep(weapon);
}

// A missing weapon comes by a deal on the one before it.
static WeaponDeal dealOf(WeaponUpgradeStep step) { return {step == Step_Evolu, step == Step_Call_Highest_Weapon, step == Step_None}; }
static WeaponId subjectOf(WeaponDeal deal, WeaponId weapon) { return deal.evolution || deal.oneKey ? WeaponConfig::preWeaponId(weapon) : weapon; }
static bool onlyCloses(WeaponUpgradeStep step) { return step == Step_Max || step == Step_PreView_NextWeapon; }

static const char* wordsOf(WeaponUpgradeStep step) {
    if (step == Step_None || step == Step_Evolu)
        return saysBuy() ? "购买" : "解锁";
    return onlyCloses(step) ? "确 定" : step == Step_Call_Highest_Weapon ? "一键进化" : "强化";
}

void NoteUnlockSkillUI::Show(WeaponId weapon, const CallBack_Void& callback, bool isFromGameRun) {
    if (!WeaponConfig::getWeaponVO(weapon))
        return callback();
    NoteUnlockSkillUI& prompt = *open(max(DEPTH, Depth::onTop(0)));
    prompt.onCloseEvt = callback;
    prompt.mWeapon = weapon;
    NimUIInterface::instance->setGameRunPause(isFromGameRun, &prompt);
    if (!prompt.rateMaps.contains(weapon))
        prompt.rateMaps[weapon] = Random::current().range(LEAST_SHARE, ABOVE_SHARE);
    prompt.RefreshSkillPage();
}

void NoteUnlockSkillUI::setUp() {
    GameEventDispatcher::addListener(this, &NoteUnlockSkillUI::OnUpgradeEvent);
    GameEventDispatcher::addListener(this, &NoteUnlockSkillUI::OnTopUp);
}

void NoteUnlockSkillUI::disabled() {
    if (NimUIInterface::instance)
        NimUIInterface::instance->setGameRunPause(false, this);
}

void NoteUnlockSkillUI::refresh() {
    if (mWeapon)
        RefreshSkillPage();
}
void NoteUnlockSkillUI::RefreshSkillPage() {
    const WeaponProperty& weapon = *WeaponConfig::getWeaponVO(mWeapon);
    mCurStep = stepOf(mWeapon);
    const WeaponDeal deal = dealOf(mCurStep);
    labButtonMsg->setText(wordsOf(mCurStep));
    showCurrencyNote(*labPayAnnotate,
                     onlyCloses(mCurStep) ? nullptr : PayManager::getConfig(WeaponUpgradeController::priceOf(deal, subjectOf(deal, mWeapon))));
    face->layOut();
    labRate->setText(textOf("{}%", rateMaps[mWeapon]));
    labWeapon->setText(weapon.weaponName);
    spWeapon->setPicture(weapon.spriteName);
    if (const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(mWeapon)) {
        labPower->setText(textOf("+{:g}", level->powerAdd));
        labTime->setText(textOf("{:g}秒", level->cdTimes));
    }
    if (const Row<SkillProperty> skill = SkillConfig::current().getSkill(weapon.skillId)) {
        labTitle->setText(skill->skillName);
        labDesc->setText(mCurStep == Step_PreView_NextWeapon ? "请先解锁前一把武器" : LevelResult::withPromise(skill->longDesc, mWeapon.value));
        spSkill->setPicture(skill->spriteName);
    }
}

void NoteUnlockSkillUI::deal(bool force) {
    if (onlyCloses(mCurStep))
        return hide();
    const WeaponDeal deal = dealOf(mCurStep);
    WeaponId subject = subjectOf(deal, mWeapon);
    PayIntent::save(deal.oneKey                     ? WeaponIntent::oneKey(subject, PayPos::武器界面)
                    : deal.evolution || deal.unlock ? WeaponIntent::unlock(mWeapon, PayPos::武器界面, WeaponIntent::FOR_ITS_SKILL)
                                                    : WeaponIntent::click(subject, PayPos::武器界面));
    WeaponUpgradeController::dealPay(REQUEST, force, deal, subject);
}

void NoteUnlockSkillUI::OnTopUp(WeaponTopUpEvent& event) {
    if (event.requestCode == REQUEST)
        deal(true);
}

void NoteUnlockSkillUI::OnUpgradeEvent(WeaponUpgradeEvent& event) {
    if (!isOpen())
        return;
    if (const Row<WeaponProperty> weapon = WeaponConfig::getWeaponVO(mWeapon); weapon && event.weaponId != mWeapon.value)
        UIMusicManager::instance->PlaySkill(weapon->skillId);
    hide();
}

void NoteUnlockSkillUI::Back() {
    hide();
    std::exchange(onCloseEvt, nullptr)();
}

void NoteUnlockSkillUI::describe(Description<NoteUnlockSkillUI>& d) {
    d.child("window/ribbon/labTitle", &NoteUnlockSkillUI::labTitle);
    d.child("timeRow/now", &NoteUnlockSkillUI::labTime).child("powerRow/now", &NoteUnlockSkillUI::labPower);
    d.child("weaponRow/now", &NoteUnlockSkillUI::labWeapon).child("weaponRow/icon", &NoteUnlockSkillUI::spWeapon);
    CHILDREN(d, labDesc, labRate, labButtonMsg, labPayAnnotate, spSkill, face);
    MESSAGES(d, Ungrade, Refuse);
}
