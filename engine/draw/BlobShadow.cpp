#include "engine/draw/BlobShadow.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Pictures.h"
#include "engine/scene/Description.h"

static constexpr float SMALLEST = 0.45f, PALEST = 0.5f;
static constexpr float ABOVE_GROUND = 0.12f;  // else the road flickers through it
static constexpr int BEFORE_OTHERS = -1000;   // under all sparks and trails

void BlobShadow::describe(Description<BlobShadow>& d) { FIELDS(d, size, ground, reach, colour); }
void BlobShadow::draw(DrawList& list) {
    const Placement& place = node().placement();
    const float height = clamp((float(place.at.y) - ground) / reach, 0.0f, 1.0f), small = mix(1, SMALLEST, height) / 2;
    Vec3 x = place.x * (size.x * small), z = place.z * (size.y * small);
    x.y = z.y = 0;
    const Point middle{place.at.x, double(ground) + ABOVE_GROUND, place.at.z};
    if (!list.sees(middle, length(x) + length(z)))
        return;
    Colour now = colour;
    now.a *= mix(1, PALEST, height);
    QuadCorner* corner = list.quads(1, Pictures::current().spot(), middle, 0, BEFORE_OTHERS);
    const Vec3 at = middle - list.view.eye;
    const Vec3 places[4] = {at - x - z, at + x - z, at + x + z, at - x + z};
    const Vec2 uv[4] = {{0, 1}, {1, 1}, {1, 0}, {0, 0}};
    for (int i = 0; i < 4; ++i) {
        corner[i].at = places[i];
        corner[i].uv = uv[i];
        DrawList::bytes(corner[i].colour, now);
    }
}
