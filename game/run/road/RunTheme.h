#pragma once
#include "engine/scene/Component.h"

class Model;

// What sets one level apart from the others of its place.
struct LevelLook {
    int level = 0;                   // its number on the map
    std::string light;               // "night" chooses the template "PLACE_night"; empty is the place's own
    std::string landmark;            // a model that takes the place of a piece's scenery
    int every = 4;                   // pieces from one landmark to the next
    std::vector<std::string> sides;  // models that take it between two landmarks, one after the other; none: each piece keeps its own

    static void describe(Description<LevelLook>& d);
};

// The place through which a run leads: its light, haze, sky, weather and music, and the palace before which it
// begins. Each is a template of content/world/themes and a folder of road models by the same name.
class RunTheme : public Component {
public:
    static Ref<RunTheme> self;
    std::vector<std::string> places;  // by the road's scene, from 1: "meadow cherry volcano snow"
    std::vector<std::string> names;   // theirs, as players read them
    Ref<Model> startRoad, palace;     // where a run begins

    std::vector<LevelLook> looks, partnerLooks;

    std::string_view sceneryOn(int piece) const;  // the level's model for that piece of the road, counted from 0; empty: the piece's own
    void show(int scene);                         // the place of that scene; of the last one beyond the list
    void changeTo(int scene);                     // the same during a run: the light changes within a second, and not at once
    std::string_view nameOf(int scene) const;
    void prepare(int scene);  // reads what that place shows ahead
    void created() override { self = this; }
    void lateStep(float dt) override;
    static void describe(Description<RunTheme>& d);

private:
    static const std::string& at(const std::vector<std::string>& list, int scene) {
        return list.at(std::size_t(clamp(scene, 1, int(list.size())) - 1));
    }
    const std::string& placeOf(int scene) const { return at(places, scene); }
    void build(const std::string& theme, const std::string& place);
    const LevelLook* look() const;  // null in the endless run, and for a level that has none
    struct Air {
        Colour haze, sun, above, below;
        Vec3 towards;  // the sun
    };
    Air air() const;
    void mixAir() const;

    Ref<Node> shown, weather;
    std::string now;
    Air before, own;    // the last place's and this one's
    float changed = 1;  // the share of the way between them
};
