#pragma once
#include "engine/scene/Routine.h"
#include "engine/scene/Stage.h"
#include <vector>

// Private to the engine's scene sources.
struct Stage::Pending {  // a timed call or a routine
    double due;
    std::uint64_t order;  // of starting, for equal times
    std::uint64_t frame;  // not before this one
    Ref<Component> owner;
    Component::Call operation;  // a timed call
    Routine::Handle routine, innermost;
    bool ended;
};
struct Stage::Inner {
    struct Pose {
        Point place;
        Turn turn;
        Vec3 size;
    };
    struct Motion {
        Node* node;
        Phase phase;  // of the step that moved it: Fixed or Interface
        Pose before, after;
    };

    std::vector<Component*> steps[PHASES], fresh, stack, gathered, deadParts;
    std::vector<Node*> gaps, dead;
    std::vector<Motion> motions;
    std::vector<Pending*> pending, due, spare;
    std::uint64_t frame = 0, order = 0;
    double fixedTime = 0, interfaceFixed = 0;
    bool thinned = false;
    Phase moving = PHASES;  // Fixed or Interface while such a step runs

    bool stepping() const { return moving != PHASES; }
    void enlist(Component& component);
    void forgetMotion(Node& node);
    void forgetMotions(Phase phase);
    Pending& newPending(Component& owner);
    void dropEnded();
};
