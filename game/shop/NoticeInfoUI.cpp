/*
 * Keeps a block with one suggestion in step with what the player owns. Init draws a notice and
 * subscribes to item events; OnChange then decides whether that notice stays or switchTo draws one
 * of another type. Refresh fills the block from mNoticeItem and stores in buttonAction the method
 * that OnClick will call. Notices about pets also set curNoteId, which OnChange and OnUpgradePet
 * rely on.
 */
#include "game/shop/NoticeInfoUI.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Skeleton2D.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/UIPetMain.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetSpineAnimationManager.h"
#include "game/shop/Improvement.h"
#include "game/shop/UpgradeDetour.h"
#include "game/sounds/UIMusicManager.h"
#include "game/weapons/rules/WeaponConfig.h"

using enum NoticeType;
static constexpr int LEAST_SHARE = 40, ABOVE_SHARE = 90;            // percent
static constexpr int WEAPON_NOTE = 1, HERO_NOTE = 2, PET_NOTE = 3;  // sounds
// Both ends belong to the range, so pets 33 and 37 are animated too.
static constexpr int FIRST_ANIMATED = 33, LAST_ANIMATED = 37;       // pets; the others are shown as still pictures

static bool isAboutPet(NoticeType type) { return type == Collect_Pet || type == Upgrade_Pet || type == PET_MAX; }
static int heroLevelsLeft() { return Improvement::levelsLeft(GameDataManager::getCurrentRoleId()); }
// A pet not yet owned counts as having no levels left, which keeps the number hidden while the
// notice invites the player to collect it.
static int petLevelsLeft(PetId pet) { return PetManager::IsPetUnlock(pet) ? Improvement::levelsLeft(pet.value) : 0; }

void NoticeInfoUI::Init(const char* pageName, NoticeFrom from, const CallBack_Void& onBack) {
    Name = pageName;
    onBackEvt = onBack;
    mNoticeItem = NoticeManager::getNoticeItem(from, NoteCategory::None);
    randomNum = Random::current().range(LEAST_SHARE, ABOVE_SHARE);
    GameEventDispatcher::addListener(this, &NoticeInfoUI::OnItemCountChange);
    GameEventDispatcher::addListener(this, &NoticeInfoUI::OnItemUpgrade);
    GameEventDispatcher::addListener(this, &NoticeInfoUI::OnPetEquipeEvent);
    Refresh();
}

// --- What it shows ---

void NoticeInfoUI::Refresh() {
    const NoticeItem::Lines lines = mNoticeItem.lines(randomNum);
    lab1->setText(lines.first);
    lab2->setText(lines.second);
    button->setText(mNoticeItem.strTitle);
    const NoticeType type = mNoticeItem.type();
    const HeroId hero(GameDataManager::getCurrentRoleId());
    const Row<WeaponProperty> weapon = WeaponConfig::getWeaponVO(RoleConfig::getRoleWeaponId(hero));
    // Cleared first, because some types match no branch below, and neither does a weapon notice
    // without a weapon row. The button is then disabled instead of keeping the action of the
    // former notice.
    buttonAction = nullptr;
    if (weapon && type == Upgrade_Weapon)
        show(weapon->spriteName, Improvement::levelsLeft(weapon->weaponId), &NoticeInfoUI::OnUpgradeWeapon);
    else if (weapon && type == Collect_Weapon)
        show(weapon->spriteName, 0, &NoticeInfoUI::CollectWeapon);
    else if (isAboutPet(type))
        showPet();
    else if (type == Upgrade_Role || type == NORMAL) {
        // NORMAL shares the hero's picture but counts 0 levels, so its number is hidden and its
        // button gets no action.
        const int left = type == Upgrade_Role ? heroLevelsLeft() : 0;
        show(RoleConfig::getRoleShownConfig(hero).largeLogoName, left, left > 0 ? &NoticeInfoUI::OnUpgradeRole : nullptr);
    }
    button->setEnabled(buttonAction);
    playSoundOnce();
}
void NoticeInfoUI::show(const std::string& picture, int stepsLeft, Action action) {
    spRoleLogo->setPicture(picture);
    // Index 0 is the still picture; the skeleton of an earlier pet notice goes away here.
    ShowPetSkeAniPreView({&spRoleLogo->node(), &petSkeAnim->node()}, 0);
    objNum->setActive(stepsLeft > 0);
    labNum->setText(textOf("{}", stepsLeft));
    buttonAction = action;
}
void NoticeInfoUI::showPet() {
    const PetId pet = NoticeManager::petOf(HeroId(GameDataManager::getCurrentRoleId()));
    curNoteId = pet.value;
    const Row<Pet> row = PetManager::getPet(pet);
    const EvolveInfo* const stage = row ? row->stageAt(row->m_Level()) : nullptr;
    // Without a pet row or a stage for its level, the sprite of the item is used. The action is
    // set even with no levels left, so a PET_MAX notice still leads to the pet screen.
    show(stage ? stage->spriteName : ItemManager::instance->GetItem(pet.value).spriteName, petLevelsLeft(pet), &NoticeInfoUI::OnUpgradePet);
    // The still picture is already up and simply stays if the animation cannot be loaded. The
    // skeleton takes its place only after a successful load.
    if (pet.value >= FIRST_ANIMATED && pet.value <= LAST_ANIMATED
        && PetSpineAnimationManager::current().LoadPetSpineAnimAsset(*petSkeAnim, indexOf(pet))) {
        ShowPetSkeAniPreView({&spRoleLogo->node(), &petSkeAnim->node()}, 1);
        petSkeAnim->play(PetSpineAnimationManager::IDLE, true);
    }
}
void NoticeInfoUI::ShowPetSkeAniPreView(const std::vector<Ref<Node>>& objects, int index) {
    for (std::size_t i = 0; i < objects.size(); ++i)
        objects[i]->setActive(int(i) == index);
}
void NoticeInfoUI::playSoundOnce() {
    const NoticeType type = mNoticeItem.type();
    // These two types leave the flag unset: a block that starts with Collect_Weapon is silent, and
    // plays its sound once it has moved on to Upgrade_Weapon.
    if (hasAlreadyPlayedMusic || type == Collect_Weapon || type == NORMAL)
        return;
    hasAlreadyPlayedMusic = true;
    UIMusicManager::instance->PlayNoteMusic(isAboutPet(type) ? PET_NOTE : type == Upgrade_Weapon ? WEAPON_NOTE : HERO_NOTE);
    if (isAboutPet(type))
        UIMusicManager::instance->PlayPetUpgradedTip();
}

