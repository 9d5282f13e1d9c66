/*
 * Ties the pet's skill to its button. init chooses the pet, and with it the icon, the lock and
 * whether the button is there at all; events about equipping and upgrades keep that up to date
 * during the run. A tap goes to UseSkill, which passes a series of checks before the game is asked
 * to fire, and only then books the cost and starts the cooldown. Refresh must be called with the
 * elapsed time, or the cooldown stands still.
 */
#include "game/run_screens/display/UISKillManager.h"
#include "engine/scene/Description.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/facade/NimUIInterface.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/display/RunButton.h"
#include "game/run_screens/display/RunGuide.h"
#include "game/run_screens/display/RunTips.h"
#include "game/shop/NoticeBuyPetUI.h"

using Data = GameDataManager;
static constexpr const auto& game = NimUIInterface::gameInterface;

static Row<PetSkillLevelConfig> timesOf(PetId pet) { return PetManager::getSkillLevelConfig(pet, ItemManager::instance->level(pet.value), true); }

void UISKillManager::created() {
    GameEventDispatcher::addListener(this, &UISKillManager::OnEvent_EquipeChange);
    GameEventDispatcher::addListener(this, &UISKillManager::OnEvent_Upgrade);
}

void UISKillManager::init(PetId pet, bool pickup, std::string_view atlas) {
    // Three choices in order: the given pet, the equipped one, the hero's own. Only the last
    // leaves hasEquipePet false, and then petId names the pet that a tap offers for sale.
    const PetId along = pet ? pet : PetId(Data::getCurrentPetId());
    hasEquipePet = bool(along);
    isPickUp = pickup;
    petId = along ? along : PetId(RoleConfig::getRoleShownConfig(HeroId(Data::getCurrentRoleId())).petId);
    const Row<PetSkill> skill = PetManager::getPetSkill(petId);
    // UseSkill reads both rows without testing them, and relies on the button being hidden when
    // either is missing.
    node().setActive(skill && timesOf(petId));
    if (skill)
        button->setIcon(ItemManager::instance->GetItem(skill->itemId).spriteName, atlas);
    button->setLocked(!hasPet());
    button->endCooldown();
}
// The current pet is asked for again, so one that was set after init counts too.
bool UISKillManager::hasPet() const { return hasEquipePet || Data::getCurrentPetId() >= 1; }

void UISKillManager::lend(PetId pet) {
    Data::setVal(G_DataType::Pet_ID, pet.value);
    init(pet, true, GameRunUI::instance->getAtlas(pet.value));
    // init hides the button of a pet without a usable skill. Pausing for the lesson then would
    // leave no button to tap that ends the pause.
    if (!node().active())
        return;
    NimUIInterface::instance->setGameRunPause(true);
    GameRunUI::instance->showGuide(RunGuide::Pet, ItemManager::instance->GetItem(pet.value).name);
}
void UISKillManager::OnEvent_EquipeChange(PetEquipeStatusChangeEvent& event) {
    // The pet is already the current one, so the button keeps its state and its cooldown.
    if (event.curEquipId == Data::getCurrentPetId())
        return;
    Data::setVal(G_DataType::Pet_ID, event.curEquipId);
    GameRunUI::instance->initPetSkill(PetId(event.curEquipId));
}
void UISKillManager::OnEvent_Upgrade(ItemUpgradeEvent& event) {
    if (event.itemId == petId.value)
        RefresCDTime();
}
void UISKillManager::RefresCDTime() {
    // With a new time of 12 seconds, a cooldown with 15 left drops to 12, and one with 8 left
    // stays as it is.
    if (const Row<PetSkillLevelConfig> times = timesOf(petId))
        button->shortenCooldown(times->cdTime);
}
void UISKillManager::Refresh(float deltaTime) { button->advanceCooldown(deltaTime); }

void UISKillManager::UseSkill() {
    GameRunUI& display = *GameRunUI::instance;
    if (display.guide->pointsAt(node())) {  // the lesson's pause ends here even if the skill is refused
        display.guide->HideGuide();
        NimUIInterface::instance->setGameRunPause(false);
    }
    if (display.isBlocked())
        return RunTips::show(RunTips::PROP_REFUSED);
    if (!game->PauseGame())
        return;
    // Comes before the cooldown and the skill's rows, since a locked button has nothing to fire
    // and only leads to the offer.
    if (!hasPet())
        return NoticeBuyPetUI::Show(petId, isPickUp, false);
    if (button->isCoolingDown())
        return RunTips::show(RunTips::SKILL_COOLING_DOWN);
    const Row<PetSkill> skill = PetManager::getPetSkill(petId);
    const Row<PetSkillLevelConfig> times = timesOf(petId);
    // A refusal returns before the cost and the cooldown, so the player loses nothing by it.
    if (!game->UseSkill(skill->m_Id, 1, 0, times->duration))
        return RunTips::show(RunTips::SKILL_REFUSED);
    // A test display books no cost, but its cooldown runs as usual.
    if (!display.test)
        Data::addCostItem(skill->itemId, 1);
    button->startCooldown(times->cdTime);
}

void UISKillManager::describe(Description<UISKillManager>& d) { FIELDS(d, button); }
