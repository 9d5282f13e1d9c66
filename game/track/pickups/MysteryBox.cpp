#include "game/track/pickups/MysteryBox.h"
#include "engine/scene/Description.h"

void MysteryBox::describe(Description<MysteryBox>& d) { FIELDS(d, haveEquip); }
