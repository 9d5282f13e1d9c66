/*
 * Describes the base of visible components with a single plain() call.
 */
#include "engine/draw/Drawable.h"
#include "engine/scene/Description.h"

void Drawable::describe(Description<Drawable>& d) { d.plain(); }
