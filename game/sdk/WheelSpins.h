#pragma once

// The spins that the player has left on the wheel of the activity centre. The game adds those of its offers without telling the
// service, so both ask here.
struct WheelSpins {
    static int left();
    static void set(int spins);  // never below 0
};
