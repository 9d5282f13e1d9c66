#pragma once
#include "engine/scene/Component.h"

class ClipPlayer;
class Trail;

// The arc that a figure's weapon draws while he strikes: it lets the Trail on its node grow during some clips.
class WeaponTrail : public Component {
public:
    std::vector<std::string> clips;
    void created() override;
    void frameStep(float dt) override;
    static void describe(Description<WeaponTrail>& d);

private:
    Ref<ClipPlayer> figure;
    Ref<Trail> trail;
};
