/*
 * Starts the flight on enabling and keeps its phase in state: In while it flies, Idle after
 * TrueIn, None after TrueHidden. Both events go on to the UFO.
 */
#include "game/level_map/decorations/UFOScript.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Tween.h"
#include "game/level_map/decorations/UFO.h"

void UFOScript::enabled() {
    state = State::In;
    flight->restart();
}
void UFOScript::TrueIn() {
    script->TrueIn();
    state = State::Idle;
}
void UFOScript::TrueHidden() {
    ResetValue();
    script->TrueHidden();
}

void UFOScript::describe(Description<UFOScript>& d) {
    FIELDS(d, script, flight);
    MESSAGES(d, TrueIn, TrueHidden, ResetValue);
}
