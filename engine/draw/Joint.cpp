#include "engine/draw/Joint.h"
#include "engine/scene/Description.h"

void Joint::enabled() {}
void Joint::disabled() {}
void Joint::describe(Description<Joint>& d) { d.field("joint", &Joint::joint); }
