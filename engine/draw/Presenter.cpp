#include "engine/draw/Presenter.h"
#include "engine/base/Allocations.h"
#include "engine/base/Fault.h"
#include "engine/draw/WindowTexture.h"
#include <SDL.h>
#include <epoxy/gl.h>
#include <mutex>
#include <utility>

static std::mutex driver;  // whoever holds it has the turn
static thread_local bool swapping = false;

Presenter::Presenter() : window(SDL_GL_GetCurrentWindow()) {
    const SDL_GLContext game = SDL_GL_GetCurrentContext();
    SDL_GL_SetAttribute(SDL_GL_SHARE_WITH_CURRENT_CONTEXT, true);
    context = SDL_GL_CreateContext(static_cast<SDL_Window*>(window));
    SDL_GL_SetAttribute(SDL_GL_SHARE_WITH_CURRENT_CONTEXT, false);
    SDL_GL_MakeCurrent(static_cast<SDL_Window*>(window), game);
    thread = std::thread([this] { run(); });
    wait();
}
// The textures go with the game's context, which needn't be the current one here.
Presenter::~Presenter() {
    endTurn();
    idle.acquire();
    ending = true;
    work.release();
    thread.join();
    if (context)
        SDL_GL_DeleteContext(context);
}

// --- The game's thread ---

void Presenter::resize(int width, int height) {
    Allocations::noteUnsteady();
    endTurn();
    idle.acquire();
    wide = width;
    high = height;
    glDeleteFramebuffers(2, framebuffers);
    glDeleteTextures(2, textures);
    glDeleteRenderbuffers(1, &depth);
    glGenFramebuffers(2, framebuffers);
    glGenRenderbuffers(1, &depth);
    glBindRenderbuffer(GL_RENDERBUFFER, depth);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT24, wide, high);
    for (int i = 0; i < 2; ++i) {
        textures[i] = newWindowTexture(wide, high);
        bindToWindowTexture(framebuffers[i], textures[i]);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, depth);
    }
    idle.release();
    require(glCheckFramebufferStatus(GL_FRAMEBUFFER) == GL_FRAMEBUFFER_COMPLETE, "textures for a window %g pixels wide", double(wide));
}
unsigned Presenter::begin(int width, int height) {
    if (width != wide || height != high)
        resize(width, height);
    takeTurn();
    glBindFramebuffer(GL_FRAMEBUFFER, framebuffers[drawn]);
    return framebuffers[drawn];
}
void Presenter::awaitTurn() {
    if (std::exchange(drawing, true)) {
        driver.unlock();
        waiting.wait(true);
    }
    driver.lock();
}
void Presenter::endTurn() {
    if (std::exchange(drawing, false))
        driver.unlock();
}
void Presenter::wait() {
    endTurn();
    idle.acquire();
    idle.release();
}
// llvmpipe reports a frame as finished only when it has also drawn whatever it was given since, from any context. So it gets a frame
// only once the one before is in the window. Else both would appear together.
void Presenter::flush() {
    wait();
    glFlush();
}
void Presenter::show() {
    endTurn();
    idle.acquire();
    const GLsync end = glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0);
    const bool ready = glClientWaitSync(end, GL_SYNC_FLUSH_COMMANDS_BIT, 0) == GL_ALREADY_SIGNALED;
    finished = end;
    drawn = !drawn;
    work.release();
    if (ready)
        wait();
}

// --- The presenter's thread ---

void Presenter::run() {
    able = context && SDL_GL_MakeCurrent(static_cast<SDL_Window*>(window), context) == 0;
    if (able)
        SDL_GL_SwapWindow(static_cast<SDL_Window*>(window));  // Only the first swap asks the X server for other things, too: see endSwap().
    idle.release();
    for (work.acquire(); !ending; work.acquire()) {
        copyToWindow();
        idle.release();
    }
    SDL_GL_MakeCurrent(nullptr, nullptr);
    SDL_TLSCleanup();  // which SDL does only for its own threads
}
void Presenter::copyToWindow() {
    glClientWaitSync(static_cast<GLsync>(finished), 0, GL_TIMEOUT_IGNORED);
    glDeleteSync(static_cast<GLsync>(finished));
    unsigned source;
    glGenFramebuffers(1, &source);
    bindToWindowTexture(source, textures[!drawn]);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glClear(0);  // This only makes the driver ask the X server for the window's size, which would else prolong the turn.
    waiting = true;
    driver.lock();
    waiting = false;
    waiting.notify_one();
    glBlitFramebuffer(0, 0, wide, high, 0, 0, wide, high, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    swapping = true;
    SDL_GL_SwapWindow(static_cast<SDL_Window*>(window));
    endSwap(nullptr);
    glDeleteFramebuffers(1, &source);  // It would keep a texture that the game deletes.
}
int Presenter::endSwap(_XDisplay*) {
    if (std::exchange(swapping, false))
        driver.unlock();
    return 0;
}
