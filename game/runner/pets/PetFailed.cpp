#include "game/runner/pets/PetFailed.h"
#include "engine/scene/Description.h"
#include "game/basics/RunLevel.h"
#include "game/runner/Player.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/pets/PetControl.h"
#include "game/runner/skills/SkillManager.h"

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
    RunLevel::self->isPetTutorial = false;
    hero.petControl->ReleaseSkill(true, true, 0, 0, 0);
}
void PetFailed::describe(Description<PetFailed>& d) { d.plain(); }
