#include "engine/base/Fault.h"
#include "engine/scene/StageInner.h"
#include "engine/scene/Type.h"

const char* Component::className() const { return type ? type->name.c_str() : "Component"; }
bool Component::is(const Type* other) const { return type && type->is(other); }
bool Component::overrides(Callback callback) const { return type->callbacks & callback; }

void Component::create() {
    if (wasCreated)
        return;
    wasCreated = true;
    guarded(this, [this] { created(); });
}
void Component::enable() {
    if (running || !switchedOn || !alive() || !owner->inPlay)
        return;
    running = true;
    Stage::current().inner->enlist(*this);
    guarded(this, [this] { enabled(); });
}
void Component::disable() {
    if (!running)
        return;
    running = false;
    Stage::current().inner->thinned = true;
    guarded(this, [this] { disabled(); });
}
void Component::switchOn(bool on) {
    if (switchedOn == on)
        return;
    switchedOn = on;
    on ? enable() : disable();
}
void Component::destroy() {
    if (!alive())
        return;
    disable();
    endRoutines();
    if (wasCreated)
        guarded(this, [this] { removed(); });
    die();
    Stage::current().inner->deadParts.push_back(this);
}
