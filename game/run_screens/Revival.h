#pragma once

// What follows the hero's death: an offer to revive him, and then one of two outcomes.
struct Revival {
    static void offer();    // the challenge of taps, or the prompt that fits the level
    static void grant();    // revives him, and counts the revival for the run and the day
    static void decline();  // the run is lost: shows its result
};
