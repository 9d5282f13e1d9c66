#include "engine/app/SteadyFrames.h"
#include "engine/base/Allocations.h"
#include "engine/base/Text.h"
#include <algorithm>

static constexpr std::size_t MOST_CALLERS = 40;

void SteadyFrames::beginFrame() {
    allocationsBefore = Allocations::count();
    eventsBefore = Allocations::unsteadyEvents();
    Allocations::watch();
}
void SteadyFrames::endFrame() {
    const long made = Allocations::count() - allocationsBefore;
    std::vector<std::uintptr_t> caller = Allocations::trace();
    ++frames;
    if (Allocations::unsteadyEvents() != eventsBefore)
        return;
    if (Allocations::anyKept()) {
        ++growing;
        return;
    }
    ++steady;
    allocations += int(made);
    if (made > 0 && callers.size() < MOST_CALLERS && std::ranges::find(callers, caller) == callers.end())
        callers.push_back(std::move(caller));
}

Json SteadyFrames::report() {
    Json stacks = Json::list();
    for (const std::vector<std::uintptr_t>& caller : callers) {
        std::string stack;
        for (const std::uintptr_t offset : caller)
            stack += textOf("{}{:#x}", stack.empty() ? "" : " ", offset);
        stacks.add(stack);
    }
    const Json json = Json::object()
                          .with("frames", frames)
                          .with("growing", growing)
                          .with("steady", steady)
                          .with("allocations", allocations)
                          .with("callers", stacks);
    *this = {};
    return json;
}
