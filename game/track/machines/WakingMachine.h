#pragma once
#include "game/track/machines/RoadMachine.h"

class ClipPlayer;

// The base of the machines that wake when the hero passes their mark, once each time they are shown. Their volume lies
// on the layer "Marker", far before them.
class WakingMachine : public RoadMachine {
public:
    Ref<Node> normalCollider;    // what hurts once the wake clip has ended; null if it always does
    Ref<Node> relive, deadMode;  // the model and its wreck; null if nothing breaks it

    void OpenNormalAttack();
    void Dead();
    void enabled() override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<WakingMachine>& d);

protected:
    void work(float dt) override;
    virtual ClipPlayer& player() const = 0;
    virtual const std::string& wakeClip() const = 0;
    virtual void woke() {}
    virtual Ref<ClipPlayer> wreckPlayer() const { return {}; }

private:
    void showWreck(bool broken);

    bool isActive = false;
    float untilHit = 0;  // seconds until it hurts; 0: it does already, or sleeps
};
