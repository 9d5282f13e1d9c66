#pragma once
#include "engine/draw/Painter.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Font.h"
#include "tests/engine/Hearing.h"
#include "tests/engine/draw/Studio.h"

// A small window in which a test draws screens and reads their pixels, at an eighth of the canvas's size. Its atlas
// "test" has "plain", a white square of 80 units, and "framed", which is white with borders of 16 units: red on the left,
// green on the right, blue at the top and black at the bottom. There is no font file, so letters are boxes of simple
// sizes.
struct Easel : Studio, Hearing {
    Painter painter{renderer};
    Templates templates{"content"};
    Font font{"/nowhere/none.ttf"};
    Atlases atlases{pictures};
    Canvas canvas;
    Picture page;

    Easel();
    Node& load(const std::string& text);  // as the only screen
    void draw();                          // into `seen`
    Colour on(Vec2 unit) const { return at(window.screen.toPixel(unit)); }
};
