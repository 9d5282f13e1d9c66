#pragma once
#include "game/ads/OrrinSDKAssist.h"
class Node;

// A video in place of a purchase, with a button for each kind of edition. When none could be played, the purchase is on offer
// until `tryAgain`.
class VideoInstead {
public:
    explicit VideoInstead(IosVideoType place) : place(place) {}
    // Shows the button that this edition uses, if a video is wanted and there is one. Returns false if the purchase has to stand there.
    bool show(bool wanted, Node& androidButton, Node& iosButton) const;
    // Takes what the start of the video returned, and returns it. After false the purchase is back, and `show` must follow.
    bool began(bool started);
    void tryAgain() { missing = false; }

private:
    IosVideoType place;
    bool missing = false;
};
