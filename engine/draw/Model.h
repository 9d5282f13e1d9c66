#pragma once
#include "engine/draw/Drawable.h"

class Joint;
class Picture;
struct JointPose;
struct ModelData;
struct Rows;

// A thing or figure of the world, drawn from a model file. `<node model="props/door">` is short for
// `<node><Model model="props/door"/></node>`. A ClipPlayer on the same node moves it.
// Every field may change at any time. Switched off it isn't seen, but goes on moving.
class Model : public Drawable {
public:
    Model();
    ~Model() override;

    std::string model;               // "heroes/hero100"; empty: nothing is seen
    Colour colour;                   // times its own; a is the opacity
    float alpha = 1;                 // times colour.a
    Colour flash{1, 1, 1, 0};        // laid over it; a: how strongly
    bool outline = true;             // where the model's parts have one
    bool light = true, haze = true;  // false: its colours as they are
    bool backdrop = false;           // a sky: behind all else, without haze. Its place counts from the eye
    bool additive = false;           // a shine: adds to what lies behind it
    int order = 0;                   // among transparent things: lower ones are drawn first
    std::string picture;             // "pictures/rune": laid onto it
    Vec2 pictureOffset;              // for scrolling textures

    // Named parts of the model: a cape, a weapon, a broken wall. See ModelPart, too.
    void showPart(std::string_view part, bool shown);

    // Where a joint stands in the world in the present pose; the model's own place when it has no such joint.
    Placement jointPlacement(std::string_view joint);
    Vec3 low();  // the corners of its box at rest, in the node's own axes
    Vec3 high();
    const ModelData* data();  // for the engine; null when `model` is empty

    void created() override;
    void draw(DrawList& list) override;
    static void describe(Description<Model>& d);

private:
    friend class Joint;
    friend class ModelPart;
    friend class ClipPlayer;
    struct Look {  // of a part, by name: it outlives a change of the model
        std::string part;
        bool shown;
        Colour colour;
        const void* by;  // the component that set it last
        int place;       // among the model's parts, -1: it has none
    };
    Look& look(std::string_view part);
    void findLooks();
    void pose();   // brings `placed` and `bones` up to date
    void carry();  // what follows its joints

    std::string loadedName, pictureName;
    const ModelData* loaded = nullptr;
    const Picture* loadedPicture = nullptr;
    std::vector<Look> looks;
    std::vector<int> lookOf;  // of each part, -1: plainly shown
    std::vector<Joint*> carried;
    std::vector<JointPose> joints;
    std::vector<Rows> placed, bones;
    bool posed = false;
};
