#include "engine/base/Fault.h"
#include "engine/scene/StageInner.h"
#include "engine/scene/Type.h"

Node::Node(std::string name) : name(std::move(name)) {}
Node::~Node() {
    for (Component* component : components)
        delete component;
    for (Node* node : nodes)
        delete node;
}

// --- The tree ---

Ref<Node> Node::child(std::string_view path) const {
    const Node* at = path.empty() ? nullptr : this;
    while (at && !path.empty()) {
        const std::string_view step = path.substr(0, path.find('/'));
        path.remove_prefix(min(step.size() + 1, path.size()));
        const Node* next = nullptr;
        for (const Node& node : at->children())
            if (node.name == step) {
                next = &node;
                break;
            }
        at = next;
    }
    return const_cast<Node*>(at);
}
Ref<Node> Node::below(std::string_view wanted) const {
    for (Node& node : children()) {
        if (node.name == wanted)
            return &node;
        if (Ref<Node> found = node.below(wanted))
            return found;
    }
    return nullptr;
}
void Node::unlink() {
    if (!above)
        return;
    for (Node*& node : above->nodes)
        if (node == this)
            node = nullptr;
    Stage::current().inner->gaps.push_back(above);
    above = nullptr;
}
void Node::setParent(Node& parent) {
    require(alive(), "a destroyed node gets no parent");
    for (const Node* node = &parent; node; node = node->above)
        require(node != this, "a node can't lie below itself");
    if (above == &parent)
        return;
    unlink();
    above = &parent;
    parent.nodes.push_back(this);
    misplace();
    Stage::current().inner->forgetMotion(*this);
    if (switchedOn && parent.inPlay && !inPlay)
        show();
    else if (inPlay && !parent.inPlay)
        hide();
}
void Node::moveToEnd() {
    Node* const parent = above;
    if (!parent || parent->nodes.back() == this)
        return;
    unlink();
    above = parent;
    parent->nodes.push_back(this);
}
void Node::setParentInPlace(Node& parent) {
    const Point position = worldPosition();
    const Turn turn = worldTurn();
    const Vec3 own = worldScale(), outer = parent.worldScale();
    setParent(parent);
    setWorldTurn(turn);
    setLocalScale(Vec3{outer.x ? own.x / outer.x : 1, outer.y ? own.y / outer.y : 1, outer.z ? own.z / outer.z : 1});
    setWorldPosition(position);
}
void Node::setLayer(int layer, bool allBelow) {
    onLayer = layer;
    if (allBelow)
        for (Node& node : children())
            node.setLayer(layer);
}

// --- Showing, hiding and destroying ---

void Node::setActive(bool active) {
    if (switchedOn == active || leaving)
        return;
    switchedOn = active;
    if (above && above->inPlay)
        active ? show() : hide();
}
void Node::collect(bool show) {
    inPlay = show;
    realTime = clockRoot || (above && above->realTime);
    auto& stack = Stage::current().inner->stack;
    for (Component* component : components)
        if (component->alive())
            stack.push_back(component);
    for (Node* node : nodes)
        if (node && node->switchedOn && node->inPlay != show)
            node->collect(show);
}
void Node::show() {
    auto& stack = Stage::current().inner->stack;  // one list for all, so that showing allocates nothing
    const std::size_t first = stack.size();
    collect(true);
    const std::size_t last = stack.size();
    for (std::size_t i = first; i < last; ++i)
        if (stack[i]->alive())
            stack[i]->create();
    for (std::size_t i = first; i < last; ++i)
        stack[i]->enable();
    stack.resize(first);
}
void Node::hide() {
    Stage::Inner& inner = *Stage::current().inner;
    inner.forgetMotion(*this);
    const std::size_t first = inner.stack.size();
    collect(false);
    const std::size_t last = inner.stack.size();
    for (std::size_t i = first; i < last; ++i) {
        Component& component = *inner.stack[i];
        if (component.owner->inPlay)
            continue;  // another component's disabled() has shown the node again
        component.disable();
        if (!component.owner->inPlay)
            component.endRoutines();
    }
    inner.stack.resize(first);
}
void Node::destroy() {
    if (leaving)
        return;
    leaving = true;
    if (inPlay)
        hide();
    bury();
    unlink();
    Stage::current().inner->dead.push_back(this);
}
void Node::bury() {
    leaving = true;
    Stage::current().inner->forgetMotion(*this);
    for (std::size_t i = 0; i < components.size(); ++i) {
        Component& component = *components[i];
        if (!component.alive())
            continue;
        if (component.wasCreated)
            guarded(&component, [&] { component.removed(); });
        component.die();
    }
    for (std::size_t i = 0; i < nodes.size(); ++i)
        if (nodes[i])
            nodes[i]->bury();
    die();
}

// --- Its place ---

