#include "engine/draw/Window.h"
#include "engine/base/Fault.h"
#include "engine/draw/Image.h"
#include "engine/draw/Presenter.h"
#include "engine/draw/SoftwareDriver.h"
#include "engine/draw/XDisplay.h"
#include <SDL.h>
#include <algorithm>
#include <atomic>
#include <cstdlib>
#include <cstring>
#include <epoxy/gl.h>
#include <malloc.h>
#include <unistd.h>

static constexpr GLuint64 LONGEST_WAIT = 1'000'000'000;  // nanoseconds

// Memory that the software driver frees in each frame must stay with the program: given back and
// fetched again, it makes a frame up to four times slower.
static void keepMemory() {
    mallopt(M_MMAP_THRESHOLD, 1 << 30);
    mallopt(M_TRIM_THRESHOLD, 2000000000);
    mallopt(M_TOP_PAD, 64 << 20);
    mallopt(M_ARENA_MAX, 1);  // what a loading thread frees, the graphics driver can use again
}

#ifdef __SANITIZE_ADDRESS__
// The graphics driver stays loaded. Else what it keeps for good is reported as a leak at each end, and hides ours.
extern "C" int dlclose(void*) { return 0; }
// The sanitizer of GCC 12 sometimes misreads the thread-local storage of a loaded driver, and its leak check then crashes.
extern "C" const char* __asan_default_options() { return "intercept_tls_get_addr=0:print_suppressions=0"; }
// SDL leaves a buffer of the first library behind when no display answers. The others are Mesa's: what it keeps for each thread
// or display is sometimes reported. Textures and the like that we forget are freed with their context, so nothing of ours is hidden.
extern "C" const char* __lsan_default_suppressions() { return "leak:libdbus-1\nleak:libgallium\nleak:_dri.so\nleak:libGLX_mesa"; }
#endif

// A player can't make the window smaller than this, in which the largest texts are still legible.
static constexpr int SMALLEST_WIDTH = 270, SMALLEST_HEIGHT = 480;

// Smooth edges cost a software driver a third of its time, and a graphics card nothing.
static constexpr int SMOOTH = 4;  // samples a pixel
static constexpr int DEPTH_BITS = 24;

// On two processor cores a presenter wins nothing, and frames follow each other less evenly.
static constexpr int CORES_TO_PRESENT = 3;

// When the display or a window on it is gone, Xlib calls exit() on the thread that notices. The others still run, so what they
// use must not be destroyed: the sound library, for one, would abort. No progress is lost, as each frame saves its changes.
static std::atomic<int> onDisplay = 0;  // windows
static void leaveAtOnce() {
    if (onDisplay > 0)
        _exit(EXIT_FAILURE);
}

// The part of the display that the desktop's own bars leave free.
static SDL_Rect usableArea() {
    SDL_Rect area{0, 0, int(Screen::WIDTH), int(Screen::HEIGHT)};
    SDL_GetDisplayUsableBounds(0, &area);
    return area;
}
// The window's decoration can't be measured before it shows, so a margin stays free above and below it.
static void fitToDisplay(Screen& screen) {
    constexpr int SMALLEST_MARGIN = 40, MARGINS_IN_HEIGHT = 27;
    const SDL_Rect area = usableArea();
    const int margin = max(SMALLEST_MARGIN, area.h / MARGINS_IN_HEIGHT);
    const float scale = min(float(area.h - 2 * margin) / Screen::HEIGHT, float(area.w - margin) / Screen::WIDTH);
    screen.resize(int(Screen::WIDTH * scale), int(Screen::HEIGHT * scale));
}

