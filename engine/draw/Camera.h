#pragma once
#include "engine/draw/View.h"
#include "engine/scene/Component.h"

// Looks along its node's z axis and draws the shown nodes of its layers. Cameras are drawn in order of rising depth.
class Camera : public Component {
public:
    enum class Clear { Sky, Colour, Depth, Nothing };

    float fieldOfView = 60;  // degrees from the bottom to the top of the canvas; a taller window shows more
    float nearest = 2, farthest = 1200;
    Vec2 corner, part{1, 1};  // where on the window, in parts of it, from the bottom left. A full one that is
                              // moved leaves no gap: a shake
    float depth = 0;
    unsigned layers = ~0u;  // a bit for each layer that it shows
    std::string only;       // the same by name, for templates: "Player Role"; empty: all
    Clear clear = Clear::Sky;
    Colour background;  // of Clear::Colour

    // What a fixed step does to `fieldOfView` with this is drawn as a steady change between two steps; setting it jumps.
    void widenTo(float degrees);
    float drawnFieldOfView() const;

    static Ref<Camera> main();                     // the one in play with the greatest depth; may be null
    static Ref<Camera> next(const Camera* after);  // all in play, by depth

    View view() const;
    Vec3 toPixel(Point place) const { return view().toPixel(place); }  // z: how far ahead; below 0: behind the camera
    Vec2 toCanvas(Point place) const;                                  // the same in units from the canvas's middle
    View::Ray through(Vec2 pixel) const { return view().through(pixel); }
    bool sees(Point middle, float radius) const;

    void created() override;
    void enabled() override;
    void disabled() override;
    static void describe(Description<Camera>& d);

private:
    Ref<Camera> other;                    // all cameras in play are a chain
    float viewBefore = 0, viewAfter = 0;  // the fixed step in which it was last widened
    unsigned widenedIn = 0;               // that step's number
};
constexpr const char* namesOf(Camera::Clear) { return "sky colour depth nothing"; }
