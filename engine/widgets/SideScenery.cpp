#include "engine/widgets/SideScenery.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Pen.h"

void SideScenery::draw(Pen& pen) {
    const Vec2 middle = pen.screen.picture().size();
    if (middle.x == float(pen.screen.width()) && middle.y == float(pen.screen.height()))
        return;
    const Picture& texture = Pictures::current().getSoon(picture);
    if (!Pictures::current().isLate(texture))
        pen.painter.fillSides(texture, colour);
}

void SideScenery::describe(Description<SideScenery>& d) { FIELDS(d, picture); }
