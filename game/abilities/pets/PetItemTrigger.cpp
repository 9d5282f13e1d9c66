#include "game/abilities/pets/PetItemTrigger.h"
#include "engine/scene/Description.h"
#include "game/abilities/WingControl.h"
#include "game/abilities/pets/PetControl.h"
#include "game/abilities/skills/SkillManager.h"
#include "game/run/LevelManager.h"
#include "game/run/hero/Player.h"
#include "game/track/ObjectPool.h"
#include <utility>

void PetItemTrigger::taken() {
    Player& hero = *Player::self;
    hero.skillManager->Reset();
    hero.ResetHandShift();
    hero.roadIndex = 1;
    hero.AdjustPosition();
    hero.wingControl->EndRush();
    const bool teaches = animationId >= 0 && std::exchange(LevelManager::self->isPetTutorial, false);
    const bool ownPet = ObjectPool::self->petId >= 0;
    hero.CreatePet(PetControl::petIndex(), ownPet || !teaches);
    if (teaches)
        return hero.petControl->announce();
    PetControl::noteFound();
    hero.petControl->ReleaseSkill(true, true, 0, 0, 0);
}
void PetItemTrigger::describe(Description<PetItemTrigger>& d) { d.plain(); }
