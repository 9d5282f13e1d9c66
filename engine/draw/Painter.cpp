#include "engine/draw/Painter.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Program.h"
#include "engine/draw/QuadStream.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include <cstddef>
#include <epoxy/gl.h>

static constexpr std::size_t MOST_BATCHES = 12;        // gathered at once
static constexpr float EYE = 2700;     // canvas units before a scene: figures look slightly nearer in front, as in a picture book

// A picture and the letters are both at hand, so that buttons with texts on them don't break a draw.
static const char* const VERTICES = R"(
layout(location = 0) in vec2 at;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec4 rim;
layout(location = 4) in vec4 letter;
uniform vec4 canvas[1];
out vec4 shade, edge;
out vec3 spot;
void main() {
    gl_Position = vec4(at * canvas[0].xy, 0, 1);
    shade = colour;
    edge = rim;
    spot = vec3(uv, letter.x);
})";
static const char* const PIXELS = R"(
in vec4 shade, edge;
in vec3 spot;
uniform sampler2D picture0, picture1;
out vec4 pixel;
void main() {
    if (spot.z > 0.5) {
        vec2 ink = texture(picture1, spot.xy).rg;
        pixel = shade * ink.r + edge * ink.g * (shade.a > 0.0 ? 1.0 - ink.r : 1.0);
    } else
        pixel = shade * texture(picture0, spot.xy, -0.25);     // the halved picture only when it needn't be stretched much
})";

Painter::Painter(Renderer& renderer) : renderer(renderer) {}
Painter::~Painter() {
    delete program;
    delete stream;
}
void Painter::begin(const Placement& place) {
    canvas = place;
    clips.clear();
    open = 0;
}
void Painter::end() { flush(); }

void Painter::quad(const Picture& from, const Vec2 (&corner)[4], const Vec2 (&uv)[4], Colour colour, bool additive) {
    quad(from, corner, uv, {colour, colour, colour, colour}, additive);
}
void Painter::quad(const Picture& from, const Vec2 (&corner)[4], const Vec2 (&uv)[4], const Colour (&colours)[4], bool additive) {
    Corner four[4];
    for (int i = 0; i < 4; ++i) {
        four[i] = {corner[i], uv[i], {}, {}, {}};
        DrawList::bytes(four[i].colour, colours[i], additive);
    }
    add(four, &from, nullptr);
}
void Painter::glyph(const Picture& atlas, const Vec2 (&corner)[4], const Vec2 (&uv)[4], Colour fill, Colour outline) {
    Corner four[4];
    for (int i = 0; i < 4; ++i) {
        four[i] = {corner[i], uv[i], {}, {}, {255}};
        DrawList::bytes(four[i].colour, fill);
        DrawList::bytes(four[i].rim, outline);
    }
    add(four, nullptr, &atlas);
}
void Painter::add(const Corner (&four)[4], const Picture* from, const Picture* atlas) {
    Area area{four[0].at, four[0].at};
    for (const Corner& corner : four) {
        area.low = {min(area.low.x, corner.at.x), min(area.low.y, corner.at.y)};
        area.high = {max(area.high.x, corner.at.x), max(area.high.y, corner.at.y)};
    }
    if (!clips.empty()) area = area & clips.back();
    if (area.empty()) return;
    Batch& batch = batchFor(area, from, atlas);
    if (from) batch.picture = from;
    if (atlas) batch.letters = atlas;
    batch.covered.add(area);
    if (clips.empty()) batch.corners.insert(batch.corners.end(), four, four + 4);
    else addClipped(batch.corners, four, clips.back());
}
// The last one that has these pictures, as long as nothing that comes later lies in the way.
Painter::Batch& Painter::batchFor(const Area& area, const Picture* from, const Picture* atlas) {
    for (std::size_t i = open; i-- > 0;) {
        Batch& batch = batches[i];
        const bool fits = (!from || !batch.picture || batch.picture == from) && (!atlas || !batch.letters || batch.letters == atlas);
        if (fits && batch.corners.size() < QuadStream::MOST * 4 - 16) return batch;
        if (batch.covered.meets(area)) break;
    }
    if (open == MOST_BATCHES) flush();
    if (open == batches.size()) batches.emplace_back();
    Batch& batch = batches[open++];
    batch.picture = batch.letters = nullptr;
    batch.corners.clear();
    batch.covered.clear();
    return batch;
}

void Painter::pushClip(Vec2 low, Vec2 high) { clips.push_back(clips.empty() ? Area{low, high} : clips.back() & Area{low, high}); }
void Painter::popClip() { clips.pop_back(); }

