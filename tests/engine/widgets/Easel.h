#pragma once
#include "engine/draw/Painter.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Font.h"
#include "tests/engine/Hearing.h"
#include "tests/engine/draw/Studio.h"

// A small window in which screens are drawn and looked at, an eighth as large as the canvas. Its atlas
// "test" has "plain", a white square of 80 units, and "framed": its left border of 16 units is red,
// the right one green, the upper one blue, the lower one black, the middle white.
// The font has no file, so that letters are boxes of plain measures.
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
