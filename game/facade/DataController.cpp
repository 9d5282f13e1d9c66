#include "game/facade/DataController.h"
#include "engine/scene/Description.h"

Ref<DataController> DataController::instance;
void DataController::describe(Description<DataController>& d) { d.plain(); }
