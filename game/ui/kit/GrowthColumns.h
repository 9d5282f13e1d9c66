#pragma once
#include "engine/scene/Component.h"
class Label;

// Shows what the next level changes (screens/kit/full_grown): `now` and `next` name the labels of the two columns, in the
// same order. A value that stays the same gets the colour of the one before it, so only a better one stands out. At the
// top level a stamp takes the place of the `arrows`.
class GrowthColumns : public Component {
public:
    void showFullGrown(bool grown);

    void lateStep(float) override;  // because figures may count up for a while
    static void describe(Description<GrowthColumns>& d);

private:
    std::vector<Ref<Label>> now, next;
    std::vector<Ref<Node>> arrows;
    std::vector<Colour> better;  // by label of `next`: its colour in the layout
    Ref<Node> stamp;
};
