/*
 * While enabled, marks the part's look in the model as shown, in this component's colour and under
 * its name as the latest to claim it.
 */
#include "engine/draw/ModelPart.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"

void ModelPart::enabled() {
    if (!model)
        model = node().componentAbove<Model>();
    if (!model)
        return;
    Model::Look& look = model->look(name());
    look.shown = true;
    look.colour = colour;
    look.by = this;
}
void ModelPart::disabled() {
    if (!model)
        return;
    Model::Look& look = model->look(name());
    // Another node may have claimed the part since, and then it stays shown.
    if (look.by == this)
        look.shown = false;
}
void ModelPart::describe(Description<ModelPart>& d) { FIELDS(d, part, colour); }
