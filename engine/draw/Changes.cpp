#include "engine/draw/Changes.h"
#include "engine/draw/Screen.h"
#include <cmath>
#include <utility>

static constexpr std::size_t MOST_GONE = 64;  // strokes between two that stayed; else all that follows counts as new

void Changes::find(const std::vector<Stroke>& strokes, const Coverage& scenes) {
    const Screen& screen = Screen::current();
    cells = scenes;
    cells.add(lastScenes);
    lastScenes = scenes;
    const bool all = !std::exchange(known, true);
    if (all)
        cells.add(screen.visible());
    findGround(all ? 0 : compare(strokes));
    last = strokes;
    cells.split(changed);
    const auto wholePixel = [&](Vec2 unit) {
        const Vec2 pixel = screen.toPixel(unit);
        return screen.toCanvas({std::round(pixel.x), std::round(pixel.y)});
    };
    for (Area& area : changed)
        area = Area{wholePixel(area.low), wholePixel(area.high)} & screen.visible();
    std::erase_if(changed, [](const Area& area) { return area.empty(); });
}
// Both frames have the same strokes in the same order, but for some that came and some that went. Returns how many come
// before the first of these.
std::size_t Changes::compare(const std::vector<Stroke>& strokes) {
    std::size_t at = 0, first = SIZE_MAX;
    for (std::size_t i = 0; i < strokes.size(); ++i) {
        const std::size_t end = min(last.size(), at + MOST_GONE);
        std::size_t same = at;
        while (same < end && !last[same].looksLike(strokes[i]))
            ++same;
        if (same != at)
            first = min(first, i);
        if (same == end) {
            add(strokes[i]);
            continue;
        }
        for (; at < same; ++at)
            add(last[at]);
        ++at;
    }
    if (at < last.size())
        first = min(first, strokes.size());
    for (; at < last.size(); ++at)
        add(last[at]);
    return min(first, strokes.size());
}
void Changes::add(const Stroke& stroke) {
    if (stroke.scene)
        return;  // its cells are given
    const auto& corners = stroke.corners;
    Coverage touched;
    touched.addQuad({corners[0].at, corners[1].at, corners[2].at, corners[3].at});
    cells.add(touched & stroke.seen);
}
void Changes::findGround(std::size_t firstChange) {
    if (firstChange < still)
        still = 0;
    calm = min(calm, firstChange);
    newGround = ++frames == CALM && calm > still;
    if (newGround)
        still = calm;
    if (frames == CALM) {
        frames = 0;
        calm = SIZE_MAX;
    }
}
