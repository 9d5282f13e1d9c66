#include "engine/app/Allocations.h"
#include <cstdint>
#include <cstdlib>
#include <cstring>
#include <link.h>

static thread_local long taken = 0;

// Where the code of the program and of its C++ library lies: calls from there are counted.
static struct Range { std::uintptr_t from = 0, to = 0; } ours[2];

static int findRange(dl_phdr_info* module, std::size_t, void*) {
    const bool program = !*module->dlpi_name, library = std::strstr(module->dlpi_name, "libstdc++");
    if (!program && !library)
        return 0;
    Range& range = ours[library];
    for (int i = 0; i < module->dlpi_phnum; ++i) {
        const auto& part = module->dlpi_phdr[i];
        if (part.p_type == PT_LOAD && part.p_flags & PF_X)
            range = {module->dlpi_addr + part.p_vaddr, module->dlpi_addr + part.p_vaddr + part.p_memsz};
    }
    return 0;
}
long Allocations::count() {
    if (!ours[0].to)
        dl_iterate_phdr(findRange, nullptr);
    return taken;
}

// glibc's own entry points: ours stand before them, count and pass on. Sanitizers bring their own malloc.
#if defined(__GLIBC__) && !defined(__SANITIZE_ADDRESS__)
static void note(const void* caller) {
    const auto at = reinterpret_cast<std::uintptr_t>(caller);
    taken += (at >= ours[0].from && at < ours[0].to) || (at >= ours[1].from && at < ours[1].to);
}
extern "C" {
void* __libc_malloc(std::size_t size);
void* __libc_calloc(std::size_t count, std::size_t size);
void* __libc_realloc(void* memory, std::size_t size);
void* malloc(std::size_t size) {
    note(__builtin_return_address(0));
    return __libc_malloc(size);
}
void* calloc(std::size_t count, std::size_t size) {
    note(__builtin_return_address(0));
    return __libc_calloc(count, size);
}
void* realloc(void* memory, std::size_t size) {
    note(__builtin_return_address(0));
    return __libc_realloc(memory, size);
}
}
#endif
