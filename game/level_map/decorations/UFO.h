#pragma once
#include "engine/scene/Component.h"
class PositionTween;
struct OpenEggParam;

// The saucer that flies in over the map. Once it hovers it offers an egg, with a pet that the player lacks in it.
class UFO : public Component {
public:
    static OpenEggParam eggOnOffer();

    void TrueIn() { other->setActive(true); }  // at the end of its flight
    void OnClickDropEgg();
    void OnClickChannelActivity();

    void enabled() override;
    static void describe(Description<UFO>& d);

private:
    Ref<PositionTween> flight;
    Ref<Node> other;  // its buttons
};