Window::Window(const char* title, int width, int height) {
    keepMemory();
    require(SDL_InitSubSystem(SDL_INIT_VIDEO) == 0, "窗口打不开：no window can be opened: %s", SDL_GetError());
    SDL_StopTextInput();  // SDL begins with it, and an input method would then take the keys that steer
    if (width > 0 && height > 0)
        screen.resize(width, height);
    else if (!offscreen())
        fitToDisplay(screen);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    open(title, DEPTH_BITS, 0);
    require(context, "窗口打不开：no window with OpenGL ES 3 can be opened: %s", SDL_GetError());
    software = drawsInSoftware();
    if (software)
        crowded = spreadDriverThreads();
    else {
        close();
        open(title, DEPTH_BITS, SMOOTH);
        if (!context)
            open(title, DEPTH_BITS, 0);
        require(context, "窗口打不开：no window with OpenGL ES 3 can be opened: %s", SDL_GetError());
    }
    SDL_ShowWindow(static_cast<SDL_Window*>(window));
    if (software && !offscreen() && usableCores() >= CORES_TO_PRESENT) {
        presenter = std::make_unique<Presenter>();
        if (!presenter->works())
            presenter.reset();
        callAfterXlib(Presenter::endSwap);
    }
    setRefreshesPerFrame(1);
    begin();
    if (!presenter && !offscreen()) {  // Until its first frame, a window would show what lies behind it. A presenter has shown one.
        show();
        begin();
    }
    [[maybe_unused]] static const int registered = std::atexit(leaveAtOnce);
    onDisplay += !offscreen();
}
void Window::open(const char* title, int depthBits, int samples) {
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, depthBits);
    SDL_GL_SetAttribute(SDL_GL_MULTISAMPLEBUFFERS, samples > 0);
    SDL_GL_SetAttribute(SDL_GL_MULTISAMPLESAMPLES, samples);
    const SDL_Rect area = usableArea();
    const int left = area.x + max(area.w - screen.width(), 0) / 2, top = area.y + max(area.h - screen.height(), 0) / 2;
    SDL_Window* made = SDL_CreateWindow(title, left, top, screen.width(), screen.height(),
                                        SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI | SDL_WINDOW_HIDDEN);
    if (made)
        SDL_SetWindowMinimumSize(made, min(SMALLEST_WIDTH, screen.width()), min(SMALLEST_HEIGHT, screen.height()));
    context = made ? SDL_GL_CreateContext(made) : nullptr;
    window = made;
    if (!context)
        close();
}
void Window::close() {
    presenter.reset();
    if (context)
        SDL_GL_DeleteContext(context);
    if (window)
        SDL_DestroyWindow(static_cast<SDL_Window*>(window));
    window = context = lastFrame = nullptr;
}
Window::~Window() {
    close();
    onDisplay -= !offscreen();
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}
bool Window::offscreen() const { return !std::strcmp(SDL_GetCurrentVideoDriver(), "offscreen"); }
void Window::setIcon(const Image& icon) {
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(const_cast<std::uint8_t*>(icon.pixels.data()), icon.width, icon.height, 32,
                                                              icon.width * 4, SDL_PIXELFORMAT_RGBA32);
    if (!icon.empty())
        SDL_SetWindowIcon(static_cast<SDL_Window*>(window), surface);
    SDL_FreeSurface(surface);
}

int Window::refreshRate() const {
    SDL_DisplayMode mode{};
    SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(static_cast<SDL_Window*>(window)), &mode);
    return mode.refresh_rate;
}
void Window::setRefreshesPerFrame(int count) {
    if (!offscreen() && SDL_GL_SetSwapInterval(count) != 0)
        SDL_GL_SetSwapInterval(1);
}

// A software driver rasterises only when it must, which would otherwise be inside the swap.
void Window::finishDrawing() {
    if (presenter)
        return presenter->flush();
    software ? glFinish() : glFlush();
}

static unsigned target = 0;
unsigned Window::framebuffer() { return target; }

void Window::begin(bool clears) {
    if (SDL_GL_GetCurrentContext() != context) {  // another window was open
        if (presenter)
            presenter->wait();  // The driver may only prepare the window's buffers on one thread at a time.
        SDL_GL_MakeCurrent(static_cast<SDL_Window*>(window), context);
    }
    int width, height;
    SDL_GL_GetDrawableSize(static_cast<SDL_Window*>(window), &width, &height);
    if (width != screen.width() || height != screen.height())
        screen.resize(width, height);
    target = presenter ? presenter->begin(width, height) : 0;
    if (clears)
        clear();
}
void Window::clear() {
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
}
// An offscreen window has nothing to swap, and then drivers gather what was drawn without end: memory grows
// and some frames take long. So the frame before this one must be done by now, and this one as well where the next
// one's draws would take a core from it.
void Window::show() {
    if (presenter)
        return presenter->show();
    SDL_GL_SwapWindow(static_cast<SDL_Window*>(window));
    if (!offscreen())
        return;
    if (crowded) {
        glFinish();
        return;
    }
    const GLsync before = static_cast<GLsync>(lastFrame);
    lastFrame = glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0);
    glFlush();
    if (before) {
        glClientWaitSync(before, GL_SYNC_FLUSH_COMMANDS_BIT, LONGEST_WAIT);
        glDeleteSync(before);
    }
}

Image Window::picture() const {
    Image image{screen.width(), screen.height(), {}};
    const std::size_t line = std::size_t(image.width) * 4;
    image.pixels.resize(line * std::size_t(image.height));
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    glReadPixels(0, 0, image.width, image.height, GL_RGBA, GL_UNSIGNED_BYTE, image.pixels.data());
    for (int y = 0; y < image.height / 2; ++y) {  // OpenGL counts rows from the bottom
        std::uint8_t* row = &image.pixels[std::size_t(y) * line];
        std::swap_ranges(row, row + line, &image.pixels[std::size_t(image.height - 1 - y) * line]);
    }
    for (std::size_t i = 3; i < image.pixels.size(); i += 4)
        image.pixels[i] = 255;
    return image;
}
