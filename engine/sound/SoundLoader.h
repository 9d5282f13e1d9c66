#pragma once
#include <condition_variable>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

class Mixer;
struct Sound;

// Decodes short sounds for a mixer, on a thread of its own.
class SoundLoader {
public:
    explicit SoundLoader(Mixer& mixer) : mixer(mixer) {}
    ~SoundLoader();  // frees the samples of all
    void request(Sound& sound);
    void wait(Sound& sound);  // until it is decoded, if it was requested
    void free(Sound& sound);

private:
    void work();
    bool isPending(const Sound& sound) const;

    struct Job {
        Sound* sound;
        std::string path;
    };
    Mixer& mixer;
    std::vector<Sound*> requested;  // and not freed since. The thread knows only its jobs
    std::mutex mutex;               // guards what follows
    std::condition_variable changed;
    std::vector<Job> jobs;  // the first is being done
    bool ending = false;
    std::thread thread;  // begins with the first sound
};
