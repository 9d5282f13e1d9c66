#include "tests/engine/scene/Teller.h"

void Teller::describe(Description<Teller>& d) {
    d.field("word", &Teller::word).message("Ring", &Teller::Ring).message("Say", &Teller::Say).message("Count", &Teller::Count);
}
Node& SceneFixture::make(const char* name, Node* parent, bool active) {
    if (!templates.has("teller"))
        templates.load("teller", "<node name='x'><Teller/></node>");
    Node& node = *templates.copy("teller", parent ? *parent : stage.root(), false);
    node.name = name;
    node.setActive(active);
    return node;
}
