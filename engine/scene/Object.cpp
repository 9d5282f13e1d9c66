#include "engine/base/Allocations.h"
#include "engine/base/Fault.h"
#include "engine/scene/Ref.h"
#include <cstdio>
#include <cstring>
#include <vector>

static constexpr std::uint32_t MOST_OBJECTS = 1 << 20;  // 4 MB, touched only as far as used
std::uint32_t Object::generations[MOST_OBJECTS];
static std::uint32_t used = 1;
static std::vector<std::uint32_t>& freeSlots() {
    static auto* slots = new std::vector<std::uint32_t>;
    return *slots;
}

Object::Object() {
    Allocations::noteUnsteady();
    if (freeSlots().empty()) {
        require(used < MOST_OBJECTS, "fewer than a million objects");
        slot = used++;
    } else {
        slot = freeSlots().back();
        freeSlots().pop_back();
    }
    generation = generations[slot];
}
void Object::die() { generations[slot] = generation | 1; }
Object::~Object() {
    Allocations::noteUnsteady();
    generations[slot] = generation + 2;
    freeSlots().push_back(slot);
}
