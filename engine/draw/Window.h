#pragma once
#include "engine/draw/Screen.h"
#include <string>

struct Image;

// The game's window and its OpenGL context. Without a display it draws offscreen, through the same code.
class Window {
public:
    Window(const char* title, int width, int height);
    ~Window();
    Window(const Window&) = delete;

    Screen screen;  // follows the size of the window at each begin()
    bool unseen() const;

    void begin();           // before anything of a frame is drawn
    void show();            // when all is drawn
    Image picture() const;  // what was drawn since begin(), before show()
private:
    void open(const char* title, int samples);  // leaves no context when that can't be had
    void close();
    void* window = nullptr;
    void* context = nullptr;
    void* lastFrame = nullptr;  // a fence after its last command, for an offscreen window
};
