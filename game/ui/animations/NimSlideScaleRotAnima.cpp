/*
 * Adds a rotation that follows travelled(), so a total of 360 has reached 90 degrees halfway along
 * the path. The end sets the rotation to zero even if rotaTotal is no full turn.
 */
#include "game/ui/animations/NimSlideScaleRotAnima.h"
#include "engine/scene/Description.h"

void NimSlideScaleRotAnima::onAnimaStart() {
    moved().setLocalTurn({});
    NimSlideScaleAnima::onAnimaStart();
}
void NimSlideScaleRotAnima::onUpdate(float dt) {
    moved().turnTo(Turn::degrees(rotaDiect * (rotaTotal * travelled())));
    NimSlideScaleAnima::onUpdate(dt);
}
void NimSlideScaleRotAnima::onAnimationEnd() {
    moved().turnTo({});
    NimSlideScaleAnima::onAnimationEnd();
}

void NimSlideScaleRotAnima::describe(Description<NimSlideScaleRotAnima>& d) { FIELDS(d, rotaTotal, rotaDiect); }
