#include "game/activities/Celebration.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"

static constexpr float LASTS = 1.5f;  // seconds

void Celebration::burst(Node& over) { Templates::current().copy("screens/kit/star_burst", over)->add<Celebration>(); }
void Celebration::started() { after(LASTS, &Celebration::end); }
void Celebration::describe(Description<Celebration>& d) { d.plain(); }
