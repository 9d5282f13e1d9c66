#include "engine/base/Fault.h"
#include "engine/scene/StageInner.h"
#include "engine/scene/Type.h"
#include <algorithm>

static constexpr int MOST_STEPS = 5;  // in one frame: a slow machine slows the game down
static constexpr double ROUNDING = 1e-9;

Stage::Stage() : top(nullptr), inner(new Inner) {
    Type::finish();
    top = new Node("root");
    top->inPlay = true;
}
Stage::~Stage() {
    top->destroy();
    finish();
    for (Pending* pending : inner->pending) {
        if (pending->routine)
            pending->routine.destroy();
        delete pending;
    }
    for (Pending* pending : inner->spare)
        delete pending;
    delete inner;
}
static Node* findBelow(Node& node, std::string_view name) {
    for (Node& child : node.children())
        if (child.shown()) {
            if (child.name == name)
                return &child;
            if (Node* found = findBelow(child, name))
                return found;
        }
    return nullptr;
}
Ref<Node> Stage::find(std::string_view name) const { return findBelow(*top, name); }
void Stage::keepRealTime(Node& node) { node.clockRoot = node.realTime = true; }

void Stage::Inner::enlist(Component& component) {
    if (!component.wasStarted)
        fresh.push_back(&component);  // each time it is shown: startNew() passes over what is hidden, and forgets it
    if (std::exchange(component.listed, true))
        return;
    for (int phase = 0; phase < PHASES; ++phase)
        if (component.type->callbacks >> phase & 1)
            steps[phase].push_back(&component);
}
void Stage::startNew() {
    for (std::size_t i = 0; i < inner->fresh.size(); ++i) {  // starting one may show more
        Component& component = *inner->fresh[i];
        if (!component.running || component.wasStarted)
            continue;
        component.wasStarted = true;
        guarded(&component, [&] { component.started(); });
    }
    inner->fresh.clear();
}
void Stage::step(Phase phase, float dt, float realTime) {
    startNew();
    const std::size_t count = inner->steps[phase].size();
    step(phase, 0, count, dt, realTime);
    if (phase != Animate || inner->steps[phase].size() == count)
        return;
    // What an animation step has shown would be drawn as its template has it, and only then begin to move.
    startNew();
    step(phase, count, inner->steps[phase].size(), 0, 0);
}
void Stage::step(Phase phase, std::size_t first, std::size_t last, float dt, float realTime) {
    for (std::size_t i = first; i < last; ++i) {
        Component& component = *inner->steps[phase][i];
        if (!component.running || !component.wasStarted)
            continue;
        guarded(&component, [&] {
            switch (phase) {
            case Input: component.inputStep(); break;
            case Fixed: component.fixedStep(dt); break;
            case Interface: component.interfaceStep(dt); break;
            case Frame: component.frameStep(dt); break;
            case Late: component.lateStep(dt); break;
            default: component.animationStep(component.owner->realTime ? realTime : dt);
            }
        });
    }
}
void Stage::runFixedSteps(double dt) {
    inner->fixedTime += dt;
    int steps = 0;
    for (; inner->fixedTime >= FIXED_STEP - ROUNDING && steps < MOST_STEPS; ++steps, inner->fixedTime -= FIXED_STEP) {
        inner->forgetMotions(Fixed);
        ++fixedSteps;
        inner->moving = Fixed;
        step(Fixed, FIXED_STEP);
        if (fixedStepListener)
            guarded(nullptr, [this] { fixedStepListener->afterFixedStep(); });
        runDue(true);
        inner->moving = PHASES;
    }
    if (steps == MOST_STEPS)
        inner->fixedTime = 0;
}
void Stage::runInterfaceSteps(double real) {
    inner->interfaceFixed += real;
    for (int n = 0; inner->interfaceFixed >= FIXED_STEP - ROUNDING && n < MOST_STEPS; ++n, inner->interfaceFixed -= FIXED_STEP) {
        inner->forgetMotions(Interface);
        inner->moving = Interface;
        step(Interface, FIXED_STEP);
        inner->moving = PHASES;
    }
    inner->interfaceFixed = std::min(inner->interfaceFixed, double(FIXED_STEP));
}
void Stage::step(double real) {
    ++inner->frame;
    const double dt = real * timeScale;
    frameSeconds = float(dt);
    step(Input, 0);
    runFixedSteps(dt);
    runInterfaceSteps(real);
    gameTime += dt;
    interfaceTime += real;
    step(Frame, float(dt));
    step(Late, float(dt));
    runDue(false);
    step(Animate, holdsClips ? 0 : float(dt), float(real));
}
void Stage::finish() {
    Inner& in = *inner;
    if (!in.dead.empty() || !in.deadParts.empty())
        in.dropEnded();  // what a routine holds may still need its component
    if (in.thinned) {
        in.thinned = false;
        auto idle = [](Component* component) { return !component->running; };
        std::erase_if(in.fresh, idle);
        for (auto& list : in.steps)
            for (Component* component : list)
                if (!component->running)
                    component->listed = false;
        for (auto& list : in.steps)
            std::erase_if(list, idle);
    }
    for (Node* node : in.gaps)
        std::erase(node->nodes, nullptr);
    in.gaps.clear();
    for (std::size_t i = 0; i < in.deadParts.size(); ++i) {
        std::erase(in.deadParts[i]->owner->components, in.deadParts[i]);
        delete in.deadParts[i];
    }
    in.deadParts.clear();
    for (std::size_t i = 0; i < in.dead.size(); ++i)
        delete in.dead[i];
    in.dead.clear();
    in.gathered.clear();  // a walk that a fault has ended left its part
    in.stack.clear();
}

