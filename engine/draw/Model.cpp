#include "engine/draw/Model.h"
#include "engine/scene/Description.h"

void Model::draw(DrawList&) {}
void Model::describe(Description<Model>& d) {
    d.field("model", &Model::model).field("colour", &Model::colour).field("flash", &Model::flash).field("outline", &Model::outline);
    d.field("light", &Model::light).field("haze", &Model::haze).field("additive", &Model::additive).field("order", &Model::order);
    d.field("picture", &Model::picture).field("pictureOffset", &Model::pictureOffset);
}
