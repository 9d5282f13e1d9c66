#include "game/run_screens/qte/BossHitObject.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"

void BossHitObject::describe(Description<BossHitObject>& d) { FIELDS(d, border, bg, label); }
