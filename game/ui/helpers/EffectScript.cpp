#include "game/ui/helpers/EffectScript.h"
#include "engine/scene/Description.h"

static constexpr float LASTS = 1.5f;  // seconds

void EffectScript::created() { after(LASTS, &EffectScript::end); }
void EffectScript::describe(Description<EffectScript>& d) { d.plain(); }
