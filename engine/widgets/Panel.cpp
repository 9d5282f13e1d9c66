#include "engine/widgets/Panel.h"
#include "engine/scene/Description.h"

void Panel::describe(Description<Panel>& d) { d.field("clip", &Panel::clip).field("offset", &Panel::offset); }
