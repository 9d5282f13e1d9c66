/*
 * Tints the lid once at its start: half grey, with an alpha of 0.3. The model must be on the same
 * node.
 */
#include "game/track/machines/HoleCover.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"

static constexpr Colour TINT{0.5f, 0.5f, 0.5f, 0.3f};

void HoleCover::started() { node().component<Model>()->colour = TINT; }
void HoleCover::describe(Description<HoleCover>& d) { d.plain(); }
