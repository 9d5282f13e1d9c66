/*
 * Records quads, letters and scenes as strokes from back to front, and turns them into GL draws in
 * end(). On the way in, add() trims each quad to the clip and has the large ones studied; end()
 * then finds what they hide and paints either everything or just the changed areas of a KeptFrame.
 * Both ways pass quads through gather() into batches, which flush() draws in order, and both flush
 * before a scene so that it lands between its neighbours. GL objects are made by the first
 * prepare(), which needs a current context.
 */
#include "engine/draw/Painter.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/KeptFrame.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Program.h"
#include "engine/draw/QuadStream.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Window.h"
#include "engine/scene/Node.h"
#include <cmath>
#include <cstddef>
#include <epoxy/gl.h>
#include <utility>

static constexpr float SHADOWED = 0.45f;         // the brightness of the sides where the middle seems to shade them
static constexpr std::size_t MOST_BATCHES = 24;  // gathered at once
static constexpr float LARGE = 240 * 240;        // square units: from here on it pays to cut a quad, or to study it
static constexpr float BACKGROUND = 720 * 640;   // square units: from here on an opaque picture is worth a draw without blending
static constexpr float LITTLE = 64 * 64;         // square units: up to here a slow way to draw costs less than another draw
static constexpr float HALVED = 1.68f;           // texels a pixel: from here on the shader's bias takes a smaller size of the texture
static constexpr float EYE = 2700;               // canvas units before a scene: figures look slightly nearer in front, as in a picture book

// A program for each brush: drawing in software pays for both ways of an `if`.
static const char* const SWITCHES[] = {"", "#define PICTURE\n", "#define SHRUNK\n", "#define LETTERS\n"};
static const char* const VERTICES = R"(
layout(location = 0) in vec2 at;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec4 rim;
uniform vec4 canvas[1];
out vec4 shade, edge;
out vec2 spot;
void main() {
    gl_Position = vec4(at * canvas[0].xy, 0, 1);
    shade = colour;
    edge = rim;
    spot = uv;
})";
// In an atlas of letters, red is the coverage of the fill and green that of the outline. Under a
// visible fill the outline is weakened by the fill's share, so that both together don't get too
// bright along the edge. With a fill of alpha 0 the outline is drawn whole, as the letter itself
// comes in a later call.
static const char* const PIXELS = R"(
in vec4 shade, edge;
in vec2 spot;
uniform sampler2D picture0;
out vec4 pixel;
void main() {
#if defined(LETTERS)
    vec2 ink = texture(picture0, spot).rg;
    pixel = shade * ink.r + edge * ink.g * (shade.a > 0.0 ? 1.0 - ink.r : 1.0);
#elif defined(PICTURE)
    pixel = shade * texture(picture0, spot);
#elif defined(SHRUNK)
    pixel = shade * texture(picture0, spot, -0.25);    // the halved picture only when it needn't be stretched much
#else
    pixel = shade;
#endif
})";

static float extent(const Area& area) { return area.empty() ? 0 : area.size().x * area.size().y; }
template <class Corner> static Area boundsOf(const Corner (&four)[4], Vec2 Corner::* point) {
    Area area{four[0].*point, four[0].*point};
    for (const Corner& corner : four) {
        const Vec2 at = corner.*point;
        area = {{min(area.low.x, at.x), min(area.low.y, at.y)}, {max(area.high.x, at.x), max(area.high.y, at.y)}};
    }
    return area;
}

Painter::Painter(Renderer& renderer) : renderer(renderer) {}
// If anything was drawn, the GL context must still be current here.
Painter::~Painter() {
    for (const Program* program : programs)
        delete program;
    delete frame;
    delete stream;
    if (largestOnly)
        glDeleteSamplers(1, &largestOnly);
}

// --- What is asked for ---

void Painter::begin(const Placement& place) {
    // The world, the sides and continueFrame() aren't reset here. end() uses them up, so they may
    // be set before begin().
    canvas = place;
    clips.clear();
    strokes.clear();
    open = 0;
}
// Cut with the clip around it, so a nested clip can only shrink the room. Each popClip() needs its
// pushClip(), because the list must not be empty there.
void Painter::pushClip(Vec2 low, Vec2 high) { clips.push_back(room() & Area{low, high}); }
void Painter::popClip() { clips.pop_back(); }
Area Painter::room() const { return clips.empty() ? Screen::current().visible() : clips.back(); }

