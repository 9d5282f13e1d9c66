#include "engine/draw/Changes.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Screen.h"
#include <algorithm>
#include <cmath>
#include <utility>

static constexpr std::size_t MOST_GONE = 64;  // strokes between two that stayed; else all that follows counts as new
static constexpr float ROUNDING = 0.05f;      // canvas units

// Rays that turn slowly behind a figure cover much of a screen. A turn by less than a texel isn't seen, so until then they
// stay as they were painted, unless they have stopped.
static bool mayWait(Stroke& stroke, const Stroke& painted) {
    const auto &now = stroke.corners, &before = painted.corners;
    const Vec2 first = now[0].at, side = now[1].at - first, part = now[1].uv - now[0].uv, way = first - before[0].at;
    if (!stroke.round || !painted.round || stroke.edition != painted.edition || first == painted.due)
        return false;
    for (int i = 0; i < 4; ++i)
        if (!(now[i].uv == before[i].uv) || std::memcmp(now[i].colour, before[i].colour, sizeof now[i].colour) != 0)
            return false;
    const Vec2 low = stroke.seen.low - painted.seen.low, high = stroke.seen.high - painted.seen.high;
    const float texels = std::hypot(part.x * float(stroke.picture->width()), part.y * float(stroke.picture->height()));
    if (max(std::hypot(low.x, low.y), std::hypot(high.x, high.y)) > ROUNDING || std::hypot(way.x, way.y) * texels > std::hypot(side.x, side.y))
        return false;
    std::copy(before, before + 4, stroke.corners);
    stroke.seen = painted.seen;
    stroke.due = first;
    return true;
}
static void add(const Stroke& stroke, Coverage& cells) {
    if (stroke.scene)
        return;  // its cells are given
    const auto& corners = stroke.corners;
    Coverage touched;
    touched.addQuad({corners[0].at, corners[1].at, corners[2].at, corners[3].at});
    cells.add(touched & stroke.seen);
}
static void split(const Coverage& cells, std::vector<Area>& areas) {
    const Screen& screen = Screen::current();
    cells.split(areas);
    const auto wholePixel = [&](Vec2 unit) {
        const Vec2 pixel = screen.toPixel(unit);
        return screen.toCanvas({std::round(pixel.x), std::round(pixel.y)});
    };
    for (Area& area : areas)
        area = Area{wholePixel(area.low), wholePixel(area.high)} & screen.visible();
    std::erase_if(areas, [](const Area& area) { return area.empty(); });
}

void Changes::find(std::vector<Stroke>& strokes, const Coverage& scenes) {
    cells = scenes;
    cells.add(lastScenes);
    lastScenes = scenes;
    if (!std::exchange(known, true)) {
        cells.add(Screen::current().visible());
        last.clear();
        layers[Calm].end = layers[Seldom].end = 0;
    }
    compare(strokes);
    layers[Whole].end = strokes.size();
    split(cells, layers[Whole].areas);
    for (const int number : {Calm, Seldom})
        compareLayer(number, strokes);
    alike = strokes.size() == last.size() ? alike + 1 : 0;
    last = strokes;
    if (frames >= (settled() ? WATCHED : 2 * WATCHED))
        chooseLayers();
}
// Both frames have the same strokes in the same order, but for some that came and some that went.
void Changes::compare(std::vector<Stroke>& strokes) {
    std::size_t at = 0, first = strokes.size();
    for (std::size_t i = 0; i < strokes.size(); ++i) {
        const std::size_t end = min(last.size(), at + MOST_GONE);
        std::size_t same = at;
        while (same < end && !last[same].looksLike(strokes[i]) && !mayWait(strokes[i], last[same]))
            ++same;
        if (same != at || same == end)
            first = min(first, i);
        if (same == end) {
            add(strokes[i], cells);
            continue;
        }
        for (; at < same; ++at)
            add(last[at], cells);
        ++at;
    }
    for (; at < last.size(); ++at)
        add(last[at], cells);
    firstChanges[frames++ % WATCHED] = first;
}
// A layer that changes in two frames running isn't worth its while.
void Changes::compareLayer(int number, const std::vector<Stroke>& strokes) {
    Watched& layer = layers[number];
    const bool changedBefore = std::exchange(layer.changed, false);
    Coverage differing;
    for (std::size_t i = 0; i < layer.end; ++i) {
        if (i < strokes.size() && strokes[i].looksLike(last[i]))
            continue;
        if (changedBefore || i == strokes.size() || strokes[i].scene) {
            layer.end = 0;
            differing.clear();
            break;
        }
        add(strokes[i], differing);
        add(last[i], differing);
        layer.changed = true;
    }
    split(differing, layer.areas);
}
void Changes::chooseLayers() {
    static constexpr std::size_t MAY_CHANGE[] = {0, WATCHED * 2 / 5};  // in so many of the frames
    frames = 0;
    std::sort(firstChanges, firstChanges + WATCHED);
    // Another screen may have opened meanwhile, and only the highest layer can hold a scene.
    const std::size_t flat = std::size_t(std::ranges::find_if(last, &Stroke::scene) - last.begin());
    for (const int number : {Calm, Seldom}) {
        const std::size_t end = min(firstChanges[MAY_CHANGE[number]], flat);
        if (end <= max(layers[number].end, layers[Calm].end))
            continue;
        layers[number].end = end;
        layers[number].areas = {Screen::current().visible()};
        if (number == Calm && layers[Seldom].end < end)
            layers[Seldom].end = 0;
        return;  // one at a time, because the driver may need milliseconds for the memory of each
    }
}
