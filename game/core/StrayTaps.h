#pragma once
class Node;

// Taps that were meant for something else must not buy anything.
struct StrayTaps {
    // A purchase may turn the page at once, so that something dearer lies under a finger that taps twice. For a moment, taps
    // in the same place do nothing. Each payment in diamonds or money calls this, and so does the exchange of fragments. Steps
    // for coins are tapped fast on purpose.
    static void ignoreHere();
    // For what comes up by itself while the player is tapping: it takes no taps until he can have seen it.
    static void ignoreUntilSeen(const Node& newcomer);
    // For such a key that costs diamonds or money, or ends a lesson: it takes none until he has noticed it.
    static void ignoreOn(const Node& newcomer);
    // For what the player waits for, such as the end of a show. If he has tapped meanwhile, it takes no taps until he can have
    // seen it, or noticed what it costs. If he hasn't, he knows what comes, and may tap almost at once.
    static void ignoreImpatient(const Node& awaited, bool costs = false);
};