void Painter::quad(const Picture& from, const Vec2 (&corner)[4], const Vec2 (&uv)[4], Colour colour, bool additive) {
    quad(from, corner, uv, {colour, colour, colour, colour}, additive);
}
void Painter::quad(const Picture& from, const Vec2 (&corner)[4], const Vec2 (&uv)[4], const Colour (&colours)[4], bool additive) {
    Corner four[4];
    for (int i = 0; i < 4; ++i) {
        four[i] = {corner[i], uv[i], {}, {}};
        DrawList::bytes(four[i].colour, colours[i], additive);
    }
    add(four, from);
}
void Painter::glyph(const Picture& atlas, const Vec2 (&corner)[4], const Vec2 (&uv)[4], Colour fill, Colour outline) {
    Corner four[4];
    for (int i = 0; i < 4; ++i) {
        four[i] = {corner[i], uv[i], {}, {}};
        DrawList::bytes(four[i].colour, fill);
        DrawList::bytes(four[i].rim, outline);
    }
    add(four, atlas);
}
// The stroke keeps a pointer to the picture, which therefore has to live until end().
void Painter::add(const Corner (&four)[4], const Picture& picture) {
    const Area seen = boundsOf(four, &Corner::at) & room();
    if (seen.empty())
        return;
    picture.wanted = true;  // also if it turns out to be hidden
    if (picture.mayBeLate && Pictures::current().isLate(picture))
        return;
    strokes.push_back({{four[0], four[1], four[2], four[3]}, &picture, picture.edition(), seen, {}});
    // From 57600 square units on, for instance 240 x 240. The area counts after clipping, so a
    // large quad of which little is seen isn't studied.
    if (extent(seen) >= LARGE)
        study(strokes.back());
}
void Painter::scene(Node& subtree, float alpha) {
    if (alpha > 0 && !room().empty())
        strokes.push_back({{}, nullptr, 0, room(), {}, false, &subtree, alpha});
}

// --- What needn't be drawn ---

