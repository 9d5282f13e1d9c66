#include "game/ui/kit/GuideFinger.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Tween.h"
#include "engine/widgets/Widget.h"

static constexpr int LIFT = 20;  // the shade lies at depth 10, the finger at 40

void GuideFinger::pointAt(Node& button, Vec3 at, bool shaded) {
    hide();
    target = &button;
    offset = at;
    lifted = shaded;
    if (lifted)
        lift(LIFT);
    shade->setActive(shaded);
    Tween::restartBelow(*shade);
    node().setActive(true);
    interfaceStep(0);
}

void GuideFinger::hide() {
    if (lifted && target)
        lift(-LIFT);
    lifted = false;
    node().setActive(false);
}

void GuideFinger::lift(int by) {
    target->eachBelow<Widget>([by](Widget& widget) { widget.depth += by; });
}

// The button may still be sliding in, in such steps.
void GuideFinger::interfaceStep(float) {
    finger->setActive(target && target->shown());
    if (!target)
        return;
    const Placement& place = target->placement();
    finger->moveToWorld(place.at + place.x * offset.x + place.y * offset.y);
}

void GuideFinger::describe(Description<GuideFinger>& d) { CHILDREN(d, shade, finger); }
