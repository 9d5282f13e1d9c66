#include "game/events/anniversary/UIActivityAbout.h"
#include "engine/scene/Description.h"

void UIActivityAbout::describe(Description<UIActivityAbout>& d) { d.plain(); }
