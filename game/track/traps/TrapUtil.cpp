/*
 * Borrows traps from the pool, sets them on points chosen by `choice`, and gives them back.
 * `traps` and `holder` together tell which ones are still its own. With a `trapName` this follows
 * showing and hiding; without one, `Init` and `Recycle` are called from outside.
 */
#include "game/track/traps/TrapUtil.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/runner/ObjectPool.h"
#include "game/track/traps/Trap01Trigger.h"

static constexpr float HIGH_BAR_LIFT = 5;

static bool heads() { return Random::current().range(0, 2) == 0; }

Ref<Node> TrapUtil::put(std::string_view tag, const Node& point, Node& parent) {
    const Ref<Node> trap = ObjectPool::self->getObject(tag);
    if (!trap)
        return {};
    const Ref<Trap01Trigger> bar = trap->component<Trap01Trigger>();
    // The coin is tossed only for a bar under `OneBar`.
    const bool high = choice == Choice::OneBar && bar && heads();
    // Before `setActive` below, so that `enabled` of the bar finds the height already set.
    if (high)
        bar->SetHigh(true);
    // One parent for all of `traps`: a later `Init` with another would make the earlier ones count
    // as lost.
    holder = &parent;
    trap->setParent(parent);
    trap->setLocalScale(1);  // Its last borrower may have resized it.
    trap->setWorldPosition(point.worldPosition() + Vec3{0, high ? HIGH_BAR_LIFT : 0, 0});
    trap->setWorldTurn(point.worldTurn());
    trap->setActive(true);
    traps.push_back(trap);
    return trap;
}

void TrapUtil::Init(std::string_view tag, Node& parent) {
    // There must be a point to pick from.
    if (positions.empty())
        return;
    if (choice == Choice::One || choice == Choice::OneBar) {
        put(tag, *Random::current().pick(positions), parent);
        return;
    }
    for (const Ref<Node>& point : positions)
        if (choice == Choice::All || heads())
            put(tag, *point, parent);
}

void TrapUtil::forgetLostTraps() {
    // Lent out again, a trap hangs under another parent, which is how it is told apart.
    std::erase_if(traps, [this](const Ref<Node>& trap) { return !trap || trap->parent() != holder; });
}
void TrapUtil::Recycle() {
    // Otherwise it would hand in traps that someone else is using by now.
    forgetLostTraps();
    for (const Ref<Node>& trap : traps)
        ObjectPool::self->addObject(*trap);
    traps.clear();
}

void TrapUtil::enabled() {
    if (!trapName.empty())
        Init(trapName, node());
}
void TrapUtil::disabled() {
    // When the scene is torn down, the pool may be gone first.
    if (!trapName.empty() && ObjectPool::self)
        Recycle();
}

void TrapUtil::describe(Description<TrapUtil>& d) { FIELDS(d, positions, trapName); }
