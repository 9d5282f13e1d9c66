#include "game/track/pickups/PetItemTrigger.h"
#include "engine/scene/Description.h"
#include "game/basics/RunLevel.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/pets/PetControl.h"
#include "game/runner/skills/SkillManager.h"
#include <utility>

// The hero's own pet grows after it was announced, so only a lent one waits for the height of its first blow.
static void teach(Player& hero) {
    const bool ownPet = ObjectPool::self->petId >= 0;
    if (!ownPet)
        hero.CreatePet(PetControl::petIndex(), false);
    hero.petControl->announce();
    if (ownPet)
        hero.CreatePet(PetControl::petIndex(), true);
}
void PetItemTrigger::taken() {
    Player& hero = *Player::self;
    hero.skillManager->Reset();
    hero.ResetHandShift();
    hero.roadIndex = 1;
    hero.AdjustPosition();
    hero.wingControl->EndRush();
    const bool teaches = animationId >= 0 && std::exchange(RunLevel::self->isPetTutorial, false);
    if (teaches)
        return teach(hero);
    PetControl::noteFound();
    hero.CreatePet(PetControl::petIndex(), true);
    hero.petControl->ReleaseSkill(true, true, 0, 0, 0);
}
void PetItemTrigger::describe(Description<PetItemTrigger>& d) { d.plain(); }