// Of a picture that reaches beyond the screen, the edges don't count: they may be soft.
template <class Corner> static Area seenPart(const Corner (&upright)[4], const Area& seen) {
    const Corner &from = upright[0], &to = upright[2];
    // Linear between two opposite corners, which is right only for an upright quad. If it reaches
    // from x = -500 to 500 with u from 0 to 1, and -360 to 360 is seen, u runs from 0.14 to 0.86.
    // A quad with a seen area has width and height, so nothing is divided by zero.
    const auto uvAt = [&](Vec2 at) {
        return Vec2{mix(from.uv.x, to.uv.x, (at.x - from.at.x) / (to.at.x - from.at.x)),
                    mix(from.uv.y, to.uv.y, (at.y - from.at.y) / (to.at.y - from.at.y))};
    };
    const Vec2 a = uvAt(seen.low), b = uvAt(seen.high);
    return {{min(a.x, b.x), min(a.y, b.y)}, {max(a.x, b.x), max(a.y, b.y)}};
}
// Does it hide what lies behind it, does it need its picture, and how much room does that take?
void Painter::study(Stroke& stroke) {
    Corner(&four)[4] = stroke.corners;
    const bool upright = four[0].at.y == four[1].at.y && four[1].at.x == four[2].at.x && four[2].at.y == four[3].at.y && four[3].at.x == four[0].at.x;
    const Patches& patches = stroke.picture->patches();
    // The corners of a turned quad reach further than a round picture in it: 400 x 400 turned by
    // 45 degrees spans about 566 units. Side lengths around the centre give a tighter area, and so
    // less to repaint and to test for overlap.
    if (!upright && patches.round(boundsOf(four, &Corner::uv))) {
        const Vec2 across = four[1].at - four[0].at, up = four[3].at - four[0].at;
        stroke.round = true;
        stroke.seen = stroke.seen & Area::around((four[0].at + four[2].at) * 0.5f, {std::hypot(across.x, across.y), std::hypot(up.x, up.y)});
    }
    const Patches::Look look = patches.of(upright ? seenPart(four, stroke.seen) : boundsOf(four, &Corner::uv));
    // Hidden areas are upright rectangles, so a turned quad can't count as cover, and neither can
    // one with a translucent corner.
    stroke.covers = look.opaque && upright;
    for (const Corner& corner : four)
        stroke.covers = stroke.covers && corner.colour[3] == 255;
    if (!look.colour)
        return;
    // One colour throughout: it is multiplied into the corners and the quad joins the batches
    // without a texture. Adding 127 rounds to the nearest value: 128 times 200 gives 25727 / 255 =
    // 100. Alpha stays as it is.
    stroke.picture = nullptr;
    for (Corner& corner : four)
        for (std::size_t k = 0; k < 3; ++k)
            corner.colour[k] = std::uint8_t((corner.colour[k] * (*look.colour)[k] + 127) / 255);
}
// Cuts along the edges of pixels leave no seams.
static Area wholePixels(const Area& area, float (*lower)(float), float (*upper)(float)) {
    const Screen& screen = Screen::current();
    const Vec2 low = screen.toPixel(area.low), high = screen.toPixel(area.high);
    return {screen.toCanvas({lower(low.x), lower(low.y)}), screen.toCanvas({upper(high.x), upper(high.y)})};
}
// Inwards for what covers, outwards for what must be repainted. Pixels 10.3 to 20.7 become 11 to
// 20 here, and 10 to 21 below. A cover rounded outwards would hide things behind pixels that it
// fills only in part.
static Area wholePixelsOf(const Area& area) { return wholePixels(area, std::ceil, std::floor); }
static Area wholePixelsAround(const Area& area) { return wholePixels(area, std::floor, std::ceil); }
// Goes from the front to the back and remembers only the largest cover so far. Each stroke takes
// its hidden part before it may become the cover itself, so it never hides itself or what lies in
// front of it.
Area Painter::findHidden() {
    Area largest;
    for (auto stroke = strokes.rbegin(); stroke != strokes.rend(); ++stroke) {
        stroke->hidden = largest & stroke->seen;
        if (stroke->covers && extent(stroke->seen) > extent(largest))
            largest = wholePixelsOf(stroke->seen);
    }
    return largest;
}

// --- Drawing ---

void Painter::end() {
    const Area covered = findHidden();
    // Both sides are rounded in the same way, otherwise a full cover would seem to miss a fraction
    // of a pixel at the border.
    const bool coversAll = covered == wholePixelsOf(Screen::current().visible());
    Node* const root = std::exchange(world, nullptr);
    // While the renderer warms up, the world is drawn even behind a full cover.
    const bool worldShows = root && (renderer.warmingUp() || (!coversAll && Renderer::hasCamera()));
    // The hidden part was cut to the seen one, so equality means that nothing of the stroke is
    // left to see.
    std::erase_if(strokes, [](const Stroke& stroke) { return stroke.hidden == stroke.seen; });
    const bool goesOn = std::exchange(continues, false);
    if (goesOn && !frame)
        frame = new KeptFrame;
    // The frame in which a screen comes before the world has enough to do.
    const bool comesNow = goesOn && std::exchange(worldShowed, worldShows);
    // Changes are painted only if the caller allowed it, the world is hidden now and was already
    // hidden in the last such frame, and the kept frame is worth it. Otherwise all is painted,
    // after a clear, since continueFrame() lets the window be dirty.
    if (goesOn && !worldShows && !comesNow && frame->worthIt)
        paintChanges(covered);
    else {
        if (goesOn)
            Window::clear();
        paintAll(worldShows ? root : nullptr);
    }
    drawSides();
    strokes.clear();
}
void Painter::paintAll(Node* shownWorld) {
    if (shownWorld) {
        if (frame)
            frame->release();
        renderer.draw(*shownWorld);
    }
    for (const Stroke& stroke : strokes)
        stroke.scene ? drawScene(stroke) : gather(stroke, stroke.seen);
    flush();
}

