#include "game/basics/enemyBloodPlane.h"
#include "engine/base/Text.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Pictures.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Text3D.h"

static constexpr float HEIGHT = 1.5f, RIM = 0.35f;
static constexpr Colour BACK{0.16f, 0.09f, 0.22f, 0.9f}, HEALTHY{0.45f, 0.9f, 0.25f, 1}, NEARLY_DEAD{1, 0.3f, 0.2f, 1};

void enemyBloodPlane::Reset(float Value, int blood_level) {
    curValue = preValue = MaxValue = max(Value, 1.0f);
    shown = 1;
    enemy_level = node().componentBelow<Text3D>();
    if (enemy_level)
        enemy_level->setText(textOf("{}", blood_level));
    showLevel();
}

bool enemyBloodPlane::lose(int hitpoints) {
    curValue = max(curValue - float(hitpoints), 0.0f);
    return curValue == 0;
}

void enemyBloodPlane::showLevel() {
    if (enemy_level)
        enemy_level->switchOn(seen() && preValue > 0);
}

void enemyBloodPlane::frameStep(float dt) {
    if (curValue < preValue) {
        preValue = curValue;
        drain = (shown - preValue / MaxValue) / max(bloodReduceSpeed, 0.001f);
        showLevel();
    }
    shown = max(shown - drain * dt, max(preValue, 0.0f) / MaxValue);
}

void enemyBloodPlane::draw(DrawList& list) {
    const Point middle = node().worldPosition();
    if (!seen() || !list.sees(middle, width))
        return;
    const float half = width / 2;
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
    box(-half, -half + width * shown, HEIGHT / 2, mix(NEARLY_DEAD, HEALTHY, shown));
}
void enemyBloodPlane::describe(Description<enemyBloodPlane>& d) { FIELDS(d, width, bloodReduceSpeed); }
