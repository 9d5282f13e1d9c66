#include "game/abilities/PetControl.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"

void PetControl::Initalization() {}
void PetControl::AutoFit(int) {}
void PetControl::PlayRun() {}
void PetControl::PlayJump() {}
void PetControl::PlaySlide() {}
void PetControl::PlayLeft() {}
void PetControl::PlayRight() {}
bool PetControl::ReleaseSkill(bool, bool, int, float, float) { return false; }
void PetControl::InitRunTutorial() {}
void PetControl::describe(Description<PetControl>& d) { d.field("petTrans", &PetControl::petTrans).field("ani", &PetControl::ani).message("AutoFit", &PetControl::AutoFit); }
