#include "game/prompts/UpgradePage.h"
#include "engine/base/Random.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/facade/DataController.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/Improvement.h"
#include "game/shop/NoticeManager.h"
#include "game/weapons/rules/WeaponConfig.h"

using enum NoticeType;
using enum WeaponUpgradeStep;
static constexpr int PET_CHANCE = 33;  // of 100: the pet takes the hero's place when nothing is left to improve

static int levelOfItem(int itemId) { return ItemManager::instance->level(itemId); }
static int levelsLeft(int itemId) { return Improvement::levelsLeft(itemId); }

// --- What it speaks of ---

void UpgradePage::setNotice(NoticeType type) { mNotice = NoticeManager::getNoticeItem(type); }

void UpgradePage::choose(NoteUIType type, int itemId, ShowReason reason) {
    if (type == NoteUIType::Random)
        return chooseByNotice(reason);
    curNoteType = type;
    curNoteId = type == NoteUIType::NewYearActivity ? GameDataManager::getCurrentRoleId() : type == NoteUIType::SchoolBus ? ItemID::Car : itemId;
    if (type == NoteUIType::Skill)
        mNotice = {0, int(ItemManager::instance->owns(itemId) ? Upgrade_Weapon_Common : Collect_Weapon_Common), {}, {}};
    else if (type != NoteUIType::Normal)
        setNotice(noticeForItem());
}

void UpgradePage::chooseByNotice(ShowReason reason) {
    mNotice = NoticeManager::getNoticeItem(reason == ShowReason::Resurrect ? NoticeFrom::Resurrect : NoticeFrom::Common_Page, NoteCategory::None);
    switch (mNotice.type()) {
    case Upgrade_Weapon_Common:
    case Collect_Weapon_Common: curNoteType = NoteUIType::Weapon; break;
    case Upgrade_Role_Common: curNoteType = NoteUIType::Role; break;
    case Collect_Pet_Common:
    case Upgrade_Pet_Common: curNoteType = NoteUIType::Pet; break;
    default:
        curNoteType = Random::current().happens(PET_CHANCE) ? NoteUIType::Pet : NoteUIType::Role;
        if (curNoteType == NoteUIType::Pet)
            setNotice(PET_MAX_Common);
    }
    const HeroId hero(GameDataManager::getCurrentRoleId());
    curNoteId = curNoteType == NoteUIType::Role  ? hero.value
                : curNoteType == NoteUIType::Pet ? NoticeManager::petOf(hero).value
                                                 : RoleConfig::getRoleWeaponId(hero).value;
}

NoticeType UpgradePage::noticeForItem() const {
    switch (curNoteType) {
    case NoteUIType::Role: return levelsLeft(curNoteId) > 0 ? Upgrade_Role_Common : NORMAL_Common;
    case NoteUIType::Weapon:
        return ItemManager::instance->owns(curNoteId)                  ? Upgrade_Weapon_Common
               : WeaponConfig::isCanUpgradeWeapon(WeaponId(curNoteId)) ? Collect_Weapon_Common
                                                                       : NORMAL_Common;
    case NoteUIType::Pet:
        return !ItemManager::instance->owns(curNoteId) ? Collect_Pet_Common : levelsLeft(curNoteId) > 0 ? Upgrade_Pet_Common : PET_MAX_Common;
    case NoteUIType::SchoolBus: return ItemManager::instance->owns(curNoteId) && levelOfItem(curNoteId) > 0 ? SchoolBus_Max : Update_SchoolBus;
    default: return levelsLeft(curNoteId) > 0 ? NewYearActivity_NotRoleMax : NewYearActivity_RoleMax;
    }
}

// --- How it follows the player ---