void Painter::paintChanges(const Area& covered) {
    static_assert(int(Changes::LAYERS) == KeptFrame::LAYERS);
    const Screen& screen = Screen::current();
    // Both steps add or remove strokes, so they have to precede changes.find(): the ends of the
    // layers are indices into this list.
    blackenGround(covered);
    measureScenes();
    if (!frame->begin(screen.width(), screen.height()))
        changes.forget();
    changes.find(strokes, scenes);
    int below = -1;  // the next lower layer
    std::size_t first = 0;
    // Each layer holds the strokes from the end of the one below up to its own end, and an end of
    // 0 means an unused layer. With ends of 3, 0 and 8, strokes 0 to 2 belong to the first and 3
    // to 7 to the third, whose changed areas are first copied from the first and then painted
    // over. A layer without changes still moves `first` on.
    for (int number = 0; number < Changes::LAYERS; ++number) {
        const Changes::Layer& layer = changes.layer(number);
        if (layer.end == 0)
            continue;
        if (!layer.areas.empty()) {
            if (below >= 0)
                frame->copy(below, number, layer.areas);
            frame->use(number);
            paintLayer(number, first);
        }
        below = number;
        first = layer.end;
    }
    if (changes.settled())
        frame->prepareDepth();
    frame->show();
}
void Painter::paintLayer(int number, std::size_t first) {
    const Changes::Layer& layer = changes.layer(number);
    for (std::size_t i = first; i < layer.end; ++i) {
        Stroke& stroke = strokes[i];
        if (stroke.scene) {
            // Quads gathered so far must be drawn before frame->use() switches, so the flush
            // inside drawScene() would come too late.
            flush();
            if (stroke.meshes)
                frame->use(number, true);
            drawScene(stroke);
            if (stroke.meshes)
                frame->use(number);
            continue;
        }
        if (number != Changes::Whole)
            stroke.hidden = {};  // by something that may move away
        // One stroke may be gathered several times, once for each changed area that it meets.
        for (const Area& area : layer.areas)
            if (const Area part = stroke.seen & area; !part.empty())
                gather(stroke, part);
    }
    flush();
}
// What nothing covers is black.
void Painter::blackenGround(const Area& covered) {
    const Area all = Screen::current().visible();
    if (covered == wholePixelsOf(all))
        return;
    // The covered area is passed as the hidden part, so gather() can leave it out. The stroke goes
    // in at the front of the list, beneath all others.
    Stroke black{{{all.low}, {{all.high.x, all.low.y}}, {all.high}, {{all.low.x, all.high.y}}}, nullptr, 0, all, covered};
    for (Corner& corner : black.corners)
        DrawList::bytes(corner.colour, {0, 0, 0, 1});
    strokes.insert(strokes.begin(), black);
}
// Each scene then takes only as much of the screen as it needs.
void Painter::measureScenes() {
    const Screen& screen = Screen::current();
    scenes.clear();
    for (Stroke& stroke : strokes) {
        if (!stroke.scene)
            continue;
        // The view is taken while `seen` is still the whole room. Once `seen` is trimmed below,
        // viewOf() gives a narrower view with a matching shift, and the scene keeps its place and
        // size.
        stroke.meshes = renderer.findBounds(*stroke.scene, viewOf(stroke), touched);
        Area whole;
        for (const Area& pixels : touched) {
            const Area area{screen.toCanvas(pixels.low), screen.toCanvas(pixels.high)};
            scenes.add(area);
            whole = whole.empty() ? area : whole | area;
        }
        stroke.seen = wholePixelsAround(whole) & stroke.seen;
    }
    std::erase_if(strokes, [](const Stroke& stroke) { return stroke.seen.empty(); });
}
void Painter::fillSides(const Picture& picture, Colour tint) {
    picture.wanted = true;
    sides = &picture;
    sidesTint = tint;
}
void Painter::drawSides() {
    const Picture* const picture = std::exchange(sides, nullptr);
    const Screen& screen = Screen::current();
    const Area whole{{0, 0}, {float(screen.width()), float(screen.height())}}, middle = screen.picture();
    if (!picture || middle == whole)
        return;
    prepare();
    const float own[4] = {1, 1, 0, 0};  // each bar is its own viewport
    programs[Pictured]->use();
    Program::set(programs[Pictured]->array("canvas"), own, 1);
    picture->bind(0);
    const Vec2 size{float(picture->width()), float(picture->height())};
    // The larger ratio makes the picture fill the window both ways and crops the rest. In a window
    // of 1920 x 1080, a picture of 720 x 1280 is scaled by 2.667: u goes from 0 to 1 across, v
    // only from 0.34 to 0.66. v is flipped because it counts from the top.
    const float scale = max(whole.high.x / size.x, whole.high.y / size.y);
    const auto uvAt = [&](Vec2 pixel) {
        const Vec2 off = (pixel - whole.centre()) * (1 / scale);
        return Vec2{0.5f + off.x / size.x, 0.5f - off.y / size.y};
    };
    // Left and right take the full height, the other two just the width of the middle, so no
    // corner is painted twice. Bars without any extent are skipped.
    const Area bars[] = {{whole.low, {middle.low.x, whole.high.y}},
                         {{middle.high.x, whole.low.y}, whole.high},
                         {{middle.low.x, whole.low.y}, {middle.high.x, middle.low.y}},
                         {{middle.low.x, middle.high.y}, {middle.high.x, whole.high.y}}};
    for (const Area& bar : bars) {
        if (bar.empty())
            continue;
        const Vec2 low = uvAt(bar.low), high = uvAt(bar.high);
        Corner corners[4] = {{{-1, -1}, low, {}, {}}, {{1, -1}, {high.x, low.y}, {}, {}}, {{1, 1}, high, {}, {}}, {{-1, 1}, {low.x, high.y}, {}, {}}};
        const Vec2 ends[4] = {bar.low, {bar.high.x, bar.low.y}, bar.high, {bar.low.x, bar.high.y}};
        for (int i = 0; i < 4; ++i)  // darkest beside the middle, so that this seems to lie in front
            DrawList::bytes(corners[i].colour, middle.holds(ends[i]) ? Colour{SHADOWED, SHADOWED, SHADOWED, 1} * sidesTint : sidesTint);
        // This leaves the viewport on the last bar; prepare() sets it anew before the next
        // batches.
        glViewport(int(bar.low.x), int(bar.low.y), int(bar.size().x), int(bar.size().y));
        stream->draw(corners, 1);
        ++renderer.figures.draws;
    }
}
void Painter::gather(const Stroke& stroke, const Area& all) {
    const Area hole = stroke.hidden & all;
    if (hole == all)
        return;
    Batch& batch = batchFor(stroke, all);
    batch.covered.add(all);
    // Cutting out a small hole would add corners without saving much fill.
    if (extent(hole) < LARGE)
        return addClipped(batch.corners, stroke.corners, all);
    // Below and above in full width, then left and right of the hole. For 720 x 1280 with a hole
    // of 600 x 800 in the middle, 441600 square units are filled instead of 921600.
    const Area around[] = {{all.low, {all.high.x, hole.low.y}},
                           {{all.low.x, hole.high.y}, all.high},
                           {{all.low.x, hole.low.y}, {hole.low.x, hole.high.y}},
                           {{hole.high.x, hole.low.y}, {all.high.x, hole.high.y}}};
    for (const Area& side : around)
        if (!side.empty())
            addClipped(batch.corners, stroke.corners, side);
}
Painter::Sizes Painter::sizesFor(const Stroke& stroke) {
    if (!stroke.picture || stroke.picture->format() != Picture::RGBA)
        return Any;
    const Corner(&four)[4] = stroke.corners;
    const Area uv = boundsOf(four, &Corner::uv);
    if (min(uv.low.x, uv.low.y) < 0 || max(uv.high.x, uv.high.y) > 1)
        return All;  // The other sampler doesn't repeat the texture.
    const float unit = Screen::current().pixelsPerUnit();
    // Compares texels with pixels along two neighbouring sides. At one pixel a unit, 200 texels
    // over 100 units are 2 a pixel and need the smaller sizes; 150 texels are 1.5 and don't.
    for (int i = 0; i < 2; ++i) {
        const Vec2 side = four[i + 1].at - four[i].at, part = four[i + 1].uv - four[i].uv;
        const float texels = std::hypot(part.x * float(stroke.picture->width()), part.y * float(stroke.picture->height()));
        if (texels > HALVED * unit * std::hypot(side.x, side.y))
            return All;
    }
    return extent(stroke.seen) > LITTLE ? Largest : Any;
}
// The last one that has this picture, as long as nothing that comes later lies in the way.
Painter::Batch& Painter::batchFor(const Stroke& stroke, const Area& area) {
    const Sizes sizes = sizesFor(stroke);
    const bool opaque = stroke.covers && stroke.picture && extent(stroke.seen) >= BACKGROUND;
    for (std::size_t i = open; i-- > 0;) {
        Batch& batch = batches[i];
        const bool suits = batch.sizes == sizes || batch.sizes == Any || sizes == Any;
        // The 64 spare corners suffice for one call of gather(): at most four sides, each cut to
        // at most eight corners, which make three quads or 12 corners, so 48 in all.
        if (batch.picture == stroke.picture && batch.opaque == opaque && suits && batch.corners.size() < QuadStream::MOST * 4 - 64) {
            // Relies on the order of the enum: a batch that took any size adopts the stricter need
            // of its new quad.
            batch.sizes = max(batch.sizes, sizes);
            return batch;
        }
        // Joining an earlier batch would put the quad beneath this one, which it overlaps.
        if (batch.covered.meets(area))
            break;
    }
    if (open == MOST_BATCHES)
        flush();
    if (open == batches.size())
        batches.emplace_back();
    // Batches past `open` are leftovers that are used again, which spares allocating their corners
    // each frame.
    Batch& batch = batches[open++];
    batch.picture = stroke.picture;
    batch.opaque = opaque;
    batch.sizes = sizes;
    batch.corners.clear();
    batch.covered.clear();
    return batch;
}

