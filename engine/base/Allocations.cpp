#include "engine/base/Allocations.h"
#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <cstring>
#include <execinfo.h>
#include <link.h>
#include <utility>

static constexpr int DEEPEST_TRACE = 24;

static thread_local long taken = 0, unsteady = 0;
static thread_local bool watching = false, tracing = false;
static thread_local void* stack[DEEPEST_TRACE];
static thread_local int stackDepth = 0, keptCount = 0;

// Where the code of the program and of its C++ library lies: calls from there are counted.
static struct Range {
    std::uintptr_t base = 0, from = 0, to = 0;
    bool holds(const void* code) const { return std::uintptr_t(code) >= from && std::uintptr_t(code) < to; }
} ours[2];

static int findRange(dl_phdr_info* module, std::size_t, void*) {
    const bool program = !*module->dlpi_name, library = std::strstr(module->dlpi_name, "libstdc++");
    if (!program && !library)
        return 0;
    Range& range = ours[library];
    for (int i = 0; i < module->dlpi_phnum; ++i) {
        const auto& part = module->dlpi_phdr[i];
        if (part.p_type == PT_LOAD && part.p_flags & PF_X)
            range = {module->dlpi_addr, module->dlpi_addr + part.p_vaddr, module->dlpi_addr + part.p_vaddr + part.p_memsz};
    }
    return 0;
}
long Allocations::count() {
    if (!ours[0].to)
        dl_iterate_phdr(findRange, nullptr);
    return taken;
}

void Allocations::noteUnsteady() { ++unsteady; }
long Allocations::unsteadyEvents() { return unsteady; }

void Allocations::watch() {
    watching = tracing = true;
    stackDepth = keptCount = 0;
}
bool Allocations::anyKept() { return keptCount > 0; }
std::vector<std::uintptr_t> Allocations::trace() {
    watching = tracing = false;
    std::vector<std::uintptr_t> offsets;
    for (int i = 0; i < stackDepth; ++i)
        if (ours[0].holds(stack[i]))
            offsets.push_back(std::uintptr_t(stack[i]) - ours[0].base - 1);  // A return address lies just behind its call.
    return offsets;
}

// glibc's own entry points: ours stand before them, count and pass on. Sanitizers bring their own malloc.
#if defined(__GLIBC__) && !defined(__SANITIZE_ADDRESS__)
static constexpr int MOST_KEPT = 256;  // More than these aren't followed.
static thread_local void* kept[MOST_KEPT];

static bool isOurs(const void* caller) { return ours[0].holds(caller) || ours[1].holds(caller); }
static void* counted(void* memory, const void* caller) {
    if (!isOurs(caller))
        return memory;
    ++taken;
    if (watching && keptCount < MOST_KEPT)
        kept[keptCount++] = memory;
    if (std::exchange(tracing, false))
        stackDepth = backtrace(stack, DEEPEST_TRACE);
    return memory;
}
static void* returned(void* memory) {
    if (watching)
        keptCount = int(std::remove(kept, kept + keptCount, memory) - kept);
    return memory;
}
extern "C" {
void* __libc_malloc(std::size_t size);
void* __libc_calloc(std::size_t count, std::size_t size);
void* __libc_realloc(void* memory, std::size_t size);
void __libc_free(void* memory);
void* malloc(std::size_t size) { return counted(__libc_malloc(size), __builtin_return_address(0)); }
void* calloc(std::size_t count, std::size_t size) { return counted(__libc_calloc(count, size), __builtin_return_address(0)); }
void* realloc(void* memory, std::size_t size) { return counted(__libc_realloc(returned(memory), size), __builtin_return_address(0)); }
void free(void* memory) { __libc_free(returned(memory)); }
}
#endif
