#pragma once

// The one discount of a session, which stands in place of a usual price. The server says where; CheapBuy is its button. These are
// its saved marks. Once taken it counts as the warrior gift.
struct SessionDiscount {
    static void reset();  // a session begins
    static bool isAnnounced();
    static void announce();  // the lucky animation has ended: from now on it is in force
    static void putInForce();
    static bool isInForce();
    static void take();
    static bool hasRunOut();
    static void runOut();
};
