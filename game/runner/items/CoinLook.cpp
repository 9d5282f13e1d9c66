#include "game/runner/items/CoinLook.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Light.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/ModelData.h"
#include "engine/draw/Models.h"
#include "engine/draw/Pictures.h"
#include "game/basics/Scale.h"
#include <algorithm>
#include <cmath>
#include <numbers>

static constexpr float TURN_RATE = 200;    // degrees a second
static constexpr float TURN_LATER = 1.5f;  // degrees for each unit along the road
static constexpr int MOST_IN_BUNCH = 30;
static constexpr float BUNCH_ENDS = 1.3f;                  // times the distance of its first: all have rims of one width
static constexpr float CROWN_SEEN = 260, STAR_SEEN = 220;  // up to here; farther ones are simpler
static constexpr float WHOLE_FROM = 55, GONE_AT = 28;      // a missed coin shrinks before it could fill the picture

static constexpr float SHADOW_SEEN = 350, SHADOW_SIZE = 2.3f, SHADOW_HIGHEST = 40;  // from the ground a coin throws none up there
static constexpr float ABOVE_ROAD = 0.12f;                                          // else the road flickers through it
static constexpr Colour SHADOW{0.10f, 0.08f, 0.25f, 0.3f};
static constexpr float BRIGHTEST = 2.4f;     // times a coin's colour, in a dark light
static constexpr int BEFORE_OTHERS = -1000;  // under all sparks and trails

CoinLook::CoinLook() = default;
CoinLook::~CoinLook() = default;

void CoinLook::turn(float dt) { angle = std::fmod(angle + TURN_RATE * dt, 360.0f); }

static float sizeAt(float distance) { return clamp((distance - GONE_AT) / (WHOLE_FROM - GONE_AT), 0.0f, 1.0f); }

void CoinLook::add(const DrawList& list, Point coin) {
    const Vec3 at = coin - list.view.eye;
    if (const float distance = dot(at, list.view.ahead); distance > GONE_AT && list.sees(coin, Scale::COIN_ACROSS))
        seen.push_back({at, distance});
}

void CoinLook::draw(DrawList& list) {
    std::sort(seen.begin(), seen.end(), [](const Seen& a, const Seen& b) { return a.distance < b.distance; });
    places.resize(seen.size());  // before the first draw: the list keeps their addresses
    placed = 0;
    for (std::size_t first = 0, last; first < seen.size(); first = last) {
        for (last = first + 1; last < seen.size() && last - first < MOST_IN_BUNCH && seen[last].distance < seen[first].distance * BUNCH_ENDS;)
            ++last;
        drawBunch(list, &seen[first], int(last - first));
    }
    drawShadows(list);
    seen.clear();
}

// The shadows show the player where the coins of an arc hang, and how high.
void CoinLook::drawShadows(DrawList& list) {
    const int near = int(std::partition_point(seen.begin(), seen.end(), [](const Seen& coin) { return coin.distance < SHADOW_SEEN; }) - seen.begin());
    if (near == 0)
        return;
    QuadCorner* corner = list.quads(near, Pictures::current().spot(), list.view.eye + seen.front().at, 0, BEFORE_OTHERS);
    const float road = ABOVE_ROAD - float(list.view.eye.y);
    for (int i = 0; i < near; ++i) {
        const float height = clamp((seen[std::size_t(i)].at.y - road) / SHADOW_HIGHEST, 0.0f, 1.0f),
                    half = SHADOW_SIZE * (1 - height / 2) * sizeAt(seen[std::size_t(i)].distance);
        const Vec3 at{seen[std::size_t(i)].at.x, road, seen[std::size_t(i)].at.z};
        Colour colour = SHADOW;
        colour.a *= 1 - height;
        for (const Vec2 side : {Vec2{-1, -1}, Vec2{1, -1}, Vec2{1, 1}, Vec2{-1, 1}}) {
            corner->at = at + Vec3{side.x * half, 0, side.y * half};
            corner->uv = {0.5f + side.x / 2, 0.5f + side.y / 2};
            DrawList::bytes(corner->colour, colour);
            ++corner;
        }
    }
}

// Gold must look like gold at night, too: a colour that makes up for what the light takes from it, against a sunny day.
static Colour colourIn(const Light* light) {
    if (!light)
        return {1, 1, 1, 1};
    auto missing = [](float day, float sun, float above, float below) {
        return std::sqrt(clamp(day / max(0.75f * sun + 0.5f * (above + below), 0.01f), 1.0f, BRIGHTEST));
    };
    return {missing(0.97f, light->sun.r, light->above.r, light->below.r), missing(0.94f, light->sun.g, light->above.g, light->below.g),
            missing(0.86f, light->sun.b, light->above.b, light->below.b), 1};
}

void CoinLook::drawBunch(DrawList& list, const Seen* first, int number) {
    const bool crowned = precious && first->distance < CROWN_SEEN;
    const ModelData& model = Models::current().get(crowned ? "pickups/big_coin" : first->distance < STAR_SEEN ? "pickups/coin" : "pickups/coin_far");
    const float whole = precious && !crowned ? 1.4f : 1;
    const Vec3 start = first->at;
    Rows* const own = &places[placed];
    for (int i = 0; i < number; ++i) {
        const Vec3 at = first[i].at - start;
        const float along = float(std::fmod(list.view.eye.z, 360 / TURN_LATER)) + first[i].at.z;
        const float size = whole * sizeAt(first[i].distance);
        const float turned = (angle - along * TURN_LATER) * std::numbers::pi_v<float> / 180;
        const float c = std::cos(turned) * size, s = std::sin(turned) * size;
        own[i] = {{{c, 0, s, at.x}, {0, size, 0, at.y}, {-s, 0, c, at.z}}};
    }
    placed += std::size_t(number);
    DrawItem item;
    item.mesh = model.parts.front().mesh.get();
    item.place.at = list.view.eye + start;
    item.bones = &own->row[0][0];
    item.boneCount = number;
    item.copies = true;
    item.colour = colourIn(list.light);
    item.flags = DrawItem::Outline;
    list.add(item);
}
