#include "engine/draw/SoftwareDriver.h"
#include <cstdlib>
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

static cpu_set_t usableCores() {
    cpu_set_t cores;
    if (sched_getaffinity(0, sizeof cores, &cores) != 0)
        CPU_ZERO(&cores);
    return cores;
}
static bool hasSpareCores() {
    const cpu_set_t cores = usableCores();
    return CPU_COUNT(&cores) > 2;
}
// Mesa then prepares triangles on a thread of its own. Its drivers for graphics cards choose for themselves.
void letDriverUseThread() {
    std::error_code unreadable;
    if (hasSpareCores() && !std::filesystem::exists("/dev/dri", unreadable))
        setenv("mesa_glthread", "true", false);  // a player's own setting stands
}
bool drawsAhead() { return drawsInSoftware() && hasSpareCores(); }

static std::string nameOf(const std::filesystem::path& thread) {
    std::string name;
    std::ifstream(thread / "comm") >> name;
    return name;
}
// llvmpipe has a thread for each core, "llvmpipe-0" and so on, which share the pixels of a frame. Linux often wakes both
// on the same core of two, because the game's own thread has only just left the other, and the frame then takes half as long again.
bool spreadDriverThreads() {
    const cpu_set_t cores = usableCores();
    if (CPU_COUNT(&cores) != 2)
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
