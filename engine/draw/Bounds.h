#pragma once
#include "engine/draw/DrawList.h"

// The rectangle of the screen within which some things are drawn, as a camera sees them.
class Bounds {
public:
    explicit Bounds(const View& view) : view(view) {}
    void add(Point place);
    void add(const DrawItem& item, float outline);  // as wide as MeshPrograms draws it, in the mesh's units
    Area pixels() const { return all ? view.pixels : area & view.pixels; }

private:
    void add(const DrawItem& item, const float* bone, Vec3 low, Vec3 high);
    const View& view;
    Area area{{1e9f, 1e9f}, {-1e9f, -1e9f}};
    bool all = false;  // a part of it is beside or behind the eye
};
