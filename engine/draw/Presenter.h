#pragma once
#include <atomic>
#include <semaphore>
#include <thread>

// Brings finished frames into the window on a thread of its own, for software drivers. These wait in each swap until all pixels
// are filled, and then copy them to the display. With a presenter the game draws the next frame meanwhile, into the other one of
// two textures, and is at most one frame ahead of the window.
//
// Mesa 22.3, which Debian 12 has, crashes when one thread copies or swaps a frame while another one draws, since both look through
// the textures of whatever is being drawn. So the two threads take turns: a frame is brought into the window between two draws of
// the next one.
class Presenter {
public:
    Presenter();  // for the current window and context, which must outlive it
    ~Presenter();
    Presenter(const Presenter&) = delete;
    bool works() const { return able; }  // Not every display lets two threads use one window.

    unsigned begin(int width, int height);  // Binds the framebuffer of the next frame, which has a depth buffer, and returns it.
    void wait();                            // until the window is left alone
    void flush();                           // Lets the driver start on the frame.
    void show();                            // when all is drawn; returns when the frame is in the window, or still needs time
    // The game has its turn from begin() to show(). It calls this before it draws at any other time, and often meanwhile: if a
    // finished frame waits, that comes first.
    static void takeTurn() {
        if (!drawing || waiting.load(std::memory_order_relaxed))
            awaitTurn();
    }
    // For Xlib to call after each of its functions. It ends the thread's turn as soon as the driver sends the frame to the X server,
    // because the game needn't wait for the server, too.
    static int endSwap(struct _XDisplay*);

private:
    void resize(int width, int height);
    static void awaitTurn();
    static void endTurn();
    void run();
    void copyToWindow();

    void* const window;
    void* context;  // of the thread; it shares its textures with the game's
    bool able = false, ending = false;
    int wide = 0, high = 0;
    unsigned framebuffers[2] = {}, textures[2] = {}, depth = 0;
    int drawn = 0;             // which of the two the game draws into; the thread shows the other one
    void* finished = nullptr;  // a fence after the last command of the frame that the thread shows

    // The thread is idle or has work. Only while it is idle may the game change what stands above.
    std::binary_semaphore idle{0}, work{0};
    std::thread thread;

    static inline bool drawing = false;               // It is the game's turn.
    static inline std::atomic<bool> waiting = false;  // The thread wants to have the next one.
};
