#pragma once
#include "engine/scene/Component.h"

class MapRandom;

// An author's tool: joins several road sequences into the one on this node, with their libraries and packages.
class CombineMapRandom : public Component {
public:
    std::vector<Ref<MapRandom>> mapRandoms;

    void Combine();  // adds a MapRandom to this node if it has none
    static void describe(Description<CombineMapRandom>& d);
};
