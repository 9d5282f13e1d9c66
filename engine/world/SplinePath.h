#pragma once
#include "engine/scene/Component.h"

// A spline through the child nodes, in their order. It moves with its node, so a road piece may carry it anywhere; call
// Setup again after moving children. Evenly spaced knots give an even speed.
class SplinePath : public Component {
public:
    float duration = 1;   // seconds that a follower takes for the whole way
    bool closed = false;  // leads from the last child back to the first

    void Setup(bool withTurns = true);                                                       // called automatically at first use
    void setPoints(const std::vector<Vec3>& places, const std::vector<Vec3>& degrees = {});  // below its node, in place of children
    Point pointAt(float t) const;                                                            // t from 0 to 1; in the world
    float abreast(Point place) const;                                                        // t where a way that runs along z passes that place
    Turn turnAt(float t) const;  // that of the children, mixed; without turns it looks along the way
    float length() const;        // measured along the way
    static void describe(Description<SplinePath>& d);

private:
    struct Knot {
        Vec3 at;
        Turn turn;
    };
    void ready() const;
    int segment(float t, float& within) const;
    const Knot& knot(int index) const;
    Vec3 place(int index) const;
    Vec3 local(float t) const;
    std::vector<Knot> knots;
    bool turns = true;
};
