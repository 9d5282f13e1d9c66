#pragma once
#include "engine/base/Area.h"
#include <vector>

// What the window shows, kept in a texture, so that the next frame needs to paint only what has changed. Meant for software
// drivers. They also draw flat things in half the time while there is no depth buffer, so only meshes get one.
class KeptFrame {
public:
    KeptFrame();
    ~KeptFrame();
    KeptFrame(const KeptFrame&) = delete;

    const bool worthIt;                 // the driver is a software driver
    bool begin(int width, int height);  // Returns whether the last frame is still there. If not, all has to be painted.
    // Where drawing goes from now on: to one of its layers, the last of which is the frame itself. Only that can have a depth buffer.
    static constexpr int LAYERS = 3;
    void use(int layer, bool withDepth = false);
    void copy(int from, int to, const std::vector<Area>& areas);  // from layer to layer
    void prepareDepth() { part(DEEP); }                           // before a screen with a figure opens, which has enough to do
    void show();                                                  // copies the frame to the window, where drawing goes from now on
    void release();                                               // forgets it

private:
    enum { TOP = LAYERS - 1, DEEP, PARTS };  // the frame, and the same with its depth buffer
    unsigned part(int number);
    static void copyPixels(unsigned from, unsigned to, const Area& pixels);
    int wide = 0, high = 0;
    unsigned framebuffers[PARTS] = {}, textures[LAYERS] = {}, depth = 0;
};
