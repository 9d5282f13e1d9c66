#define DOCTEST_CONFIG_IMPLEMENT
#include "engine/base/Fault.h"
#include <cstdlib>
#include <doctest/doctest.h>
#include <filesystem>
#include <new>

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

// Tests name the project's files from its top, wherever they are started.
int main(int count, char** words) {
    std::filesystem::current_path(SOURCE_FOLDER);
    // The game survives a fault in a callback, but the test that caused it must not.
    Fault::observer = [](const char* report) { FAIL_CHECK("fault in " << report); };
    return doctest::Context(count, words).run();
}
