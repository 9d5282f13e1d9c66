/*
 * Keeps a list of decoding jobs that up to three worker threads share under one mutex. begin()
 * queues a job, read() takes the first waiting one through Waits, Reads and Done, and take()
 * removes it and hands its picture to the caller. One condition variable serves both sides:
 * workers sleep on it for work or room, take() for a result. Pictures not taken still belong to
 * their job and are deleted with it.
 */
#include "engine/draw/PictureReader.h"
#include "engine/base/Allocations.h"
#include "engine/draw/Image.h"
#include "engine/draw/Picture.h"
#include <algorithm>
#include <utility>

static constexpr int MOST_DONE = 3;  // Textures that may wait to be taken; each already holds its memory for the driver.

PictureReader::~PictureReader() {
    {
        const std::lock_guard lock(mutex);
        ending = true;
    }
    changed.notify_all();
    for (std::thread& thread : threads)
        if (thread.joinable())
            thread.join();
    for (const Job* job : jobs) {
        delete job->picture;
        delete job;
    }
}
std::vector<PictureReader::Job*>::iterator PictureReader::find(std::string_view name) {
    return std::find_if(jobs.begin(), jobs.end(), [&](const Job* job) { return job->name == name; });
}

void PictureReader::begin(std::string_view name, std::string file, bool urgent) {
    Allocations::noteUnsteady();
    const std::lock_guard lock(mutex);
    if (find(name) == jobs.end())
        jobs.push_back(new Job{std::string(name), std::move(file)});
    (*find(name))->urgent |= urgent;
    (*find(name))->wanted = true;
    // Stable, so that jobs of equal urgency keep the order of their requests.
    std::ranges::stable_partition(jobs, &Job::urgent);
    for (std::thread& thread : threads)
        if (!thread.joinable())
            thread = std::thread([this] { read(); });
    changed.notify_all();
}
void PictureReader::pass(double seconds) {
    const std::lock_guard lock(mutex);
    for (Job* job : jobs)
        job->idle = std::exchange(job->wanted, false) ? 0 : job->idle + seconds;
}
void PictureReader::dropIdle(double since) {
    const std::lock_guard lock(mutex);
    // A job in Reads stays however idle it is, because a worker still holds a reference to it.
    // With since = 0.5, one requested before a pass(0.3) and not again is at 0 after it, at 0.3
    // after the next and goes after the third, at 0.6.
    const auto dropped = std::ranges::stable_partition(jobs, [&](const Job* job) { return job->idle < since || job->state == Job::Reads; });
    for (const Job* job : dropped) {
        delete job->picture;
        delete job;
    }
    jobs.erase(dropped.begin(), dropped.end());
    changed.notify_all();
}
bool PictureReader::busy() {
    const std::lock_guard lock(mutex);
    return !jobs.empty();
}
bool PictureReader::finished(std::string& name) {
    const std::lock_guard lock(mutex);
    for (const Job* job : jobs)
        if (job->state == Job::Done) {
            name = job->name;
            return true;
        }
    return false;
}
bool PictureReader::take(std::string_view name, Picture*& picture) {
    std::unique_lock lock(mutex);
    const auto place = find(name);
    if (place == jobs.end())
        return false;
    Allocations::noteUnsteady();  // in whichever frame the worker is done
    Job* const job = *place;
    changed.wait(lock, [&] { return job->state != Job::Reads; });
    // Searched again, because the wait gives up the lock and the list may have changed meanwhile.
    jobs.erase(find(name));
    // A finished job that leaves may bring the count below MOST_DONE, so sleeping workers must
    // look again.
    changed.notify_all();
    const bool done = job->state == Job::Done;
    picture = job->picture;
    delete job;
    return done;
}

void PictureReader::read() {
    std::unique_lock lock(mutex);
    while (!ending) {
        const auto place = std::find_if(jobs.begin(), jobs.end(), [](const Job* job) { return job->state == Job::Waits; });
        if (place == jobs.end() || std::ranges::count(jobs, Job::Done, &Job::state) >= MOST_DONE) {
            changed.wait(lock);
            continue;
        }
        Job& job = **place;
        job.state = Job::Reads;
        // Decoding runs unlocked, so other threads can queue and take meanwhile.
        lock.unlock();
        Picture* const picture = Picture::readAhead(job.file);
        lock.lock();
        job.picture = picture;
        job.state = Job::Done;
        changed.notify_all();
    }
}
