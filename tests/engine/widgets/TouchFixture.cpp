#include "tests/engine/widgets/TouchFixture.h"

void TouchTeller::describe(Description<TouchTeller>& d) { d.plain(); }

Node& TouchFixture::newRoot() {
    Node* root = new Node("UIRoot");
    root->setParent(stage.root());
    return *root;
}
Node& TouchFixture::load(const std::string& text) {
    static int number = 0;
    const std::string name = "screen" + std::to_string(++number);
    templates.load(name, text);
    return *templates.copy(name, canvas.root());
}
void TouchFixture::frames(int count) {
    for (int i = 0; i < count; ++i) {
        input.nextFrame();
        fingers.step();
        stage.frame();
    }
}
void TouchFixture::drag(Vec2 from, Vec2 to, int steps) {
    down(from);
    for (int i = 1; i <= steps; ++i) move(from + (to - from) * (float(i) / float(steps)));
}