// Cuts the quad itself: the card needn't be told, so lists don't break a draw.
void Painter::addClipped(std::vector<Corner>& corners, const Corner (&four)[4], const Area& clip) {
    bool inside = true;
    for (const Corner& corner : four) inside = inside && clip.holds(corner.at);
    if (inside) {
        corners.insert(corners.end(), four, four + 4);
        return;
    }
    Corner cut[2][8];                  // each of the four cuts adds one corner at most
    int count = 4;
    for (int i = 0; i < 4; ++i) cut[0][i] = four[i];
    for (int side = 0; side < 4; ++side) {
        const Corner* from = cut[side % 2];
        Corner* to = cut[1 - side % 2];
        int kept = 0;
        auto beyond = [&](const Corner& c) {
            return side == 0 ? clip.low.x - c.at.x : side == 1 ? c.at.x - clip.high.x : side == 2 ? clip.low.y - c.at.y : c.at.y - clip.high.y;
        };
        for (int i = 0; i < count; ++i) {
            const Corner& a = from[i], & b = from[(i + 1) % count];
            const float out = beyond(a), next = beyond(b);
            if (out <= 0) to[kept++] = a;
            if ((out <= 0) == (next <= 0)) continue;
            const float t = out / (out - next);
            Corner& edge = to[kept++] = a;
            edge.at = a.at + (b.at - a.at) * t;
            edge.uv = a.uv + (b.uv - a.uv) * t;
            for (int k = 0; k < 4; ++k) edge.colour[k] = std::uint8_t(mix(a.colour[k], b.colour[k], t));
        }
        count = kept;
    }
    for (int i = 1; i + 1 < count; i += 2) {           // a fan, two triangles at a time
        const Corner* c = cut[0];
        corners.insert(corners.end(), {c[0], c[i], c[i + 1], c[min(i + 2, count - 1)]});
    }
}

void Painter::prepare() {
    if (!program) {
        program = new Program("interface", VERTICES, PIXELS);
        const QuadStream::Part parts[] = {
            {2, QuadStream::Part::Floats, offsetof(Corner, at)}, {2, QuadStream::Part::Floats, offsetof(Corner, uv)},
            {4, QuadStream::Part::Bytes, offsetof(Corner, colour)}, {4, QuadStream::Part::Bytes, offsetof(Corner, rim)},
            {4, QuadStream::Part::Bytes, offsetof(Corner, letter)}};
        stream = new QuadStream(sizeof(Corner), parts, 5);
    }
    const Screen& screen = Screen::current();
    const Area pixels = screen.picture();
    const Vec2 size = pixels.size();
    const float scale[4] = {screen.pixelsPerUnit() * 2 / size.x, screen.pixelsPerUnit() * 2 / size.y, 0, 0};
    glViewport(int(pixels.low.x), int(pixels.low.y), int(size.x), int(size.y));
    program->use();
    Program::set(program->array("canvas"), scale, 1);
}
void Painter::draw(Batch& batch) {
    const Picture* picture = batch.picture, * letters = batch.letters;
    if (letters) letters->bind(1);
    (picture ? picture : letters)->bind(0);
    if (!letters) picture->bind(1);
    stream->draw(batch.corners.data(), int(batch.corners.size() / 4));
    ++renderer.figures.draws;
    renderer.figures.triangles += int(batch.corners.size() / 2);
}
void Painter::flush() {
    if (!open) return;
    prepare();
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    for (std::size_t i = 0; i < open; ++i) draw(batches[i]);
    glDisable(GL_BLEND);
    open = 0;
}

// The eye stands before the node's own plane, on which canvas units hold exactly.
void Painter::scene(Node& subtree, float alpha) {
    if (alpha <= 0) return;
    flush();
    const Screen& screen = Screen::current();
    const Area all = screen.visible(), room = clips.empty() ? all : clips.back() & all;
    if (room.empty()) return;
    const float unit = length(canvas.x);
    const Vec3 from = canvas.toLocal(subtree.worldPosition());
    View view;
    view.ahead = normalised(canvas.z);
    view.up = normalised(canvas.y);
    view.right = normalised(canvas.x);
    view.eye = subtree.worldPosition() + view.ahead * (-EYE * unit);
    view.nearest = EYE * unit / 20;
    view.farthest = EYE * unit * 5;
    const Vec2 half = room.size() * 0.5f, off = room.centre() - Vec2{from.x, from.y};
    view.spread = half * (1 / EYE);
    view.shift = {-off.x / half.x, -off.y / half.y};
    view.pixels = {screen.toPixel(room.low), screen.toPixel(room.high)};
    renderer.draw(subtree, view, alpha);
}
