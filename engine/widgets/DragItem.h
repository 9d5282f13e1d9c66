#pragma once
#include "engine/scene/Component.h"

class ScrollView;

// Makes a drag on its node scroll `view`. Touch areas below a list scroll that list anyway, so this is for one that lies
// elsewhere. While it is switched off, a drag on its node scrolls nothing.
class DragItem : public Component {
public:
    Ref<ScrollView> view;  // null: the list around it
    static void describe(Description<DragItem>& d);
};
