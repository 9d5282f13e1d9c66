#include "game/run/HealthBar.h"
#include "engine/base/Text.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Pictures.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Text3D.h"

static constexpr float HEIGHT = 1.5f, RIM = 0.35f;
static constexpr Colour BACK{0.16f, 0.09f, 0.22f, 0.9f}, HEALTHY{0.45f, 0.9f, 0.25f, 1}, NEARLY_DEAD{1, 0.3f, 0.2f, 1};

void HealthBar::reset(int hitpoint, int level) {
    full = max(hitpoint, 1);
    levelText = node().componentBelow<Text3D>();
    if (levelText)
        levelText->setText(textOf("Lv{}", level));
    set(full);
}
bool HealthBar::lose(int hitpoints) {
    set(left - hitpoints);
    return left == 0;
}
void HealthBar::set(int value) {
    left = clamp(value, 0, full);
    if (levelText)
        levelText->switchOn(seen());
}

void HealthBar::draw(DrawList& list) {
    const Point middle = node().worldPosition();
    if (!seen() || !list.sees(middle, width))
        return;
    const float share = float(left) / float(full), half = width / 2;
    const Vec3 at = middle - list.view.eye;
    QuadCorner* corner = list.quads(2, Pictures::current().white(), middle, DrawItem::NoHaze);
    const auto box = [&](float from, float to, float high, Colour colour) {
        const Vec2 corners[4] = {{from, -high}, {to, -high}, {to, high}, {from, high}};
        for (const Vec2 place : corners) {
            corner->at = at + Vec3{place.x, place.y, 0};
            corner->uv = {0.5f, 0.5f};
            DrawList::bytes(corner->colour, colour);
            ++corner;
        }
    };
    box(-half - RIM, half + RIM, HEIGHT / 2 + RIM, BACK);
    box(-half, -half + width * share, HEIGHT / 2, mix(NEARLY_DEAD, HEALTHY, share));
}
void HealthBar::describe(Description<HealthBar>& d) { FIELDS(d, width, showsFull); }
