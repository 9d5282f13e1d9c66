/*
 * Reads and writes the choices and flags on which lobby and battle agree. Nothing is kept here:
 * each call goes to the preferences, the saved flags or GameDataManager, so a change is seen by
 * the next reader.
 */
#include "game/battle/rules/BattleSetup.h"
#include "engine/base/Text.h"
#include "engine/data/Preferences.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/SavedFlag.h"

// The spelling has to stay, because values already saved are found only under these exact keys.
static constexpr const char *TAUGHT = "is_Frist_Enter_PVEUI", *HEARD = "is_teach_pveboss_finish", *FIGHTING = "UIPVESlect_fighting";

// The second hero's pet is saved as plain text under a scrambled key.
static std::string helpPetKey() { return ScrambledPreferences::GetKey("pveHelpHeroPetId"); }

BattlePlayerModel BattleSetup::member(int slot) {
    if (slot == 0)
        return {GameDataManager::getCurrentRoleId(), GameDataManager::getCurrentPetId()};
    // Any number that isn't positive becomes -1, the value for no pet: a saved 0 gives -1, a saved
    // 31 stays 31.
    const int pet = intOf(Preferences::current().getText(helpPetKey()));
    return {GameDataManager::getVali(G_DataType::参赛NPC), pet > 0 ? pet : -1};
}
// Has to use the same key as member(), or the choice would not be found again.
void BattleSetup::setHelpHeroPetId(int pet) { Preferences::current().setText(helpPetKey(), textOf("{}", pet)); }

bool BattleSetup::isTaught() { return SavedFlag::read(TAUGHT, false); }
void BattleSetup::setTaught(bool taught) { SavedFlag::save(TAUGHT, taught); }
bool BattleSetup::hasHeardDialogue() { return SavedFlag::read(HEARD, false); }
void BattleSetup::setHeardDialogue(bool heard) { SavedFlag::save(HEARD, heard); }
float BattleSetup::fighting() { return PlayerUtils::GetFloat(FIGHTING, -1); }
void BattleSetup::setFighting(float value) { PlayerUtils::Save(FIGHTING, value); }