// Clips the quad on the CPU. No GPU state changes, so lists don't split a draw call.
void Painter::addClipped(std::vector<Corner>& corners, const Corner (&four)[4], const Area& clip) {
    bool inside = true;
    for (const Corner& corner : four)
        inside = inside && clip.holds(corner.at);
    if (inside) {
        corners.insert(corners.end(), four, four + 4);
        return;
    }
    Corner cut[2][8];  // each of the four cuts adds one corner at most
    int count = 4;
    for (int i = 0; i < 4; ++i)
        cut[0][i] = four[i];
    // Cuts at the left, right, lower and upper edge in turn, each time from one buffer into the
    // other. After four cuts the result is back in cut[0].
    for (int side = 0; side < 4; ++side) {
        const Corner* from = cut[side % 2];
        Corner* to = cut[1 - side % 2];
        int kept = 0;
        auto beyond = [&](const Corner& c) {
            return side == 0 ? clip.low.x - c.at.x : side == 1 ? c.at.x - clip.high.x : side == 2 ? clip.low.y - c.at.y : c.at.y - clip.high.y;
        };
        for (int i = 0; i < count; ++i) {
            const Corner &a = from[i], &b = from[(i + 1) % count];
            const float out = beyond(a), next = beyond(b);
            if (out <= 0)
                to[kept++] = a;
            if ((out <= 0) == (next <= 0))
                continue;
            // The ends lie on different sides here, so the divisor isn't 0. With a 10 outside and
            // b 30 inside, t is 10 / 40 = 0.25. The rim is simply kept from a, since glyph() gives
            // all four corners the same one.
            const float t = out / (out - next);
            Corner& edge = to[kept++] = a;
            edge.at = a.at + (b.at - a.at) * t;
            edge.uv = a.uv + (b.uv - a.uv) * t;
            for (int k = 0; k < 4; ++k)
                edge.colour[k] = std::uint8_t(mix(a.colour[k], b.colour[k], t));
        }
        count = kept;
    }
    // Five corners give c0 c1 c2 c3 and c0 c3 c4 c4: the last quad repeats a corner when a
    // triangle is left over. Fewer than three corners give nothing.
    for (int i = 1; i + 1 < count; i += 2) {  // a fan, two triangles at a time
        const Corner* c = cut[0];
        corners.insert(corners.end(), {c[0], c[i], c[i + 1], c[min(i + 2, count - 1)]});
    }
}

