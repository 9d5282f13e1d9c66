#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/Handlers.h"

class ScrollView;

// Makes the scroll view above it always stop with one of this node's children in the centre.
class CentreOnChild : public Component {
public:
    float strength = 8;
    Handlers changed;  // called when another child is centred

    Ref<Node> centred() const { return child; }
    void centreOn(Node& child);
    void settle(ScrollView& view, Vec2 speed);  // called after a drag: centres the nearest child, or the next one after a quick flick
    static void describe(Description<CentreOnChild>& d);

private:
    Ref<Node> child;
};