void Node::misplace() const {
    if (!placed)
        return;
    placed = false;
    for (const Node* node : nodes)
        if (node)
            node->misplace();
}
void Node::findPlacement() const {
    const Placement own = Placement::of(place, turned, size);
    inWorld = above ? above->placement() * own : own;
    placed = true;
}
void Node::noteMotion() {
    Stage::Inner& inner = *Stage::current().inner;
    if (!inner.stepping() || !inPlay)
        return;
    if (motion >= 0 && inner.motions[std::size_t(motion)].phase != inner.moving)
        inner.forgetMotion(*this);  // One of fixed steps would last as long as the game stands still.
    if (motion < 0) {
        motion = int(inner.motions.size());
        inner.motions.push_back({this, inner.moving, {place, turned, size}, {}});
    }
}
void Node::setLocalPosition(Vec3 position) {
    place = Point{} + position;
    if (motion >= 0)
        Stage::current().inner->motions[std::size_t(motion)].before.place = place;
    misplace();
}
void Node::setLocalTurn(Turn turn) {
    turned = turn;
    if (motion >= 0)
        Stage::current().inner->motions[std::size_t(motion)].before.turn = turn;
    misplace();
}
void Node::setLocalScale(Vec3 scale) {
    size = scale;
    if (motion >= 0)
        Stage::current().inner->motions[std::size_t(motion)].before.size = scale;
    misplace();
}
void Node::move(Vec3 by) {
    noteMotion();
    place = place + by;
    if (motion >= 0 && !Stage::current().inner->stepping()) {
        Point& before = Stage::current().inner->motions[std::size_t(motion)].before.place;
        before = before + by;
    }
    misplace();
}
void Node::moveTo(Vec3 position) {
    const Point target = Point{} + position;
    move(target - place);
    place = target;
}
void Node::turnTo(Turn turn) {
    noteMotion();
    if (Stage::current().inner->stepping())
        turned = turn;
    else
        setLocalTurn(turn);
    misplace();
}
void Node::scaleTo(Vec3 scale) {
    noteMotion();
    if (Stage::current().inner->stepping())
        size = scale;
    else
        setLocalScale(scale);
    misplace();
}
Turn Node::worldTurn() const { return above ? above->worldTurn() * turned : turned; }
Vec3 Node::worldScale() const { return above ? above->worldScale() * size : size; }
static Point localPointOf(const Ref<Node>& parent, Point position) { return parent ? Point{} + parent->placement().toLocal(position) : position; }
void Node::setWorldPosition(Point position) {
    place = localPointOf(above, position);
    if (motion >= 0)
        Stage::current().inner->motions[std::size_t(motion)].before.place = place;
    misplace();
}
void Node::moveToWorld(Point position) {
    const Point target = localPointOf(above, position);
    move(target - place);
    place = target;
}
void Node::setWorldTurn(Turn turn) { setLocalTurn(above ? above->worldTurn().back() * turn : turn); }
void Node::lookAt(Point target) { setWorldTurn(Turn::towards(target - worldPosition())); }

// --- Components and messages ---

Component* Node::find(const Type* type) const {
    require(type, "a class that describes itself");
    for (Component* component : components)
        if (component->alive() && component->type->is(type))
            return component;
    return nullptr;
}
Component* Node::findAbove(const Type* type) const {
    for (const Node* node = this; node; node = node->above)
        if (Component* component = node->find(type))
            return component;
    return nullptr;
}
Component* Node::findBelow(const Type* type, bool hiddenToo) const {
    if (Component* component = find(type))
        return component;
    for (const Node& node : children())
        if (hiddenToo || node.inPlay)
            if (Component* component = node.findBelow(type, hiddenToo))
                return component;
    return nullptr;
}
void Node::gatherInto(std::vector<Component*>& list, const Type* type, bool hiddenToo) const {
    for (Component* component : components)
        if (component->alive() && component->type->is(type))
            list.push_back(component);
    for (const Node& node : children())
        if (hiddenToo || node.inPlay)
            node.gatherInto(list, type, hiddenToo);
}
// Nested walks share one list. Each appends its components and a null, and endGather() removes them again.
std::size_t Node::gather(const Type* type, bool hiddenToo) const {
    require(type, "a class that describes itself");
    auto& list = Stage::current().inner->gathered;
    const std::size_t first = list.size();
    gatherInto(list, type, hiddenToo);
    list.push_back(nullptr);
    return first;
}
Component* Node::nextGathered(std::size_t& at) {
    auto& list = Stage::current().inner->gathered;
    while (list[at] && !list[at]->alive())
        ++at;  // destroyed by the work done meanwhile
    return list[at] ? list[at++] : nullptr;
}
void Node::endGather(std::size_t first) { Stage::current().inner->gathered.resize(first); }

Component* Node::add(const Type* type) {
    require(type, "a class that describes itself");
    require(alive(), "a destroyed node gets no component");
    Component* component = type->make();
    component->owner = this;
    component->type = type;
    components.push_back(component);
    if (inPlay) {
        component->create();
        component->enable();
    }
    return component;
}
void Node::send(std::string_view message, const void* argument, const char* argumentType) {
    const std::uint32_t hash = hashOf(message);
    for (std::size_t i = 0; i < components.size(); ++i) {
        Component* component = components[i];
        if (!component->alive())
            continue;
        if (const Operation* operation = component->type->operation(hash, message))
            guarded(component, [&] { operation->call(*component, argument, argumentType); });
    }
}
void Node::sendBelow(std::string_view message, const void* argument, const char* argumentType) {
    send(message, argument, argumentType);
    for (Node& node : children())
        if (node.inPlay)
            node.sendBelow(message, argument, argumentType);
}
