/*
 * Describes a component without fields; its one reaction stands in the class.
 */
#include "game/track/machines/BookControl.h"
#include "engine/scene/Description.h"

void BookControl::describe(Description<BookControl>& d) { d.plain(); }
