#pragma once

// Decides when a finished frame is handed to the display. Every frame stays for the same whole number of refreshes,
// the most that still gives about 60 frames a second: one at 60 Hz, two at 120 and at 144 Hz. The pace is even
// whether or not the buffer swap waits for the display. Times are seconds of any steady clock.
class FramePacer {
public:
    void setRefreshRate(int hertz);  // 0 when the display doesn't tell
    int refreshesPerFrame() const;

    double nextSwap() const;   // Don't swap the buffers before this time.
    void swapped(double now);  // Call it when the swap has returned.

private:
    double period() const;

    int refreshRate = 60;
    double due = 0;  // when the next frame should appear
};