// Never back to an earlier weapon of the chain: granting a later one completes those as well, and each raises an event.
bool UpgradePage::moveToWeapon(int itemId) {
    const WeaponId from(curNoteId), to(itemId);
    const HeroId owner = WeaponConfig::FindWeaponOwner(to);
    if (!owner || owner != WeaponConfig::FindWeaponOwner(from))
        return false;
    if (WeaponConfig::getWeaponIndexForRole(to) > WeaponConfig::getWeaponIndexForRole(from) || !ItemManager::instance->owns(curNoteId))
        curNoteId = itemId;
    return true;
}
bool UpgradePage::itemAdded(int itemId) {
    if (itemId == curNoteId && ItemManager::instance->isA(itemId, "pet"))
        setNotice(Upgrade_Pet_Common);
    return itemId == curNoteId || moveToWeapon(itemId);
}
bool UpgradePage::itemUpgraded(int itemId) {
    if (itemId != curNoteId && !moveToWeapon(itemId))
        return false;
    if (curNoteType == NoteUIType::Role && levelsLeft(itemId) <= 0)
        setNotice(Role_Max_Common);
    else if (curNoteType == NoteUIType::Weapon
             && RoleConfig::getRoleWeaponStatus(WeaponConfig::FindWeaponOwner(WeaponId(itemId))) == WeaponStatus::Max)
        setNotice(Weapon_Max_Common);
    else if (curNoteType == NoteUIType::Weapon && mNotice.type() == Collect_Weapon_Common)
        setNotice(Upgrade_Weapon_Common);
    else if (curNoteType == NoteUIType::Pet && levelsLeft(itemId) <= 0)
        setNotice(PET_MAX_Common);
    else if (curNoteType == NoteUIType::NewYearActivity && levelOfItem(itemId) >= RoleLevelProperty::BEFORE_WAKING)
        setNotice(NewYearActivity_RoleMax);
    return true;
}
void UpgradePage::petEquipped(int petId) {
    if (petId >= 1)
        curNoteId = petId;
    mNotice = NoticeManager::getNoticeItem(NoticeFrom::Common_Page, NoteCategory::Pet);
}

// --- Its buttons ---

UpgradePage::Look UpgradePage::look() const {
    const char* const unlock = TarnellSDK::UseValidateUI() ? "购 买" : "解 锁";
    const char* const theyRaised = "已有{}%的小伙伴选择升级";
    switch (mNotice.type()) {
    case Upgrade_Role:
    case Upgrade_Role_Common:
        return {"", "升 级", theyRaised, GameDataManager::getCurrentChannel() == GameChannel::纯净包 ? 0 : levelsLeft(curNoteId)};
    case Upgrade_Weapon:
    case Upgrade_Weapon_Common: return {"", "强 化", "已有{}%的小伙伴选择强化", levelsLeft(curNoteId)};
    case Collect_Weapon:
    case Collect_Weapon_Common: return {"", unlock, "已有{}%的小伙伴拥有该武器"};
    case Collect_Pet_Common: return {"", unlock, "已有{}%的小伙伴拥有该宠物"};
    case Upgrade_Pet_Common: return {"", "升 级", theyRaised, levelsLeft(curNoteId)};
    case Update_SchoolBus: return {"", DataController::isYunYingShang() ? "购买一键强化" : "一键强化", ""};
    case NewYearActivity_NotRoleMax: return {"", "战力升级", theyRaised};
    default: return {};
    }
}

WeaponUpgradeStep UpgradePage::skillStep() const {
    const WeaponId weapon(curNoteId);
    if (WeaponConfig::isWeaponMaxLevel(weapon))
        return Step_Max;
    if (!WeaponConfig::isPreWeaponLock(weapon))
        return Step_PreView_NextWeapon;
    return WeaponConfig::preWeaponId(weapon) && !ItemManager::instance->owns(curNoteId) ? Step_Call_Highest_Weapon
                                                                                        : WeaponUpgradeController::CheckStep(weapon);
}
UpgradePage::Look UpgradePage::skillLook() const {
    const char* const unlock = TarnellSDK::UseValidateUI() ? "立即购买" : "立即解锁";
    const char* const theyRaised = "已有{}%的小伙伴选择升级该技能";
    switch (skillStep()) {
    case Step_None: return {"", unlock, "已有{}%的小伙伴拥有该技能"};
    case Step_Upgrade_DisplayModel:
        return {DataController::isYunYingShang() ? "购买一键进化" : "一键进化", "强 化", theyRaised, levelsLeft(curNoteId)};
    case Step_Upgrade_No_DisplayModel: return {"", "强 化", theyRaised, levelsLeft(curNoteId)};
    case Step_PreView_NextWeapon: return {"", "确 定", "请先解锁前一把武器"};
    case Step_Call_Highest_Weapon: return {unlock, "", "解锁，立即拥有高级武器"};
    default: return {"", "确 定", "恭喜您，该技能已满级"};
    }
}
