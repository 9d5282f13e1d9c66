#pragma once
#include "engine/scene/Component.h"

class World;

// A part of space that notices others: the base of all triggers and solids. When two volumes meet,
// every component on their nodes is notified, switched off or not:
//   volumeEntered(other) in the step in which they meet, volumeInside(other) in each further one,
//   volumeLeft(other) when they part. Nothing is reported when one of them is hidden or destroyed.
// At least one of the two must be a `mover`, and their layers must meet (Layers::setMeeting).
// A mover notices what lies on its way since the last step, so thin markers are never jumped over.
class Volume : public Component {
public:
    Vec3 centre;         // from the node, in its axes
    bool solid = false;  // stops a CharacterController; else it only notices
    bool mover = false;  // a hero, an enemy, a shot
    Ref<Node> body;      // its components are notified too, as for a hero with several volumes below him

    // What a volume is made of: a box of these half sizes along the axes, rounded by a radius.
    struct Shape {
        Point centre;
        Vec3 axes[3];  // of length 1
        Vec3 half;
        float radius = 0;
        bool turned = false;  // its axes are not those of the world
        Vec3 extent() const;  // half sizes of the upright box around it
    };
    const Shape& shape() const { return now; }  // as of the last fixed step, or of coming into play
    Point low() const { return now.centre + -now.extent(); }
    Point high() const { return now.centre + now.extent(); }

    void enabled() override;
    void disabled() override;
    static void describe(Description<Volume>& d);

protected:
    virtual Shape shapeAt(const Placement& place) const = 0;

private:
    friend class World;
    void refresh();
    World* world = nullptr;  // while in play
    Shape now;
    Placement place;          // the one `now` was made for
    Point before;             // the centre one step ago
    Vec3 lowest, highest;     // of the upright box around it and its way, from World's origin of this step
    std::uint32_t order = 0;  // of coming into play
};

class BoxTrigger : public Volume {
public:
    Vec3 size{1, 1, 1};
    static void describe(Description<BoxTrigger>& d);

protected:
    Shape shapeAt(const Placement& place) const override;
};
class SphereTrigger : public Volume {
public:
    float radius = 1;
    static void describe(Description<SphereTrigger>& d);

protected:
    Shape shapeAt(const Placement& place) const override;
};
// Stands upright, whatever its node does.
class CapsuleTrigger : public Volume {
public:
    float radius = 1, height = 2;  // over all
    static void describe(Description<CapsuleTrigger>& d);

protected:
    Shape shapeAt(const Placement& place) const override;
};
