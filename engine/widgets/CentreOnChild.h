#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/Handlers.h"

class ScrollView;

// Lets the list around it always rest with one of this node's children in the middle of its window.
class CentreOnChild : public Component {
public:
    float strength = 8;
    Handlers changed;  // another child came to the middle

    Ref<Node> centred() const { return child; }
    void centreOn(Node& child);
    void settle(ScrollView& view, Vec2 speed);  // after a drag: the nearest one, a quick flick one further
    static void describe(Description<CentreOnChild>& d);

private:
    Ref<Node> child;
};
