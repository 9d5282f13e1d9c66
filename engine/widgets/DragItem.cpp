#include "engine/widgets/DragItem.h"
#include "engine/scene/Description.h"
#include "engine/widgets/ScrollView.h"

void DragItem::describe(Description<DragItem>& d) { FIELDS(d, view); }
