#pragma once
#include "engine/scene/Component.h"

// A place that protects whoever runs through it, each time. On the layer "Marker".
class Item04Trigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<Item04Trigger>& d);
};
