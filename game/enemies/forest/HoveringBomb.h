#pragma once
#include "engine/sound/Sounds.h"
#include "game/enemies/forest/BossMissile.h"

// A bomb on a parachute that hovers down beside the hero, among what he wants to strike. It does no harm unless a finger strikes it.
class HoveringBomb : public BossMissile {
public:
    void SetStartPosition(Point start);
    void OnSwipe(bool, Point) override;
    bool isWorthABlow() const override { return false; }
    static void burstAll();  // the fight among which they hovered is over, or its boss can be struck himself
    static void describe(Description<HoveringBomb>& d);

private:
    void fly(float dt) override;
    float burst() override;

    // Set in the template
    Ref<Node> bombEffect;
    SoundClip deadSound;
    float totalTime = 4, attackTime = 1;  // of its way down, and until it can be struck: by then it is clear of what the boss throws
    Vec3 landing;                         // from the hero; it crosses over to the other side of him

    Vec3 way;
};
