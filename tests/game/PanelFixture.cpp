#include "tests/game/PanelFixture.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Panel.h"
#include "game/sounds/UIMusicManager.h"
#include <algorithm>
#include <doctest/doctest.h>

PanelFixture::PanelFixture() : panels(*newNode("panels").add<UIManager>()) {
    scene.stage.keepRealTime(canvas.root());
    panels.node().add<NimUIInterface>();
    newNode("sounds").add<UIMusicManager>();
}
PanelFixture::~PanelFixture() {
    for (Node& node : scene.stage.root().children())
        node.destroy();  // while all they may ask for is still there
    scene.stage.finish();
}
Node& PanelFixture::newNode(const char* name) {
    Node* node = new Node(name);
    node->setParent(scene.stage.root());
    return *node;
}
void PanelFixture::frames(int count) {
    for (int i = 0; i < count; ++i) {
        input.nextFrame();
        fingers.step();
        frame();
    }
}

static TouchArea* touchable(Canvas& canvas, const std::string& name) {
    for (const Canvas::Shown& shown : canvas.arrange())
        if (shown.widget->is(typeOf<TouchArea>) && shown.widget->node().name == name)
            return static_cast<TouchArea*>(shown.widget);
    return nullptr;
}
void PanelFixture::tap(const std::string& name) {
    TouchArea* const area = touchable(canvas, name);
    REQUIRE_MESSAGE(area, "nothing to tap is called ", name);
    const Vec2 middle = area->touched().centre();
    const Vec2 place = canvas.fromWorld(area->node().placement().point({middle.x, middle.y, 0}));
    REQUIRE_MESSAGE(fingers.under(place).get() == area, name, " is covered");
    input.pushDown(0, screen.toPixel(place));
    frames(2);
    input.pushUp(0, screen.toPixel(place));
    frames(2);
}
void PanelFixture::drag(Vec2 from, Vec2 to) {
    input.pushDown(0, screen.toPixel(from));
    frames(2);
    input.pushMove(0, screen.toPixel(to));
    frames(2);
    input.pushUp(0, screen.toPixel(to));
    seconds(2);
}
void PanelFixture::back() {
    input.pushKey(Key::Escape, true);
    frames();
    input.pushKey(Key::Escape, false);
    frames();
}

std::string PanelFixture::shown() const {
    std::string names;
    std::vector<const Node*> told;
    for (const Canvas::Shown& shown : const_cast<Canvas&>(canvas).arrange()) {
        const Ref<Node> panel = panels.GetContainerPanel(shown.widget->node());
        if (!panel || std::find(told.begin(), told.end(), panel.get()) != told.end())
            continue;
        told.push_back(panel.get());
        names += (names.empty() ? "" : " ") + panel->name;
    }
    return names;
}
std::string PanelFixture::text(const std::string& name) const {
    for (const Canvas::Shown& shown : const_cast<Canvas&>(canvas).arrange()) {
        const Node& node = shown.widget->node();
        if (node.name != name)
            continue;
        if (const Ref<Button> button = node.component<Button>())
            return std::string(button->text());
        if (const Ref<Label> label = node.component<Label>())
            return label->text();
    }
    return "";
}
std::string PanelFixture::tips() const {
    std::string texts;
    for (const Canvas::Shown& shown : const_cast<Canvas&>(canvas).arrange())
        if (shown.fade.a > 0 && shown.widget->is(typeOf<Label>) && panels.GetContainerPanel(shown.widget->node())->name == "AlertTip")
            texts += static_cast<Label*>(shown.widget)->text() + ";";
    return texts;
}