void Painter::prepare() {
    if (!stream) {
        // The brushes number the programs in the order of SWITCHES, so both lists must change
        // together.
        for (int brush = 0; brush < BRUSHES; ++brush)
            programs[brush] = new Program("interface", VERTICES, PIXELS, SWITCHES[brush]);
        const QuadStream::Part parts[] = {{2, QuadStream::Part::Floats, offsetof(Corner, at)},
                                          {2, QuadStream::Part::Floats, offsetof(Corner, uv)},
                                          {4, QuadStream::Part::Bytes, offsetof(Corner, colour)},
                                          {4, QuadStream::Part::Bytes, offsetof(Corner, rim)}};
        // GL_LINEAR without mipmaps reads only the largest size, and clamping stops repetition.
        // That is why sizesFor() keeps quads with uv outside 0 to 1 away from this sampler.
        glGenSamplers(1, &largestOnly);
        for (const unsigned filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
            glSamplerParameteri(largestOnly, filter, GL_LINEAR);
        for (const unsigned wrap : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
            glSamplerParameteri(largestOnly, wrap, GL_CLAMP_TO_EDGE);
        stream = new QuadStream(sizeof(Corner), parts, 4);
    }
    const Screen& screen = Screen::current();
    const Area pixels = screen.picture();
    const Vec2 size = pixels.size();
    // From canvas units to the -1 to 1 of the viewport. With 1.5 pixels a unit and a picture 1080
    // pixels wide, the factor is 3 / 1080, so x = 360 lands on 1.
    const float scale[4] = {screen.pixelsPerUnit() * 2 / size.x, screen.pixelsPerUnit() * 2 / size.y, 0, 0};
    glViewport(int(pixels.low.x), int(pixels.low.y), int(size.x), int(size.y));
    for (const Program* program : programs) {
        program->use();
        Program::set(program->array("canvas"), scale, 1);
    }
}
void Painter::draw(Batch& batch) {
    const Picture* picture = batch.picture;
    const bool shrunk = batch.sizes == All;
    programs[!picture ? Plain : picture->format() == Picture::Glyphs ? Letters : shrunk ? Shrunk : Pictured]->use();
    // Sampler 0 leaves the texture's own settings in force, with its smaller sizes.
    glBindSampler(0, shrunk ? 0 : largestOnly);
    if (picture)
        picture->bind(0);
    batch.opaque ? glDisable(GL_BLEND) : glEnable(GL_BLEND);
    stream->draw(batch.corners.data(), int(batch.corners.size() / 4));
    ++renderer.figures.draws;
    renderer.figures.triangles += int(batch.corners.size() / 2);
}
void Painter::flush() {
    if (!open)
        return;
    // Repeated at each flush because scenes and the bars at the sides use viewports of their own.
    prepare();
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    for (std::size_t i = 0; i < open; ++i)
        draw(batches[i]);
    glDisable(GL_BLEND);
    // A sampler left bound would override the settings of any texture that is used on this unit
    // afterwards.
    glBindSampler(0, 0);
    open = 0;
}

// The eye stands before the node's own plane, on which canvas units hold exactly.
View Painter::viewOf(const Stroke& stroke) const {
    const Screen& screen = Screen::current();
    const Area& room = stroke.seen;
    // The length of a canvas unit in the world; it turns the distances below into world units. The
    // near plane lies 135 canvas units before the eye, the far one 13500.
    const float unit = length(canvas.x);
    const Vec3 from = canvas.toLocal(stroke.scene->worldPosition());
    View view;
    view.ahead = normalised(canvas.z);
    view.up = normalised(canvas.y);
    view.right = normalised(canvas.x);
    view.eye = stroke.scene->worldPosition() + view.ahead * (-EYE * unit);
    view.nearest = EYE * unit / 20;
    view.farthest = EYE * unit * 5;
    const Vec2 half = room.size() * 0.5f, off = room.centre() - Vec2{from.x, from.y};
    // Half the room over the distance is the slope of the view's edge: 360 / 2700 = 0.133. The
    // shift moves the picture instead of the eye, so the node is still seen straight on: at x =
    // 100 in a room around 0 it is 100 / 360 = 0.28. The room must not be empty, as its half size
    // is a divisor.
    view.spread = half * (1 / EYE);
    view.shift = {-off.x / half.x, -off.y / half.y};
    view.pixels = {screen.toPixel(room.low), screen.toPixel(room.high)};
    return view;
}
void Painter::drawScene(const Stroke& stroke) {
    // Quads recorded before the scene would otherwise be drawn over it.
    flush();
    renderer.draw(*stroke.scene, viewOf(stroke), stroke.alpha);
}
