#pragma once
#include "engine/base/Vec.h"

// What the window shows, kept in a texture, so that the next frame needs to paint only what has changed. Meant for software
// drivers. They also draw flat things in half the time while there is no depth buffer, so only meshes get one.
class KeptFrame {
public:
    KeptFrame();
    ~KeptFrame();
    KeptFrame(const KeptFrame&) = delete;

    const bool worthIt;                 // the driver is a software driver
    bool begin(int width, int height);  // Returns whether the last frame is still there. If not, all has to be painted.
    // Where drawing goes from now on: to the frame, without or with a depth buffer, or to the ground, a second texture for what
    // seldom changes.
    enum Part { Flat, Deep, Ground, PARTS };
    void use(Part part);
    void restoreGround(Vec2 low, Vec2 high);  // copies a rectangle of pixels from the ground to the frame
    void show();                              // copies the frame to the window, where drawing goes from now on
    void release();                           // forgets it

private:
    void make();
    void copy(unsigned from, unsigned to, Vec2 low, Vec2 high) const;
    int wide = 0, high = 0;
    unsigned framebuffers[PARTS] = {}, frame = 0, ground = 0, depth = 0;
};
