#include "tests/engine/widgets/Easel.h"

static std::vector<std::uint8_t> paintPage() {  // 10 x 20 pixels: "plain" over "framed"
    std::vector<std::uint8_t> pixels;
    for (int y = 0; y < 20; ++y)
        for (int x = 0; x < 10; ++x) {
            const int row = y - 10;
            const bool red = x < 2, green = x >= 8, blue = row < 2, black = row >= 8;
            const bool white = row < 0 || !(red || green || blue || black);
            pixels.insert(pixels.end(), {std::uint8_t(white || (red && !blue && !black) ? 255 : 0),
                                         std::uint8_t(white || (green && !blue && !black) ? 255 : 0), std::uint8_t(white || blue ? 255 : 0), 255});
        }
    return pixels;
}
static Node& interfaceRoot(Stage& stage) {
    Node& root = *new Node("UIRoot");
    root.setParent(stage.root());
    stage.keepRealTime(root);
    return root;
}

Easel::Easel() : canvas(interfaceRoot(stage), window.screen), page(10, 20, Picture::RGBA, paintPage(), Picture::Plain) {
    atlases.add("test", R"({"scale": 0.125, "sprites": {"plain": [0, 0, 10, 10], "framed": [0, 10, 10, 10]},
                            "slice": {"framed": [2, 2, 2, 2]}, "alias": {"other": "framed"}})",
                &page);
    lines.clear();
}
Node& Easel::load(const std::string& text) {
    for (Node& node : canvas.root().children())
        node.destroy();
    static int number = 0;
    const std::string name = "screen" + std::to_string(++number);
    templates.load(name, text);
    Node& made = *templates.copy(name, canvas.root());
    REQUIRE(templates.errors.empty());
    return made;
}
void Easel::draw() {
    window.begin();
    canvas.draw(painter);
    seen = window.picture();
}
