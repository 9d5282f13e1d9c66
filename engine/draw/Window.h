#pragma once
#include "engine/draw/Screen.h"
#include <memory>
#include <string>

struct Image;
class Presenter;

// The game's window and its OpenGL context. Without a display it draws offscreen, through the same code.
class Window {
public:
    // A size of 0 x 0 opens it as large as fits on the display. Throws Fault when there is no way to draw.
    Window(const char* title, int width, int height);
    ~Window();
    Window(const Window&) = delete;

    Screen screen;  // follows the size of the window at each begin()
    bool offscreen() const;
    void setIcon(const Image& icon);

    int refreshRate() const;  // of the display that it is on, in hertz; 0 when unknown
    void setRefreshesPerFrame(int count);

    void begin(bool clears = true);  // before anything of a frame is drawn
    static void clear();
    static unsigned framebuffer();  // that the frame is drawn into; to be bound again after drawing elsewhere
    void finishDrawing();           // Lets the driver start on the frame, so that a later show() is quick.
    void show();                    // when all is drawn
    Image picture() const;          // what was drawn since begin(), before show()

private:
    void open(const char* title, int depthBits, int samples);  // leaves no context when that can't be had
    void close();
    void* window = nullptr;
    void* context = nullptr;
    std::unique_ptr<Presenter> presenter;
    void* lastFrame = nullptr;  // a fence after its last command, for an offscreen window
    bool software = false;
    bool crowded = false;  // the driver needs all cores
};
