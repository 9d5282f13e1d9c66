#pragma once
#include "engine/draw/Drawable.h"
#include "engine/draw/EffectPicture.h"

struct View;

// The ribbon that a moving node leaves behind: a sword's arc, a finger's line, a comet's tail. It hangs in
// the world, or goes with `carrier`. Lengths are the node's own units. Below the interface's root it lives on real time.
class Trail : public Drawable {
public:
    std::string picture = "trail";  // of the atlas "effects"; its right end is the node
    float life = 0.3f;              // seconds until a place is forgotten
    float width = 4, endWidth = 0;  // a band turned to the eye
    Vec3 edge;                      // not 0: instead, what the line from the node to this point of its own sweeps over
    Colour colour, endColour{1, 1, 1, 0};
    bool additive = false;
    bool growing = true;  // false: nothing is added, the rest fades
    int order = 0;
    Ref<Node> carrier;  // a character that runs while striking, so that the arc stays around it

    void clear() { count = 0; }
    void enabled() override { clear(); }
    void animationStep(float dt) override;
    void draw(DrawList& list) override;
    static void describe(Description<Trail>& d);

private:
    static constexpr int MOST = 40;  // places
    struct Place {
        Point at;
        Vec3 edge;
        float age;
    };
    void corners(int i, const View& view, Vec3& low, Vec3& high) const;
    Place places[MOST];  // the newest first
    Point carried;       // where the carrier was
    int count = 0;
    EffectPicture cutout;
};
