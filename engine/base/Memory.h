#pragma once
#include <cstddef>

std::size_t residentMemory();  // bytes that the process holds, its libraries included
