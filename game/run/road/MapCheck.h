#pragma once
#include "engine/scene/Component.h"

// An author's tool: looks for mistakes in the templates of road pieces, and logs each as an error.
class MapCheck : public Component {
public:
    std::vector<std::string> scene;  // templates that some list of the RoadManager should name

    void Check() const;       // the enemy groups of the pieces of scenes 1 and 2
    void CheckScene() const;  // reports the templates of `scene` that no list names
    static void describe(Description<MapCheck>& d);
};
