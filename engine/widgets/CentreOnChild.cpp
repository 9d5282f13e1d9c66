#include "engine/widgets/CentreOnChild.h"
#include "engine/scene/Description.h"
#include "engine/widgets/ScrollView.h"
#include <cmath>

static constexpr float FLICK = 0.15f;  // seconds for which a flick is extended at its speed

void CentreOnChild::centreOn(Node& next) {
    Ref<ScrollView> view = node().componentAbove<ScrollView>();
    view->centreOn(next, strength);
    if (child.get() == &next)
        return;
    child = &next;
    changed.call(*this);
}
void CentreOnChild::settle(ScrollView& view, Vec2 speed) {
    const Placement& list = view.node().placement();
    const Vec2 middle = view.window().centre() - speed * FLICK;
    Node* nearest = nullptr;
    float least = 0;
    for (Node& candidate : node().children()) {
        if (!candidate.shown())
            continue;
        const Vec3 at = list.toLocal(candidate.worldPosition());
        const float distance = std::hypot(at.x - middle.x, at.y - middle.y);
        if (!nearest || distance < least) {
            nearest = &candidate;
            least = distance;
        }
    }
    if (nearest)
        centreOn(*nearest);
}
void CentreOnChild::describe(Description<CentreOnChild>& d) { FIELDS(d, strength, changed); }
