#pragma once

// What follows a fall of the hero: an offer, and then either of the two ends.
struct Revival {
    static void offer();    // the challenge of taps, or the prompt that fits the level
    static void grant();    // however it was earned: he rises, and it is counted for the run and the day
    static void decline();  // the run is lost, and its result shows
};
