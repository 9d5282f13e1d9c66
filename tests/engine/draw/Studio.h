#pragma once
#include "engine/draw/Camera.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Drawable.h"
#include "engine/draw/Image.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Window.h"
#include "engine/scene/Stage.h"
#include <doctest/doctest.h>

// A block of one colour, two units wide, as things to look at in tests.
class Block : public Drawable {
public:
    static constexpr Colour RED{1, 0, 0}, GREEN{0, 1, 0}, BLUE{0, 0, 1}, WHITE{};
    DrawItem item;
    void draw(DrawList& list) override;
    static void describe(Description<Block>& d);
    static MeshData cube(float half = 1);
};

// A small window, a world and a camera at the origin that looks ahead. Pictures are compared with
// tolerance: GPUs and drivers round differently.
struct Studio {
    static Window& oneWindow();  // for all tests: drivers lose a little memory with each
    Window& window{oneWindow()};
    Pictures pictures{"tests/engine/draw"};
    Renderer renderer{pictures};
    Stage stage;
    Mesh cube{Block::cube()};
    Camera& camera;

    Studio();
    Node& node(const char* name, Vec3 at = {});
    Camera& newCamera(float depth);
    Block& block(Vec3 at, Colour colour, unsigned flags = DrawItem::NoLight);
    void draw();  // into `seen`
    Image seen;
    Colour at(Vec2 pixel) const;  // of `seen`, from the bottom left
};

// A studio with a canvas before its world, at an eighth of the canvas's size.
struct CanvasStudio : Studio {
    static constexpr Vec2 WHOLE[4] = {{0, 1}, {1, 1}, {1, 0}, {0, 0}};  // a picture's corners
    Painter painter{renderer};
    Node& root{node("UIRoot")};
    const Picture& white{pictures.white()};

    CanvasStudio();
    Node& addFigure(Vec3 at, float size, Colour colour, unsigned flags);  // a block to paint between the widgets
};

bool alike(Colour a, Colour b, float tolerance = 0.03f);
std::ostream& operator<<(std::ostream& out, Colour colour);