// --- How it moves on ---

static bool grows(int itemId) {
    const ItemManager& items = ItemManager::current();
    return items.isA(itemId, "role") || items.isA(itemId, "weapon") || items.isA(itemId, "pet");
}
void NoticeInfoUI::OnItemCountChange(ItemCountChangeEvent& event) {
    // Without this test an item of another kind could move the notice on, since some cases of
    // OnChange do not look at the id.
    if (grows(event.itemId))
        OnChange(event.itemId);
}
void NoticeInfoUI::OnItemUpgrade(ItemUpgradeEvent& event) {
    if (grows(event.itemId))
        OnChange(event.itemId);
}
void NoticeInfoUI::OnPetEquipeEvent(PetEquipeStatusChangeEvent& event) {
    if (!node().shown() || event.curEquipId <= 0)
        return;
    // Set before the call, because OnChange compares the id with curNoteId and would otherwise
    // just refresh.
    curNoteId = event.curEquipId;
    OnChange(curNoteId);
}

// Decides by the type now shown. A hero with no levels left leads on to his weapon, and a weapon
// that cannot be upgraded leads back to the hero, or to NORMAL if he has no levels left either.
void NoticeInfoUI::OnChange(int itemId) {
    const HeroId hero(GameDataManager::getCurrentRoleId());
    switch (mNoticeItem.type()) {
    case Upgrade_Role:
        if (itemId != hero.value || heroLevelsLeft() > 0)
            return Refresh();
        switch (RoleConfig::getRoleWeaponStatus(hero)) {
        case WeaponStatus::None: return switchTo(Collect_Weapon);
        case WeaponStatus::Max: return switchTo(NORMAL);
        default: return switchTo(Upgrade_Weapon);
        }
    case Collect_Weapon: return switchTo(Upgrade_Weapon);
    // Nothing leads out of NORMAL, so later events leave the block as it is.
    case NORMAL: return;
    case Collect_Pet: return itemId == curNoteId && PetManager::IsPetUnlock(PetId(itemId)) ? switchTo(Upgrade_Pet) : Refresh();
    case Upgrade_Pet: return itemId == curNoteId && petLevelsLeft(PetId(itemId)) <= 0 ? switchTo(PET_MAX) : Refresh();
    default: return WeaponConfig::isCanUpgradeWeapon(WeaponId(itemId)) ? Refresh() : switchTo(heroLevelsLeft() > 0 ? Upgrade_Role : NORMAL);
    }
}
// Rows are drawn here and in Init. Refresh alone keeps the row, so the words do not change under
// the player at each event.
void NoticeInfoUI::switchTo(NoticeType type) {
    mNoticeItem = NoticeManager::getNoticeItem(type);
    Refresh();
}

void NoticeInfoUI::OnClick() {
    if (buttonAction)
        (this->*buttonAction)();
}
void NoticeInfoUI::OnUpgradeRole() { UpgradeDetour::toHero(Name, onBackEvt); }
void NoticeInfoUI::OnUpgradeWeapon() { UpgradeDetour::toWeapon(Name, onBackEvt); }
void NoticeInfoUI::OnUpgradePet() { UIPetMain::Show(EnterPetFrom::Normal, PetId(curNoteId), HeroId(GameDataManager::getCurrentRoleId())); }

void NoticeInfoUI::describe(Description<NoticeInfoUI>& d) {
    using T = NoticeInfoUI;
    d.child("btnTitle", &T::button);
    d.child("rlNums", &T::objNum);
    d.child("labNums", &T::labNum);
    d.child("labLine1", &T::lab1);
    d.child("labLine2", &T::lab2);
    CHILDREN(d, spRoleLogo, petSkeAnim);
    MESSAGES(d, OnClick);
}
