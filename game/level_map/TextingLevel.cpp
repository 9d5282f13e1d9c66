/*
 * Lays a row of dots towards a point by building it flat, running left from the container's
 * origin, and then turning the whole container. createDot is the way in: it fixes how many dots
 * are shown, and paint and turnTo then work on just that many.
 */
#include "game/level_map/TextingLevel.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Sprite.h"
#include <cmath>
#include <numbers>

float TextingLevel::GetAngle(Vec2 start, Vec2 end) {
    const Vec2 way = end - start;
    if (way.x == 0 || (way.y == 0 && way.x < 0))  // no path of a map leads so: upwards
        return -90;
    // The point (50, -50) has a slope of -45, and adding 180 gives 135: turned by that, the
    // leftward row points there.
    const float slope = std::atan(way.y / way.x) * 180 / std::numbers::pi_v<float>;
    return way.x < 0 ? slope : way.y >= 0 ? slope - 180 : slope + 180;
}

void TextingLevel::RefreshLine(Vec2 end) { createDot({node().localPosition().x, node().localPosition().y}, end, "red_line"); }

void TextingLevel::createDot(Vec2 from, Vec2 end, std::string_view dotName) {
    // For 170 units, ceil(3.4) - 1 makes 3 dots, at 0, 50 and 100, so the end stays free; 50 units
    // or fewer make none.
    shown = max(int(std::ceil(std::hypot(end.x - from.x, end.y - from.y) / DISTANCE_BETWEEN_DOT)) - 1, 0);
    while (int(dot_effect.size()) < shown)
        dot_effect.push_back(Templates::current().copy(*dotTemplate, *effectContainer)->component<Sprite>());
    for (int i = 0; i < int(dot_effect.size()); ++i) {
        dot(i).node().setActive(i < shown);
        dot(i).node().setLocalPosition({float(-i) * DISTANCE_BETWEEN_DOT, 0, 0});
    }
    paint(dotName);
    turnTo(GetAngle(from, end));
}
void TextingLevel::turnTo(float angle) {
    effectContainer->setLocalDegrees({0, 0, angle});
    for (int i = 0; i < shown; ++i)
        dot(i).node().setLocalDegrees({0, 0, -angle});
}
void TextingLevel::paint(std::string_view dotName) {
    for (int i = 0; i < shown; ++i)
        dot(i).setPicture(dotName);
}

void TextingLevel::describe(Description<TextingLevel>& d) {
    CHILDREN(d, effectContainer);
    d.child("dot", &TextingLevel::dotTemplate);
}
