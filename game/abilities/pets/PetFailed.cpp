#include "game/abilities/pets/PetFailed.h"
#include "engine/scene/Description.h"
#include "game/abilities/WingControl.h"
#include "game/abilities/pets/PetControl.h"
#include "game/abilities/skills/SkillManager.h"
#include "game/run/LevelManager.h"
#include "game/run/hero/Player.h"

void PetFailed::Logic(float) {
    Player& hero = *Player::self;
    if (!isTutorialFailed || node().worldPosition().z < position.z)
        return;
    isTutorialFailed = false;
    if (!hero.shownPet()) {
        hero.CreatePet(PetControl::petIndex(), false);
        PetControl::noteFound();
    }
    hero.wingControl->EndRush();
    hero.skillManager->Reset();
    LevelManager::self->isPetTutorial = false;
    hero.petControl->ReleaseSkill(true, true, 0, 0, 0);
}
void PetFailed::describe(Description<PetFailed>& d) { d.plain(); }
