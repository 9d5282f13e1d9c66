/*
 * Draws the coins of a frame in few items. add() keeps each visible coin as an offset from the eye
 * with its depth; draw() sorts them, cuts them into bunches and empties the list for the next
 * frame. The matrices lie in `places`, which must stay untouched until the draw list has been
 * used.
 */
#include "game/track/CoinLook.h"
#include "game/run/Scale.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/ModelData.h"
#include "engine/draw/Models.h"
#include <algorithm>
#include <cmath>

static constexpr float TURN_RATE = 200;                // degrees a second
static constexpr float TURN_LATER = 1.5f;              // degrees for each unit along the road
static constexpr int MOST_IN_BUNCH = 30;
static constexpr float BUNCH_ENDS = 1.5f;              // times the distance of its first: all have rims of one width
static constexpr float CROWN_SEEN = 260;               // up to here

CoinLook::CoinLook() = default;
CoinLook::~CoinLook() = default;

// Kept within one turn, so the float stays precise in a long run.
void CoinLook::turn(float dt) { angle = std::fmod(angle + TURN_RATE * dt, 360.0f); }

void CoinLook::add(const DrawList& list, Point coin) {
    if (list.sees(coin, Scale::COIN_ACROSS))
        seen.push_back({coin - list.view.eye, dot(coin - list.view.eye, list.view.ahead)});
}

void CoinLook::draw(DrawList& list) {
    std::sort(seen.begin(), seen.end(), [](const Seen& a, const Seen& b) { return a.distance < b.distance; });
    places.resize(seen.size());        // before the first draw: the list keeps their addresses
    placed = 0;
    for (std::size_t first = 0, last; first < seen.size(); first = last) {
        // A bunch that begins at 10 takes coins nearer than 15, at most 30 of them. A first coin
        // at depth 0 or less stays alone, since no later one is below its limit.
        for (last = first + 1; last < seen.size() && last - first < MOST_IN_BUNCH && seen[last].distance < seen[first].distance * BUNCH_ENDS; )
            ++last;
        drawBunch(list, &seen[first], int(last - first));
    }
    seen.clear();
}

void CoinLook::drawBunch(DrawList& list, const Seen* first, int number) {
    // The first coin decides for the whole bunch. Farther off, a precious coin is the plain model
    // at 1.4 times the size.
    const bool crowned = precious && first->distance < CROWN_SEEN;
    const ModelData& model = Models::current().get(crowned ? "pickups/big_coin" : "pickups/coin");
    const float size = precious && !crowned ? 1.4f : 1;
    const Vec3 middle = first[number / 2].at;
    Rows* const own = &places[placed];
    for (int i = 0; i < number; ++i) {
        const Vec3 at = first[i].at - middle;
        // 240 units along the road make a full turn, so whole multiples of 240 can be dropped to
        // keep the number small. With the eye at 1000 and a coin 20 further, 40 + 20 = 60 gives 90
        // degrees, as does 1020.
        const float along = float(std::fmod(list.view.eye.z, 360 / TURN_LATER)) + first[i].at.z;
        const float turned = (angle - along * TURN_LATER) * 0.0174533f;
        const float c = std::cos(turned) * size, s = std::sin(turned) * size;
        // A turn about the upright axis, scaled, with the offset from the bunch's middle in the
        // last column.
        own[i] = {{{c, 0, s, at.x}, {0, size, 0, at.y}, {-s, 0, c, at.z}}};
    }
    placed += std::size_t(number);
    DrawItem item;
    item.mesh = model.parts.front().mesh.get();
    item.place.at = list.view.eye + middle;
    // One matrix for each copy of the mesh, not a skeleton.
    item.bones = &own->row[0][0];
    item.boneCount = number;
    item.copies = true;
    item.flags = DrawItem::Outline;
    list.add(item);
}
