#include "engine/base/Memory.h"
#include <cstdio>
#include <unistd.h>

std::size_t residentMemory() {
    std::size_t all = 0, resident = 0;
    if (std::FILE* file = std::fopen("/proc/self/statm", "r")) {
        if (std::fscanf(file, "%zu %zu", &all, &resident) != 2)
            resident = 0;
        std::fclose(file);
    }
    return resident * std::size_t(sysconf(_SC_PAGESIZE));
}
