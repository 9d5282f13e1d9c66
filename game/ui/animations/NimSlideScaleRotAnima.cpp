#include "game/ui/animations/NimSlideScaleRotAnima.h"
#include "engine/scene/Description.h"

void NimSlideScaleRotAnima::onAnimaStart() {
    moved().setLocalTurn({});
    NimSlideScaleAnima::onAnimaStart();
}
void NimSlideScaleRotAnima::onUpdate(float dt) {
    moved().setLocalDegrees(rotaDiect * (rotaTotal * travelled()));
    NimSlideScaleAnima::onUpdate(dt);
}
void NimSlideScaleRotAnima::onAnimationEnd() {
    moved().setLocalTurn({});
    NimSlideScaleAnima::onAnimationEnd();
}

void NimSlideScaleRotAnima::describe(Description<NimSlideScaleRotAnima>& d) { FIELDS(d, rotaTotal, rotaDiect); }
