#pragma once
#include "engine/scene/Component.h"

class ScrollView;

// Says what a drag on its node does: it moves `view`. Every touch area below a list moves that list
// anyway; this is for one that lies elsewhere, and switched off it lets no drag on its node move anything.
class DragItem : public Component {
public:
    Ref<ScrollView> view;  // none: the list around it
    static void describe(Description<DragItem>& d);
};
