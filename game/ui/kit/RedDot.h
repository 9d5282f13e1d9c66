#pragma once
#include "engine/scene/Component.h"
class Label;

// The badge at a button's corner that says something is waiting there (screens/kit/red_dot). Hidden at first.
class RedDot : public Component {
public:
    void show(bool waiting);  // as an exclamation mark
    static void describe(Description<RedDot>& d);

private:
    Ref<Label> count;
};
