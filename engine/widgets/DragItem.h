#pragma once
#include "engine/scene/Component.h"

class ScrollView;

// Makes a drag on its node scroll `view`. Touch areas below a list scroll that list anyway, so this is for an area
// elsewhere. While it is switched off, a drag on its node scrolls nothing.
class DragItem : public Component {
public:
    Ref<ScrollView> view;  // null: the nearest one above
    static void describe(Description<DragItem>& d);
};
