#pragma once
#include "game/runner/PlayerPart.h"

// A signpost: it leads the hero to the right lane, or to the left one when it is mirrored (scale x below 0).
// It looks at the tag: layer "Track".
class GuideSignTrigger : public PlayerPart {
public:
    float speed = 60;  // units a second along the sign's own x axis
    void volumeEntered(Volume& other) override;
    static void describe(Description<GuideSignTrigger>& d);
};
