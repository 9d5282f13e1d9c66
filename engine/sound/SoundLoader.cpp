#include "engine/sound/SoundLoader.h"
#include "engine/base/Allocations.h"
#include "engine/data/Files.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/Sound.h"
#include <algorithm>
#include <utility>

SoundLoader::~SoundLoader() {
    {
        const std::lock_guard lock(mutex);
        ending = true;
    }
    changed.notify_all();
    if (thread.joinable())
        thread.join();
    jobs.clear();
    while (!requested.empty())
        free(*requested.back());
}
void SoundLoader::request(Sound& sound) {
    if (std::exchange(sound.prepared, true))
        return;
    Allocations::noteUnsteady();
    requested.push_back(&sound);
    {
        const std::lock_guard lock(mutex);
        jobs.push_back({&sound, Files::current().path(sound.file)});
    }
    if (!thread.joinable())
        thread = std::thread([this] { work(); });
    changed.notify_all();
}
void SoundLoader::work() {
    std::unique_lock lock(mutex);
    for (;;) {
        changed.wait(lock, [this] { return ending || !jobs.empty(); });
        if (ending)
            return;
        const Job job = jobs.front();
        lock.unlock();
        const Mixer::Buffer buffer = mixer.load(job.path);
        lock.lock();
        job.sound->buffer = buffer;
        jobs.erase(jobs.begin());
        changed.notify_all();
    }
}
bool SoundLoader::isPending(const Sound& sound) const { return std::ranges::count(jobs, &sound, &Job::sound) > 0; }
void SoundLoader::wait(Sound& sound) {
    std::unique_lock lock(mutex);
    changed.wait(lock, [&] { return !isPending(sound); });
}
void SoundLoader::free(Sound& sound) {
    {
        const std::lock_guard lock(mutex);
        if (!jobs.empty())
            jobs.erase(std::remove_if(jobs.begin() + 1, jobs.end(), [&](const Job& job) { return job.sound == &sound; }), jobs.end());
    }
    wait(sound);
    std::erase(requested, &sound);
    if (const Mixer::Buffer buffer = sound.buffer.exchange(0))
        mixer.free(buffer);
    sound.prepared = false;
}
