#pragma once
#include <atomic>
#include <functional>
#include <thread>

// Work on another thread for which a routine waits without holding up the frames:
//
//     Background work([&] { image = Image::fromPng(bytes.data(), bytes.size()); });
//     AWAIT(until([&] { return work.done(); }));
//
// The work may use the routine's variables: the destructor waits for its end, also when the routine is stopped. What it throws
// ends it. It must not touch the scene or the log.
class Background {
public:
    explicit Background(std::function<void()> work);
    ~Background() { wait(); }
    Background(const Background&) = delete;
    bool done() const { return finished; }
    void wait();
    static bool anyRuns();

private:
    void run();
    std::function<void()> work;
    std::atomic<bool> finished = false;
    std::thread thread;
};