// --- Motion between two steps ---

void Stage::Inner::forgetMotion(Node& node) {
    if (node.motion < 0)
        return;
    motions[std::size_t(node.motion)].node = nullptr;
    node.motion = -1;
}
void Stage::Inner::forgetMotions(Phase phase) {
    std::size_t kept = 0;
    for (const Motion& motion : motions)
        if (motion.node && motion.phase != phase) {
            motion.node->motion = int(kept);
            motions[kept++] = motion;
        } else if (motion.node)
            motion.node->motion = -1;
    motions.erase(motions.begin() + std::ptrdiff_t(kept), motions.end());
}
void Stage::standBetweenSteps() {
    const auto partOf = [](double sinceStep) { return std::clamp(float(sinceStep / FIXED_STEP), 0.0f, 1.0f); };
    const float interfacePart = partOf(inner->interfaceFixed);
    drawnPart = partOf(inner->fixedTime);
    for (Inner::Motion& motion : inner->motions) {
        if (!motion.node)
            continue;
        Node& node = *motion.node;
        const float t = motion.phase == Fixed ? drawnPart : interfacePart;
        motion.after = {node.place, node.turned, node.size};
        node.place = motion.before.place + (node.place - motion.before.place) * t;
        node.turned = mix(motion.before.turn, node.turned, t);
        node.size = mix(motion.before.size, node.size, t);
        node.misplace();
    }
}
void Stage::standAfterStep() {
    drawnPart = 1;
    for (const Inner::Motion& motion : inner->motions) {
        if (!motion.node)
            continue;
        motion.node->place = motion.after.place;
        motion.node->turned = motion.after.turn;
        motion.node->size = motion.after.size;
        motion.node->misplace();
    }
}

// --- Timed calls and routines ---

