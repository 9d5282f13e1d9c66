/*
 * Builds touchable screens from template text and drives them with made-up fingers. Each helper
 * that pushes a touch also runs frames, so that a test sees the result at once.
 */
#include "tests/engine/widgets/TouchFixture.h"

void TouchTeller::describe(Description<TouchTeller>& d) { d.plain(); }

TouchFixture::TouchFixture() {
    stage.keepRealTime(canvas.root());
    atlases.add("test", R"({"scale": 1, "sprites": {"btn_red": [0, 0, 4, 4], "btn_red_pressed": [4, 0, 4, 4], "btn_green": [0, 4, 4, 4],
                            "inset": [4, 4, 4, 4], "check_on": [0, 0, 2, 2], "check_off": [2, 2, 2, 2]}})",
                &page);
}
Node& TouchFixture::newRoot() {
    Node* root = new Node("UIRoot");
    root->setParent(stage.root());
    return *root;
}
Node& TouchFixture::load(const std::string& text) {
    // Counts on through all tests of the program, so each text is loaded under a name of its own.
    static int number = 0;
    const std::string name = "screen" + std::to_string(++number);
    templates.load(name, text);
    return *templates.copy(name, canvas.root());
}
void TouchFixture::frames(int count) {
    for (int i = 0; i < count; ++i) {
        // Touches go from the input to the fingers and then to the stage, all within one frame.
        input.nextFrame();
        fingers.step();
        stage.frame();
    }
}
void TouchFixture::drag(Vec2 from, Vec2 to, int steps) {
    down(from);
    // The last step is steps / steps = 1 and lands on the end. With 0 steps the finger only goes
    // down.
    for (int i = 1; i <= steps; ++i)
        move(from + (to - from) * (float(i) / float(steps)));
}
