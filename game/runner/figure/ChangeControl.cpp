#include "game/runner/figure/ChangeControl.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"

void ChangeControl::PlayRun() { ani->play(runName); }
void ChangeControl::PlayJump() { ani->play(jumpName); }
void ChangeControl::describe(Description<ChangeControl>& d) {
    FIELDS(d, runName, jumpName, ani);
    MESSAGES(d, PlayRun, PlayJump);
}
