#pragma once

// While it exists, it takes what is drawn in place of the window, with smooth edges. A window has them on a graphics card
// only (see Window.cpp), but a single picture may take the time that they cost without one.
class SmoothSurface {
public:
    SmoothSurface(int width, int height);
    ~SmoothSurface();
    SmoothSurface(const SmoothSurface&) = delete;

    void finish();  // From now on, its pixels can be read.

private:
    enum { Drawn, Read };
    int width, height;
    unsigned surfaces[2], colours[2], depth;
};
