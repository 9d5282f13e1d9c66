#include "engine/widgets/Panel.h"
#include "engine/scene/Description.h"

void Panel::describe(Description<Panel>& d) { FIELDS(d, clip, offset); }
