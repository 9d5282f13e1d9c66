/*
 * Describes the component through plain(); the other methods have empty bodies.
 */
#include "game/track/Chase.h"
#include "engine/scene/Description.h"

void Chase::Init() {}
void Chase::SetStartPosition() {}
void Chase::Logic(float) {}
void Chase::WriteName(std::string_view, std::string_view) {}
void Chase::describe(Description<Chase>& d) { d.plain(); }
