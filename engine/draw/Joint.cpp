/*
 * Enters itself in the list of the nearest model above its node and takes over a joint's position,
 * turn and scale, once when enabled and then whenever the model calls follow().
 */
#include "engine/draw/Joint.h"
#include "engine/base/Logging.h"
#include "engine/draw/Model.h"
#include "engine/draw/ModelData.h"
#include "engine/scene/Description.h"

void Joint::enabled() {
    const Ref<Node> above = node().parent();  // a model on the own node is what is carried
    model = above ? above->componentAbove<Model>() : nullptr;
    if (!model)
        return;
    // Without data the name can't be checked yet. An unknown joint is only logged and still
    // carried.
    if (model->data() && model->data()->joint(name()) < 0)
        logWarning("{}: model {} has no joint \"{}\"", node().name, model->model, name());
    model->carried.push_back(this);
    follow();
}
void Joint::disabled() {
    if (model)
        std::erase(model->carried, this);
}
void Joint::follow() {
    const Placement place = model->jointPlacement(name());
    node().setWorldPosition(place.at);
    node().setWorldTurn(Turn::towards(place.z, place.y));
    // Local scale multiplies with the parent's, so that is divided out: an axis of length 2 under
    // a parent scaled by 4 gives 0.5.
    const Vec3 outer = node().parent()->worldScale();
    node().setLocalScale(Vec3{length(place.x) / outer.x, length(place.y) / outer.y, length(place.z) / outer.z});
}
void Joint::describe(Description<Joint>& d) { FIELDS(d, joint); }
