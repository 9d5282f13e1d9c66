/*
 * Names the fields for the scene description; nothing here carries out a swap.
 */
#include "game/track/machines/MaterialsChanged.h"
#include "engine/scene/Description.h"

void MaterialsInfo::describe(Description<MaterialsInfo>& d) { FIELDS(d, parent, oldMaterial, newMaterial); }
void MaterialsChanged::describe(Description<MaterialsChanged>& d) { FIELDS(d, parent); }
