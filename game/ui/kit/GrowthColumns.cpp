#include "game/ui/kit/GrowthColumns.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"

void GrowthColumns::showFullGrown(bool grown) {
    for (const Ref<Node>& arrow : arrows)
        arrow->setActive(!grown);
    stamp->setActive(grown);
}

void GrowthColumns::lateStep(float) {
    if (better.empty())
        for (const Ref<Label>& label : next)
            better.push_back(label->colour);
    for (std::size_t i = 0; i < min(now.size(), next.size()); ++i)
        next[i]->colour = next[i]->text() == now[i]->text() ? now[i]->colour : better[i];
}

void GrowthColumns::describe(Description<GrowthColumns>& d) {
    FIELDS(d, now, next, arrows);
    CHILDREN(d, stamp);
}
