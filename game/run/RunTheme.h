#pragma once
#include "engine/scene/Component.h"

class Model;

// The place through which a run leads: its light, haze, sky, weather and music, and the palace
// before which it begins. Each is a template of content/world/themes and a folder of road models by the same name.
class RunTheme : public Component {
public:
    static Ref<RunTheme> self;
    std::vector<std::string> places;  // by the road's scene, from 1: "meadow cherry volcano snow"
    Ref<Model> startRoad, palace;     // where a run begins

    void show(int scene);     // the place of that scene; of the last one beyond the list
    void prepare(int scene);  // reads what that place shows ahead
    void created() override { self = this; }
    void lateStep(float dt) override;
    static void describe(Description<RunTheme>& d);

private:
    const std::string& placeOf(int scene) const { return places.at(std::size_t(clamp(scene, 1, int(places.size())) - 1)); }
    Ref<Node> shown, weather;
    std::string now;
};
