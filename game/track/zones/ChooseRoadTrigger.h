#pragma once
#include "engine/scene/Component.h"

class SplinePath;

// A fork on a spline. The last swipe to a side inside it chooses the branch, else the hero's lane does; when he leaves it, he
// follows that one. The right branch is the spline he came on. On the layer "Marker".
class ChooseRoadTrigger : public Component {
public:
    Ref<SplinePath> leftSpline, rightSpline;
    float shift = -40, height = 10, distance = 20;  // of the camera on the right branch; mirrored on the left one
    void volumeEntered(Volume& other) override;
    void volumeInside(Volume& other) override;
    void volumeLeft(Volume& other) override;
    static void describe(Description<ChooseRoadTrigger>& d);

private:
    Ref<SplinePath> curSpline;  // null: he hasn't chosen
};
