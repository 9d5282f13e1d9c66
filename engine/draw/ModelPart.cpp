#include "engine/draw/ModelPart.h"
#include "engine/scene/Description.h"

void ModelPart::enabled() {}
void ModelPart::disabled() {}
void ModelPart::describe(Description<ModelPart>& d) { d.field("part", &ModelPart::part).field("colour", &ModelPart::colour); }