Stage::Pending& Stage::Inner::newPending(Component& owner) {
    if (spare.empty())
        spare.push_back(new Pending);
    Pending* fresh = spare.back();
    spare.pop_back();
    *fresh = {0, ++order, 0, &owner, nullptr, {}, {}, false};
    pending.push_back(fresh);
    return *fresh;
}
void Component::schedule(float seconds, Call operation) {
    Stage::Pending& pending = Stage::current().inner->newPending(*this);
    pending.due = Stage::current().gameTime + seconds;
    pending.operation = operation;
}
void Component::unschedule(Call operation) {
    for (Stage::Pending* pending : Stage::current().inner->pending)
        if (pending->operation == operation && pending->owner.get() == this)
            pending->ended = true;
}
bool Component::scheduled(Call operation) const {
    for (Stage::Pending* pending : Stage::current().inner->pending)
        if (!pending->ended && pending->operation == operation && pending->owner.get() == this)
            return true;
    return false;
}
void Component::run(Routine routine) {
    Stage::Pending& pending = Stage::current().inner->newPending(*this);
    pending.routine = pending.innermost = std::exchange(routine.handle, {});
    pending.routine.promise().innermost = &pending.innermost;
    Stage::current().resume(pending);
}
void Component::endRoutines(const char* name) {
    for (Stage::Pending* pending : Stage::current().inner->pending)
        if (pending->routine && pending->owner.get() == this && (!name || !std::strcmp(name, pending->routine.promise().name)))
            pending->ended = true;
}
void Stage::resume(Pending& pending) {
    guarded(pending.owner.get(), [&] {
        for (;;) {
            Routine::Handle running = pending.innermost;
            running.resume();
            if (running.done()) {
                Routine::Handle caller = running.promise().caller;
                if (!caller) {
                    pending.ended = true;
                    if (running.promise().error)
                        std::rethrow_exception(running.promise().error);
                    return;
                }
                pending.innermost = caller;
            } else if (pending.innermost == running)
                break;  // it waits; else it called another routine, which starts now
        }
    });
    const Wait& wait = pending.innermost.promise().wait;
    pending.due = gameTime + (wait.until == Wait::Time ? wait.seconds : 0);
    pending.frame = inner->frame + (wait.until != Wait::FixedStep);
}
void Stage::runDue(bool fixedStep) {
    auto& in = *inner;
    in.due.clear();
    for (Pending* pending : in.pending) {
        if (pending->ended || pending->frame > in.frame || pending->due > gameTime + ROUNDING)
            continue;
        const bool wantsFixed = pending->routine && pending->innermost.promise().wait.until == Wait::FixedStep;
        if (wantsFixed == fixedStep)
            in.due.push_back(pending);
    }
    std::sort(in.due.begin(), in.due.end(), [](Pending* a, Pending* b) { return a->due != b->due ? a->due < b->due : a->order < b->order; });
    for (std::size_t i = 0; i < in.due.size(); ++i) {
        Pending& pending = *in.due[i];
        Component* owner = pending.owner.get();
        if (!owner)
            pending.ended = true;
        if (pending.ended)
            continue;
        if (pending.routine) {
            const Wait& wait = pending.innermost.promise().wait;
            bool ready = true;
            if (wait.until == Wait::True)
                guarded(owner, [&] { ready = wait.test(wait.condition); });
            if (ready)
                resume(pending);
        } else {
            pending.ended = true;
            guarded(owner, [&] { (owner->*pending.operation)(); });
        }
    }
    if (!fixedStep)
        in.dropEnded();
}
void Stage::Inner::dropEnded() {
    for (Pending*& each : pending)
        if (each->ended || !each->owner) {
            if (each->routine)
                each->routine.destroy();
            spare.push_back(each);
            each = nullptr;
        }
    std::erase(pending, nullptr);
}

// --- The memory of routines ---
// What a finished routine leaves is kept for the next one of its size, so that starting one allocates nothing in a steady frame.

static constexpr std::size_t GRAIN = 64, LARGEST_KEPT = 63 * GRAIN;  // bytes

static std::size_t grainsOf(std::size_t size) { return (size + GRAIN - 1) / GRAIN; }
static std::vector<void*>& keptOf(std::size_t size) {
    static auto* kept = new std::vector<void*>[LARGEST_KEPT / GRAIN + 1];  // by grains; never deleted, as routines may end at the program's end
    return kept[grainsOf(size)];
}
void* Routine::promise_type::operator new(std::size_t size) {
    if (size > LARGEST_KEPT || keptOf(size).empty())
        return ::operator new(grainsOf(size) * GRAIN);
    void* memory = keptOf(size).back();
    keptOf(size).pop_back();
    return memory;
}
void Routine::promise_type::operator delete(void* memory, std::size_t size) {
    if (size > LARGEST_KEPT)
        ::operator delete(memory);
    else
        keptOf(size).push_back(memory);
}
