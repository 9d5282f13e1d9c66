#include "engine/base/Background.h"
#include "engine/base/Allocations.h"
#include <semaphore>
#include <system_error>

static std::counting_semaphore<> places(2);  // Each picture that is being decoded takes its memory.
static std::atomic<int> unfinished = 0;

Background::Background(std::function<void()> task) : work(std::move(task)) {
    Allocations::noteUnsteady();
    ++unfinished;
    try {
        thread = std::thread([this] { run(); });
    } catch (const std::system_error&) {
        run();
    }
}
void Background::run() {
    places.acquire();
    try {
        work();
    } catch (...) {  // as std::bad_alloc: the result stays empty, like that of damaged data
    }
    places.release();
    finished = true;
    --unfinished;
}
bool Background::anyRuns() { return unfinished > 0; }
void Background::wait() {
    Allocations::noteUnsteady();  // The caller takes the result, in whichever frame it is ready.
    if (thread.joinable())
        thread.join();
}
