#pragma once
#include "engine/draw/View.h"
#include <cstdint>
#include <vector>

class Haze;
class Light;
class Mesh;
class Picture;
class Sky;

// One thing to draw: a mesh at a place.
struct DrawItem {
    enum Flags : unsigned {
        Outline = 1,  // a dark outline around it
        NoLight = 2,  // its colours as they are
        NoHaze = 4,
        DoubleSided = 8,
        Transparent = 16,  // drawn after the solid things; comes by itself where colour.a is below 1
        Additive = 32,     // adds its light to what lies behind it
        OnTop = 64,        // drawn over what stands before it
        Backdrop = 128,    // a whole sky, in place of Sky: behind all else, painted in the order of its triangles
    };
    const Mesh* mesh = nullptr;
    Placement place;
    const float* bones = nullptr;  // of a skinned mesh: three rows of four for each, from rest to pose; valid until the frame is drawn
    int boneCount = 0;
    bool copies = false;       // Instancing: an unskinned mesh is drawn once for each bone, which transforms it into the item's space.
                               // The caller culls them with sees() before adding.
    Colour colour;             // times the mesh's own; a is the opacity
    Colour flash{1, 1, 1, 0};  // laid over it; a: how strongly
    unsigned flags = 0;
    int order = 0;                     // lower ones are drawn first; solid things always come before transparent ones
    const Picture* picture = nullptr;  // null: white
    Vec2 pictureOffset;                // for scrolling textures; they need Picture::Repeat
    float distance = 0;                // ahead of the eye, by which it is sorted; the renderer finds it
};

// A vertex of a textured quad in the world.
struct QuadCorner {
    Vec3 at;  // from the eye: point - list.view.eye
    Vec2 uv;
    std::uint8_t colour[4];  // see DrawList::bytes
};

// What one camera draws in this frame. Each shown Drawable adds to it; the renderer sorts it.
class DrawList {
public:
    View view;                     // the camera's eye and axes
    const Light* light = nullptr;  // those in force; null: the usual ones
    const Haze* haze = nullptr;
    const Sky* sky = nullptr;

    // Frustum test for a sphere. add() does it by itself; call it to skip costly work.
    bool sees(Point middle, float radius) const;
    void add(const DrawItem& item);

    // Space for `count` quads, four vertices each in winding order, drawn among
    // the transparent things by the distance of `middle`. Fill it before the next call.
    QuadCorner* quads(int count, const Picture& picture, Point middle, unsigned flags = 0, int order = 0);
    static void bytes(std::uint8_t (&to)[4], Colour colour, bool additive = false);

private:
    friend class Renderer;
    struct Quads {
        int first, count;
        const Picture* picture;
        float distance;
        unsigned flags;
        int order;
    };
    void begin(const View& seen);
    bool sees(const DrawItem& item) const;
    std::vector<DrawItem> items;
    std::vector<Quads> runs;
    std::vector<QuadCorner> corners;
    View::Plane planes[6];
};
