#include "engine/draw/SoftwareDriver.h"
#include <epoxy/gl.h>
#include <filesystem>
#include <fstream>
#include <sched.h>
#include <string>
#include <string_view>

bool drawsInSoftware() {
    const std::string_view name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    for (const std::string_view known : {"llvmpipe", "softpipe", "SwiftShader", "Software"})
        if (name.find(known) != name.npos)
            return true;
    return false;
}

int usableCores() {
    cpu_set_t cores;
    return sched_getaffinity(0, sizeof cores, &cores) == 0 ? CPU_COUNT(&cores) : 1;
}

static std::string nameOf(const std::filesystem::path& thread) {
    std::string name;
    std::ifstream(thread / "comm") >> name;
    return name;
}
// llvmpipe has a thread for each core, "llvmpipe-0" and so on, which share the pixels of a frame. Linux often wakes both
// on the same core of two, because the game's own thread has only just left the other, and the frame then takes half as long again.
bool spreadDriverThreads() {
    cpu_set_t cores;
    if (sched_getaffinity(0, sizeof cores, &cores) != 0 || CPU_COUNT(&cores) != 2)
        return false;
    int first = 0;
    while (!CPU_ISSET(first, &cores))
        ++first;
    std::error_code unreadable;
    for (const auto& thread : std::filesystem::directory_iterator("/proc/self/task", unreadable)) {
        const std::string name = nameOf(thread);
        if (!name.starts_with("llvmpipe-"))
            continue;
        cpu_set_t own = cores;
        if (name == "llvmpipe-0") {
            CPU_ZERO(&own);
            CPU_SET(first, &own);
        } else
            CPU_CLR(first, &own);
        sched_setaffinity(std::stoi(thread.path().filename()), sizeof own, &own);
    }
    return true;
}
