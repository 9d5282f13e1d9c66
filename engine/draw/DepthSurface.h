#pragma once

class Program;

// Gives meshes a depth buffer when the window has none.
//
// Software drivers draw flat things in half the time while there is no depth buffer, so they get a window without one. A frame
// with meshes is then drawn into textures up to the last mesh, copied to the window, and finished there.
//
// The static methods do nothing where the current target has a depth buffer of its own.
class DepthSurface {
public:
    void resize(int width, int height);  // to that of the window
    void release();                      // while the window's context exists

    static void begin();              // before anything of such a frame is drawn, and then use(); it may be called again inside
    static void use(bool forMeshes);  // what comes next: meshes, or flat things
    static void end();                // only flat things are left

    // For the window, and for those who draw elsewhere: what serves the target that is drawn into from now on, or null if it has
    // a depth buffer. Returns the one before.
    static DepthSurface* serve(DepthSurface* surface);

private:
    void make();
    void copyToWindow() const;
    int wide = 0, high = 0, began = 0;
    bool empty = false;           // nothing has been drawn since begin()
    unsigned flat = 0, deep = 0;  // framebuffers for the same colours, without and with the depth buffer
    unsigned colours = 0, depth = 0;
    Program* program = nullptr;
};
