#pragma once
#include "engine/app/Input.h"
#include "engine/base/Logging.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Screen.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Fingers.h"
#include "engine/widgets/Font.h"
#include "engine/widgets/TouchArea.h"
#include "tests/engine/scene/Teller.h"

// Logs the touches that it gets: "ok.down ok.up ok.click".
struct TouchTeller : TouchArea {
    void tell(const std::string& what) { Teller::story += node().name + "." + what + " "; }
    void press(bool down) override { tell(down ? "down" : "up"); }
    void slide(bool inside) override { tell(inside ? "back" : "left"); }
    void hover(bool over) override { tell(over ? "over" : "away"); }
    void click() override { tell("click"); }
    static void describe(Description<TouchTeller>& d);
};

// Screens that can be touched, without a window. The atlas has a button with a pressed state: "btn_red" and
// "btn_red_pressed". Letters are boxes of simple sizes.
struct TouchFixture : SceneFixture {
    struct Quiet : Logging {
        Quiet() { least = LogLevel::Error; }
    } log;
    Screen screen;
    Pictures pictures{"/nowhere"};
    Picture page{8, 8, Picture::RGBA};
    Atlases atlases{pictures};
    Font font{"/nowhere/none.ttf"};
    Input input;
    Canvas canvas{newRoot(), screen};
    Fingers fingers{input, canvas, screen};
    TouchFixture();

    Node& newRoot();
    Node& load(const std::string& text);
    void frames(int count = 1);
    void down(Vec2 at, std::int64_t id = 0) {
        input.pushDown(id, screen.toPixel(at));
        frames();
    }
    void move(Vec2 at, std::int64_t id = 0) {
        input.pushMove(id, screen.toPixel(at));
        frames();
    }
    void up(Vec2 at, std::int64_t id = 0) {
        input.pushUp(id, screen.toPixel(at));
        frames(2);
    }
    void tap(Vec2 at) {
        down(at);
        up(at);
    }
    void drag(Vec2 from, Vec2 to, int steps);  // leaves the finger down
};
