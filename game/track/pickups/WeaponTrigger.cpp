#include "game/track/pickups/WeaponTrigger.h"
#include "engine/scene/Description.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/runner/Hero.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/skills/SkillManager.h"
#include "game/sounds/UIMusicManager.h"

static constexpr int BEST_FOUND = 2;  // tier

// Of his two skills, the one that his weapon carries.
static int skillSlot() { return Hero::self->modelControl->weaponTier() > 1 ? 1 : 0; }

void WeaponTrigger::taken() {
    Hero& hero = *Hero::self;
    hero.skillManager->Reset();
    if (const int tier = hero.modelControl->weaponTier() + 1; tier <= BEST_FOUND) {
        hero.modelControl->SetWeaponId(tier);
        GameDataManager::setVal(G_DataType::Tmp_Data2, tier);  // the result screen tells of it
    }
    if (UIMusicManager::instance)
        UIMusicManager::instance->PlayWeapon(2 * hero.CharacterIndex + skillSlot());
    if (animationId >= 0)
        showCloseUp(true, skillSlot());
    else
        releaseAtOnce();
}

void WeaponTrigger::ReleaseSkill() { Hero::self->skillManager->ReleaseFound(2 * Hero::self->CharacterIndex + skillSlot()); }

void WeaponTrigger::describe(Description<WeaponTrigger>& d) { d.plain(); }
