#include "tests/engine/draw/Studio.h"
#include "engine/scene/Description.h"
#include <cmath>
#include <ostream>

void Block::describe(Description<Block>& d) { d.plain(); }
void Block::draw(DrawList& list) {
    item.place = node().placement();
    list.add(item);
}
MeshData Block::cube(float half) {
    MeshData data;
    for (int side = 0; side < 6; ++side) {
        const float sign = side % 2 ? -1.0f : 1.0f;
        const int axis = side / 2;
        auto turned = [&](float a, float b, float c) { return axis == 0 ? Vec3{a, b, c} : axis == 1 ? Vec3{c, a, b} : Vec3{b, c, a}; };
        const auto first = std::uint16_t(data.vertices.size());
        for (const Vec2 corner : {Vec2{-1, -1}, Vec2{1, -1}, Vec2{1, 1}, Vec2{-1, 1}})
            data.vertices.push_back({turned(sign, corner.x, corner.y * -sign) * half,
                                     turned(sign, 0, 0),
                                     {corner.x / 2 + 0.5f, 0.5f - corner.y / 2},
                                     {255, 255, 255, 255}});
        for (int corner : {0, 1, 2, 0, 2, 3})
            data.triangles.push_back(std::uint16_t(first + corner));
    }
    return data;
}

Window& Studio::oneWindow() {
    static Window* window = new Window("test", 90, 160);
    return *window;
}
Studio::Studio() : camera(newCamera(0)) {}
Node& Studio::node(const char* name, Vec3 at) {
    Node& made = *new Node(name);
    made.setParent(stage.root());
    made.setLocalPosition(at);
    return made;
}
Camera& Studio::newCamera(float depth) {
    Camera& made = *node("camera").add<Camera>();
    made.depth = depth;
    made.clear = Camera::Clear::Colour;
    made.background = {0, 0, 0};
    return made;
}
Block& Studio::block(Vec3 at, Colour colour, unsigned flags) {
    Block& made = *node("block", at).add<Block>();
    made.item.mesh = &cube;
    made.item.colour = colour;
    made.item.flags = flags;
    return made;
}
void Studio::draw() {
    window.begin();
    renderer.draw(stage.root());
    seen = window.picture();
}
Colour Studio::at(Vec2 pixel) const {
    const int x = clamp(int(pixel.x), 0, seen.width - 1), y = clamp(seen.height - 1 - int(pixel.y), 0, seen.height - 1);
    const std::uint8_t* p = &seen.pixels[std::size_t(y * seen.width + x) * 4];
    return {float(p[0]) / 255, float(p[1]) / 255, float(p[2]) / 255};
}

CanvasStudio::CanvasStudio() {
    root.setLocalScale(1 / 640.0f);
    stage.keepRealTime(root);
    root.setActive(false);
    root.setActive(true);
}
Node& CanvasStudio::addFigure(Vec3 at, float size, Colour colour, unsigned flags) {
    Node& figure = block({}, colour, flags).node();
    figure.setParent(root);
    figure.setLocalPosition(at);
    figure.setLocalScale(size);
    return figure;
}

bool alike(Colour a, Colour b, float tolerance) {
    return std::fabs(a.r - b.r) <= tolerance && std::fabs(a.g - b.g) <= tolerance && std::fabs(a.b - b.b) <= tolerance;
}
std::ostream& operator<<(std::ostream& out, Colour c) { return out << '(' << c.r << ' ' << c.g << ' ' << c.b << ')'; }
