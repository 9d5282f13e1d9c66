#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"

class ClipPlayer;

// A pail that drops from the sky before the hero, bounces, loses its lid and crackles. What it does to him is the business of
// a trigger on its model.
class WoodPail : public Component {
public:
    float activeDistance = 400;  // of the hero, when it appears
    float fallHeight = 60, totalTime = 0.6f;
    std::string fallName = "fall", openName = "open";
    Ref<Node> model, groundParticle, electricityParticle;
    Ref<ClipPlayer> ani;
    SoundClip clip;
    static void PlayParticle(Node& effect);
    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<WoodPail>& d);

private:
    void fall(float dt);
    float curTime = 0;  // seconds until it lands
    bool isOver = false;
};
