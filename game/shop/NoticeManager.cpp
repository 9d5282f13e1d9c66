/*
 * Picks a suggestion in two draws: first a type among the improvements still open to the current
 * hero, then a row of that type from the table. The page that asks decides between the plain and
 * the common types, and the category can narrow the choice to hero, weapon or pet.
 */
#include "game/shop/NoticeManager.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/core/FileUtil.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/facade/DataController.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"

using enum NoticeType;
// Holds for the first six types alone: Upgrade_Weapon, 1, becomes Upgrade_Weapon_Common, 7. The
// pet types lie in another order, where Collect_Pet, 15, would become 21, so they are chosen by
// name below.
static constexpr int TO_COMMON = int(Upgrade_Role_Common) - int(Upgrade_Role);

const std::vector<NoticeConfig> NoticeManager::BUILT_IN = {{{
    {1, int(Upgrade_Weapon), "强  化", "强化武器|能极限提升您的战斗力"},
    {2, int(Upgrade_Weapon), "强  化", "已有%%|的小伙伴，选择了强化"},
    {3, int(Upgrade_Role), "升  级", "您的战力|低于对方战力，建议升级"},
    {4, int(Collect_Weapon), "领  取", "此把武器|能极限提升您的战斗力"},
    {5, int(NORMAL), "已满级", "恭喜你|你的英雄已达到最高级"},
}}};

void NoticeManager::OnConfigLoadFinished() { current().mConfig.rows(); }
void NoticeManager::createDefaultConfig() { FileUtil::writeConfigToFile(FileName, BUILT_IN.front(), false); }

NoticeItem NoticeManager::getNoticeItem(NoticeType type) {
    std::vector<const NoticeItem*> rows;
    for (const NoticeItem& row : current().mConfig.record()->items)
        if (row.type() == type)
            rows.push_back(&row);
    // The type is kept even without a row, so a caller that branches on type() still takes the
    // right path.
    return rows.empty() ? NoticeItem{0, int(type), {}, {}} : *Random::current().pick(rows);
}

PetId NoticeManager::petOf(HeroId hero) {
    const int along = GameDataManager::getCurrentPetId();
    return PetId(along >= 1 ? along : RoleConfig::getRoleShownConfig(hero).petId);
}

bool NoticeManager::isBeginner() {
    return GameDataManager::getCurrentRoleId() == ItemID::Role1 && ItemManager::instance->level(ItemID::Role1) == 1
           && DataController::getValuei(DataController::K_Die_time) <= 1;
}

NoticeItem NoticeManager::getNoticeItem(NoticeFrom from, NoteCategory type) {
    // This comes before the category is looked at, so a beginner is pointed to his hero whatever
    // the page asked for.
    if (from == NoticeFrom::Resurrect && isBeginner())
        return getNoticeItem(Upgrade_Role_Common);
    const bool common = from == NoticeFrom::Resurrect || from == NoticeFrom::Common_Page;
    const bool block = from == NoticeFrom::GamePause || from == NoticeFrom::ScoreCount;
    const auto forPage = [=](NoticeType plain) { return NoticeType(int(plain) + (common ? TO_COMMON : 0)); };
    const auto allowed = [=](NoteCategory category) { return type == NoteCategory::None || type == category; };

    const HeroId hero(GameDataManager::getCurrentRoleId());
    const WeaponStatus weapons = RoleConfig::getRoleWeaponStatus(hero);
    const Row<Pet> pet = PetManager::getPet(petOf(hero));
    std::vector<NoticeType> candidates;
    if (allowed(NoteCategory::Role) && ItemManager::instance->level(hero.value) < RoleLevelProperty::HIGHEST)
        candidates.push_back(forPage(Upgrade_Role));
    if (allowed(NoteCategory::Weapon) && weapons != WeaponStatus::Max)
        candidates.push_back(forPage(weapons == WeaponStatus::None ? Collect_Weapon : Upgrade_Weapon));
    // A pet that is not owned passes this test as well, and is then offered for collecting instead
    // of upgrading.
    if (allowed(NoteCategory::Pet) && pet && pet->m_Level() < pet->MaxLevel()) {
        const bool owned = PetManager::IsPetUnlock(pet->id());
        candidates.push_back(block ? (owned ? Upgrade_Pet : Collect_Pet) : owned ? Upgrade_Pet_Common : Collect_Pet_Common);
    }
    // An empty list means that nothing allowed can still grow. The type is drawn before the row,
    // so a type with many rows is not favoured.
    return getNoticeItem(candidates.empty() ? forPage(NORMAL) : Random::current().pick(candidates));
}

void NoticeConfig::describe(Description<NoticeConfig>& d) { FIELDS(d, items); }
