#pragma once
#include "engine/app/Driver.h"
#include "engine/widgets/Canvas.h"

// The driver's commands that look at screens and touch them.
class ScreenCommands {
public:
    ScreenCommands(Driver& driver, Game& game);

private:
    Json screens();
    Json widgets(const Driver::Arguments& given);
    Json until(const Driver::Arguments& given);
    Json tap(const Driver::Arguments& given);
    Json drag(const Driver::Arguments& given);
    Json touch(const Driver::Arguments& given);
    Json wheel(const Driver::Arguments& given);
    Json swipe(const Driver::Arguments& given);
    Json key(const Driver::Arguments& given);
    Json type(const Driver::Arguments& given);
    Json shot(const Driver::Arguments& given, bool smooth);
    void slide(Vec2 from, Vec2 to, double seconds);  // canvas units
    Vec2 placeOf(const std::string& name);           // of the one widget of that name that can be touched
    Vec2 pixel(Vec2 canvasPoint) const;
    Driver& driver;
    Game& game;
};
