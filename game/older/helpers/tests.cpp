#include "game/older/helpers/tests.h"
#include "engine/scene/Description.h"
#include "game/title/SelectModePanel.h"

void tests::started() { SelectModePanel::close(); }

void tests::describe(Description<tests>& d) { d.plain(); }
