#include "game/boot/bridges/UpgradeSuggestion.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/shop/NoticeManager.h"
#include "game/shop/UpgradeDetour.h"
#include "game/ui/UIManager.h"
#include "game/weapons/WeaponPropertyPanel.h"
#include "game/weapons/rules/WeaponConfig.h"

enum About { Nothing = -1, FirstWeapon, Weapon, Hero };  // `type`, as it is asked and answered
static constexpr int LEAST_SHARE = 40, MOST_SHARE = 89;  // percent of all players

static NoticeType kindFor(int about, HeroId hero) {
    using enum NoticeType;
    const bool weaponGrows = WeaponConfig::isCanUpgradeWeapon(RoleConfig::getRoleWeaponId(hero));
    const bool heroGrows = ItemManager::instance->level(hero.value) < RoleLevelProperty::BEFORE_WAKING;
    const int weaponIndex = RoleConfig::getRoleWeaponIndex(hero);
    switch (about) {
    case FirstWeapon: return weaponIndex == 0 ? Collect_Weapon : weaponIndex == 2 ? Upgrade_Weapon : NORMAL;
    case Weapon: return weaponGrows ? Upgrade_Weapon : heroGrows ? Upgrade_Role : NORMAL;
    case Hero: return heroGrows ? Upgrade_Role : weaponGrows ? Upgrade_Weapon : NORMAL;
    default: return NORMAL;
    }
}
static NoticeItem noticeFor(int about, HeroId hero) {
    const NoticeItem notice =
        about < 0 ? NoticeManager::getNoticeItem(NoticeFrom::LevelMode, NoteCategory::None) : NoticeManager::getNoticeItem(kindFor(about, hero));
    return notice.message.empty() ? NoticeManager::getNoticeItem(NoticeType::NORMAL) : notice;
}
static int stepsLeft(const WeaponProperty& weapon) {
    const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(WeaponId(weapon.weaponId));
    return weapon.isMaxLevel() && level ? level->upgradeTimes - level->alreadyUpgradeTimes : weapon.maxLevel - weapon.GetLevel();
}
static bool isAboutPet(NoticeType kind) {
    using enum NoticeType;
    return kind == Collect_Pet || kind == Upgrade_Pet || kind == Collect_Pet_Common || kind == Upgrade_Pet_Common;
}
static Receive_Data_structure subjectOf(NoticeType kind, HeroId hero) {
    const Row<WeaponProperty> weapon = WeaponConfig::getWeaponVO(RoleConfig::getRoleWeaponId(hero));
    Receive_Data_structure shown;
    if (kind == NoticeType::Upgrade_Role || kind == NoticeType::NORMAL) {
        shown.Cur_SpriteName = RoleConfig::getRoleShownConfig(hero).largeLogoName;
        shown.itemId = hero.value;
    } else if (weapon && (kind == NoticeType::Upgrade_Weapon || kind == NoticeType::Collect_Weapon)) {
        shown.Cur_SpriteName = weapon->spriteName;
        shown.itemId = weapon->weaponId;
        shown.type = kind == NoticeType::Upgrade_Weapon ? Weapon : FirstWeapon;
        shown.count = shown.type == Weapon ? stepsLeft(*weapon) : 0;
    } else if (isAboutPet(kind))
        shown.Cur_SpriteName = ItemManager::instance->GetItem(NoticeManager::petOf(hero).value).spriteName;
    if (kind == NoticeType::Upgrade_Role) {
        shown.type = Hero;
        shown.count = RoleLevelProperty::BEFORE_WAKING - ItemManager::instance->level(hero.value);
    }
    return shown;
}

Receive_Data_structure UpgradeSuggestion::choose(int type) {
    const HeroId hero(GameDataManager::getCurrentRoleId());
    mLastItem = noticeFor(type, hero);
    Receive_Data_structure shown = subjectOf(mLastItem.type(), hero);
    shown.flag = type == FirstWeapon && (hero.value != ItemID::Role1 || RoleConfig::getRoleWeaponIndex(hero) != 0);
    shown.cur_BtnText = mLastItem.strTitle;

    std::string& words = shown.Cur_describe = mLastItem.message;  // the percentage is shown in a label of its own
    for (std::size_t mark; (mark = words.find("%%")) < words.find('|');)
        words.erase(mark, 2);
    if (words != mLastItem.message)
        shown.cur_percentDesc = textOf("{}%", Random::current().range(LEAST_SHARE, MOST_SHARE + 1));
    if (const std::size_t bar = words.find('|'); bar != std::string::npos)
        words[bar] = '\n';
    return shown;
}

void UpgradeSuggestion::follow(const std::string& fromPanel, bool guided) {
    const NoticeType kind = mLastItem.type();
    std::string kindName;
    writeName(int(kind), kindName, namesOf(kind));
    logInfo("ClickForAccept_Intensify_Update=={}", kindName);
    Name = fromPanel;
    if (kind != NoticeType::Upgrade_Role && kind != NoticeType::Upgrade_Weapon && kind != NoticeType::Collect_Weapon)
        return;
    const CallBack_Void back = UpgradeDetour::makeWay(fromPanel, [this] { OnBack(); });
    if (kind == NoticeType::Upgrade_Role)
        RolePropertyPanel::Show(SELECT_INDEX::UPGRADE, "", back, false, false);
    else
        WeaponPropertyPanel::Show(EnterWeaponFrom::Normal, "", back, guided && kind == NoticeType::Collect_Weapon);
}
void UpgradeSuggestion::OnBack() const { UIManager::instance->ShowPanel(Name); }
