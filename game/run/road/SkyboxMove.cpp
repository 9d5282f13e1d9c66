/*
 * Registers the component's description, which names no fields of its own.
 */
#include "game/run/road/SkyboxMove.h"
#include "engine/scene/Description.h"

void SkyboxMove::describe(Description<SkyboxMove>& d) { d.plain(); }
