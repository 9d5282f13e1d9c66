#define DOCTEST_CONFIG_IMPLEMENT
#include "engine/base/Fault.h"
#include <cstdlib>
#include <doctest/doctest.h>
#include <filesystem>
#include <fstream>
#include <new>
#include <string>

// Steady frames allocate nothing: tests compare this number.
long allocations = 0;
#ifndef __SANITIZE_ADDRESS__
void* operator new(std::size_t size) {
    ++allocations;
    return std::malloc(size);
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }
#endif

// Tests name the project's files from its top, wherever they are started. The program finds it above its own place: a folder
// that was compiled in would stay that of another checkout when the build or the compiler's cache comes from there.
static void enterProject() {
    std::filesystem::path folder = std::filesystem::read_symlink("/proc/self/exe");
    while (folder.has_relative_path() && !std::filesystem::exists(folder / "libraries.cmake"))
        folder = folder.parent_path();
    if (folder.has_relative_path())  // else the build lies elsewhere, and ctest starts it at the top
        std::filesystem::current_path(folder);
}

// Tests compare pictures. So they draw on the processor, also where there is a graphics card, and never on the desktop.
// SDL's offscreen driver takes the first GPU that it finds and ignores LIBGL_ALWAYS_SOFTWARE. So environment.txt makes Mesa use its
// software driver for each of them, hides NVIDIA's own, and suppresses the warning about a GPU that this user may not open.
static void drawOnProcessor() {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    std::ifstream drivers("tests/environment.txt");
    for (std::string name, value; std::getline(drivers, name, '=') && std::getline(drivers, value);)
        setenv(name.c_str(), value.c_str(), 1);
}

int main(int count, char** words) {
    enterProject();
    drawOnProcessor();
    // The game survives a fault in a callback, but the test that caused it must not.
    Fault::observer = [](const char* report) { FAIL_CHECK("fault in " << report); };
    return doctest::Context(count, words).run();
}
