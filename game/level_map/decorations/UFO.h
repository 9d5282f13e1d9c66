#pragma once
#include "engine/scene/Component.h"
struct OpenEggParam;

// One visit of the saucer, and the pause after it, in minutes.
struct UFOShowMessage {
    float continueTime = 0, distanceTime = 0;
    static void describe(Description<UFOShowMessage>& d);
};

// The saucer that flies in over the map. Once it hovers it offers an egg that holds a pet the player lacks.
// UFOScript flies it.
class UFO : public Component {
public:
    static OpenEggParam eggOnOffer();
    int GetTotalTime() const;  // of all visits and pauses, in seconds

    void TrueIn();
    void TrueHidden() { shouldHiddenUFO = true; }
    void ResetCollider();
    void OnClickDropEgg();
    void OnClickChannelActivity();
    bool shouldHiddenUFO = false;

    void enabled() override;
    static void describe(Description<UFO>& d);

private:
    std::vector<UFOShowMessage> messages;
    Ref<Node> other;   // its egg, hidden until it has flown in
    Ref<Node> saucer;  // rocks when it is touched
};
