#include "game/weapons/rules/WeaponEnchantListener.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemID.h"

void WeaponEnchantListener::created() { GameEventDispatcher::addListener(this, &WeaponEnchantListener::OnEnchant); }

void WeaponEnchantListener::OnEnchant(WeaponEnchantEvent& event) {
    const int carried = GameDataManager::getVali(G_DataType::Weapon_Id);
    logDetail("OnEnchant__{}__{}", event.weaponId, carried);
    if (event.weaponId == carried)
        node().parent()->send("ShowWeaponEnchantEffect", bindWeaponId - int(ItemID::WeaponStart));
}

void WeaponEnchantListener::describe(Description<WeaponEnchantListener>& d) { FIELDS(d, bindWeaponId); }
