#pragma once
#include "engine/draw/Drawable.h"

class ClipPlayer;
class Picture;
struct DrawItem;
struct ModelData;

// A thing or figure of the world, drawn from a model file. `<node model="props/door">` is short for
// `<node><Model model="props/door"/></node>`. A ClipPlayer on the same node moves it.
// Every field may change at any time.
class Model : public Drawable {
public:
    std::string model;                 // "heroes/hero100"
    Colour colour;                     // times its own; a: see-through
    Colour flash{1, 1, 1, 0};          // laid over it; a: how strongly
    bool outline = true;               // where the model's parts have one
    bool light = true, haze = true;    // false: its colours as they are
    bool additive = false;             // a shine: adds to what lies behind it
    int order = 0;                     // among see-through things: lower ones are drawn first
    std::string picture;               // "pictures/rune.png": laid onto it in place of its own
    Vec2 pictureOffset;                // for pictures that flow

    // Named parts of the model: a cape, a weapon, a broken wall.
    bool hasPart(std::string_view part) const;
    bool partShown(std::string_view part) const;
    void showPart(std::string_view part, bool shown);

    // Where a joint stands in the world in the present pose; the model's own place when it has no such joint.
    Placement jointPlacement(std::string_view joint) const;
    Vec3 low() const;                  // the corners of its box at rest, in the node's own axes
    Vec3 high() const;

    void draw(DrawList& list) override;
    static void describe(Description<Model>& d);
};
