#include "game/ui/helpers/RenderQ.h"
#include "engine/draw/Model.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Skeleton2D.h"

static constexpr int USUAL_QUEUE = 3000;

void RenderQ::apply(Node& target) {
    PrerenderQueue = renderQueue;
    const int order = renderQueue - USUAL_QUEUE;
    if (const Ref<Model> model = target.component<Model>())
        model->order = order;
    if (const Ref<Particles> particles = target.component<Particles>())
        particles->order = order;
    if (const Ref<Skeleton2D> figure = target.component<Skeleton2D>(); figure && is(typeOf<RenderQueueSetter>))
        figure->depth = order;
}

void RenderQ::frameStep(float) {
    if (renderQueue != PrerenderQueue)
        apply(changed());
}

void RenderQ::describe(Description<RenderQ>& d) { FIELDS(d, renderQueue); }
void RenderQueueSetter::describe(Description<RenderQueueSetter>& d) { d.plain(); }
void TargetMatQueue::describe(Description<TargetMatQueue>& d) { FIELDS(d, targetMat); }
