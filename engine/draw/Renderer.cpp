#include "engine/draw/Renderer.h"
#include "engine/base/Allocations.h"
#include "engine/base/Fault.h"
#include "engine/draw/Bounds.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Drawable.h"
#include "engine/draw/Haze.h"
#include "engine/draw/Light.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/MeshPrograms.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Presenter.h"
#include "engine/draw/Program.h"
#include "engine/draw/QuadStream.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Sky.h"
#include <algorithm>
#include <cmath>
#include <cstddef>
#include <epoxy/gl.h>

static constexpr float OUTLINE = 0.08f;                             // of a mesh made at 10 units a metre
static constexpr float LEAST_OUTLINE = 1.6f;                        // units of the canvas; finer ones vanish
static constexpr float FADING_OUTLINE = 0.5f, LAST_OUTLINE = 0.4f;  // as its true width falls between these, it thins to none

static constexpr std::size_t USUAL_ITEMS = 512, USUAL_CORNERS = 8192;  // The lists start with room for a busy frame.

static const char* const QUAD_VERTICES = R"(
layout(location = 0) in vec3 at;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 colour;
uniform vec4 frame[5];
out vec4 shade;
out vec2 spot;
out float far;
void main() {
    vec4 p = vec4(at, 1);
    gl_Position = vec4(dot(frame[0], p), dot(frame[1], p), dot(frame[2], p), dot(frame[3], p));
    far = (gl_Position.w - frame[4].x) * frame[4].y;
    shade = colour;
    spot = uv;
})";
static const char* const QUAD_PIXELS = R"(
in vec4 shade;
in vec2 spot;
in float far;
uniform sampler2D picture0;
uniform vec4 haze;
out vec4 pixel;
void main() {
    pixel = shade * texture(picture0, spot);
    pixel.rgb = mix(pixel.rgb, haze.rgb * pixel.a, clamp(far, 0.0, 1.0) * haze.a);
})";
// Its colours are worked out at the corners of a grid, since a software driver would need much longer to do so for each pixel.
static constexpr int SKY_ROWS = 64, SKY_COLUMNS = 4;  // as in the shader
static const char* const SKY_VERTICES = R"(
uniform vec4 frame[4];                 // heights of the view's axes; half the view, and its shift; colours of top and horizon
out vec3 shade;
void main() {                          // each row is an instance
    vec2 at = vec2(gl_VertexID / 2, gl_InstanceID + 1 - gl_VertexID % 2) / vec2(4, 64) * 2.0 - 1.0;
    gl_Position = vec4(at, 1, 1);
    vec2 spot = (at - frame[1].zw) * frame[1].xy;
    float high = (frame[0].z + dot(frame[0].xy, spot)) * inversesqrt(1.0 + dot(spot, spot)) * frame[0].w;
    float low = 1.0 - clamp(high, 0.0, 1.0);
    shade = mix(frame[2].rgb, frame[3].rgb, low * low);
})";
static const char* const SKY_PIXELS = R"(
in vec3 shade;
out vec4 pixel;
void main() { pixel = vec4(shade, 1); })";

// What is in force where a scene brings none of its own.
struct Renderer::Usual {
    Light light;
    Sky sky;
};

Renderer::Renderer(Pictures& pictures) : pictures(pictures) {}
Renderer::~Renderer() {
    delete meshes;
    delete quadProgram;
    delete skyProgram;
    delete quads;
    delete usual;
}
void Renderer::prepare() {
    if (meshes)
        return;
    for (auto* items : {&solid, &backdrops})
        items->reserve(USUAL_ITEMS);
    seen.reserve(USUAL_ITEMS);
    soft.reserve(USUAL_ITEMS);
    list.items.reserve(USUAL_ITEMS);
    list.runs.reserve(USUAL_ITEMS);
    list.corners.reserve(USUAL_CORNERS);
    sorted.reserve(USUAL_CORNERS);
    usual = new Usual;
    meshes = new MeshPrograms;
    quadProgram = new Program("quads", QUAD_VERTICES, QUAD_PIXELS);
    skyProgram = new Program("sky", SKY_VERTICES, SKY_PIXELS);
    const QuadStream::Part parts[] = {{3, QuadStream::Part::Floats, offsetof(QuadCorner, at)},
                                      {2, QuadStream::Part::Floats, offsetof(QuadCorner, uv)},
                                      {4, QuadStream::Part::Bytes, offsetof(QuadCorner, colour)}};
    quads = new QuadStream(sizeof(QuadCorner), parts, 3);
}

// Ways 0 to 5 are meshes: plain, with bones and as copies, each solid and then see-through. Then sky and quads.
void Renderer::rehearse(int way) {
    static constexpr float BONE[12] = {};
    Allocations::noteUnsteady();
    const bool skinned = way / 2 == 1;
    const Mesh mesh({{{}}, std::vector<MeshData::Skin>(skinned), {0, 0, 0}});
    View view;
    view.pixels = {};
    list.begin(view);
    clear(view, false, nullptr);
    if (way < 6) {
        DrawItem item{&mesh, {}, way < 2 ? nullptr : BONE, 1, way >= 4};
        item.place.at = view.eye + view.ahead;
        item.flags = way % 2 ? DrawItem::Transparent : DrawItem::Outline;
        list.items.push_back(item);
    } else if (way > 6)
        list.quads(1, pictures.spot(), view.eye, way == 7 ? DrawItem::OnTop : 0u);
    drawList(way == 6, nullptr, 1);
}

// --- What is drawn ---

void Renderer::gather(Node& subtree) {
    subtree.eachBelow<Drawable>(
        [this](Drawable& drawable) {
            if (drawable.inPlay())
                seen.push_back(&drawable);
        },
        false);
}
void Renderer::fill(const View& view, unsigned layers) {
    list.begin(view);
    for (Drawable* drawable : seen)
        if (layers >> drawable->node().layer() & 1)
            guarded(drawable, [&] { drawable->draw(list); });
}
void Renderer::draw(Node& world) {
    prepare();
    worldWanted = false;
    if (rehearsals > 0) {
        rehearse(--rehearsals);
        if (rehearsals == 0)
            glReleaseShaderCompiler();  // The usual programs exist now, and the compiler holds several megabytes.
    }
    seen.clear();
    for (Node& node : world.children())
        if (node.shown() && !node.onInterfaceTime())
            gather(node);
    for (Ref<Camera> camera = Camera::next(nullptr); camera; camera = Camera::next(camera.get())) {
        if (camera->node().onInterfaceTime())
            continue;
        const View view = camera->view();
        fill(view, camera->layers);
        const Colour horizon = horizonOf(list.haze);  // a backdrop needn't reach far below it
        clear(view, camera->clear != Camera::Clear::Nothing,
              camera->clear == Camera::Clear::Colour ? &camera->background
              : camera->clear == Camera::Clear::Sky  ? &horizon
                                                     : nullptr);
        drawList(camera->clear == Camera::Clear::Sky, list.haze, 1);
    }
    glDisable(GL_SCISSOR_TEST);
}
bool Renderer::hasCamera() {
    for (Ref<Camera> camera = Camera::next(nullptr); camera; camera = Camera::next(camera.get()))
        if (!camera->node().onInterfaceTime())
            return true;
    return false;
}
void Renderer::draw(Node& subtree, const View& view, float alpha) {
    prepare();
    seen.clear();
    gather(subtree);
    fill(view, ~0u);
    if (list.items.empty() && list.runs.empty())
        return;
    const bool flat = list.items.empty();  // sparks and trails only: what was drawn before can't hide them
    if (!flat)
        Picture::needDepth();
    clear(view, !flat, nullptr);
    if (flat)
        for (DrawList::Quads& run : list.runs)
            run.flags |= DrawItem::OnTop;
    drawList(false, nullptr, alpha);
    glDisable(GL_SCISSOR_TEST);
}

bool Renderer::findBounds(Node& subtree, const View& view, std::vector<Area>& areas) {
    prepare();
    areas.clear();
    seen.clear();
    gather(subtree);
    fill(view, ~0u);
    const auto add = [&](const Bounds& bounds) {
        if (const Area area = bounds.pixels(); !area.empty())
            areas.push_back(area);
    };
    for (const DrawItem& item : list.items) {
        Bounds bounds(view);
        bounds.add(item, item.flags & DrawItem::Outline ? outlineOf(item) : 0);
        add(bounds);
    }
    for (std::size_t i = 0; i < list.corners.size(); i += 4) {
        Bounds bounds(view);
        for (std::size_t k = i; k < i + 4; ++k)
            bounds.add(view.eye + list.corners[k].at);
        add(bounds);
    }
    return !list.items.empty();
}

void Renderer::clear(const View& view, bool depth, const Colour* colour) {
    const Vec2 size = view.pixels.size();
    const int x = int(std::lround(view.pixels.low.x)), y = int(std::lround(view.pixels.low.y));
    const int wide = int(std::lround(size.x)), high = int(std::lround(size.y));
    glViewport(x, y, wide, high);
    glScissor(x, y, wide, high);
    glEnable(GL_SCISSOR_TEST);
    glDepthMask(true);
    if (colour)
        glClearColor(colour->r, colour->g, colour->b, 1);
    if (depth)
        glClear(colour ? GL_DEPTH_BUFFER_BIT | GL_COLOR_BUFFER_BIT : GL_DEPTH_BUFFER_BIT);
}

void Renderer::drawList(bool sky, const Haze* haze, float alpha) {
    solid.clear();
    soft.clear();
    backdrops.clear();
    for (DrawItem& item : list.items) {
        item.distance = dot(item.place.at - list.view.eye, list.view.ahead);
        if (alpha < 1 || item.colour.a < 1 || item.flags & (DrawItem::Transparent | DrawItem::Additive))
            soft.push_back({item.order, item.distance, &item, nullptr});
        else if (item.flags & DrawItem::Backdrop)
            backdrops.push_back(&item);
        else {
            item.distance = depthOf(item).farthest;
            solid.push_back(&item);
        }
    }
    for (const DrawList::Quads& run : list.runs)
        soft.push_back({run.order, run.distance, nullptr, &run});
    meshes->begin(list, list.light ? *list.light : usual->light, haze);
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glEnable(GL_CULL_FACE);
    glCullFace(GL_BACK);
    glDisable(GL_BLEND);
    drawSolid();
    drawOutlines();
    if (sky && backdrops.empty())
        drawSky(haze);
    glDepthRangef(1, 1);
    for (const DrawItem* item : backdrops)
        drawItem(*item, 0, 1);
    glDepthRangef(0, 1);
    drawSoft(haze, alpha);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glDepthMask(true);
}

// How far ahead of the eye its box begins and ends.
Renderer::Depth Renderer::depthOf(const DrawItem& item) const {
    const Vec3 low = item.mesh->low(), high = item.mesh->high(), half = (high - low) * 0.5f, ahead = list.view.ahead;
    const float middle = dot(item.place.point((low + high) * 0.5f) - list.view.eye, ahead);
    const float reach =
        std::fabs(dot(item.place.x, ahead)) * half.x + std::fabs(dot(item.place.y, ahead)) * half.y + std::fabs(dot(item.place.z, ahead)) * half.z;
    return {middle - reach, middle + reach};
}
void Renderer::drawItem(const DrawItem& item, float outline, float alpha) {
    Presenter::takeTurn();
    if (item.flags & DrawItem::DoubleSided && !outline)
        glDisable(GL_CULL_FACE);
    if (item.flags & DrawItem::OnTop)
        glDepthRangef(0, 0.01f);
    const bool pictured = item.picture && !outline;
    meshes->use((item.copies  ? MeshPrograms::Copies
                 : item.bones ? MeshPrograms::Skin
                              : 0)
                | (pictured ? MeshPrograms::Pictured : 0) | (outline ? MeshPrograms::Hull : 0));
    if (pictured)
        item.picture->bind(0);
    meshes->set(item, item.place.at - list.view.eye, outline, alpha);
    item.mesh->bind();
    const int copies = item.copies ? min(item.boneCount, Mesh::MOST_BONES) : 1;
    const Mesh::Range range = outline ? Mesh::Range{0, item.mesh->outlined() * 3} : item.mesh->seenFrom(depthOf(item).nearest);
    const int triangles = range.count / 3;
    glDrawElementsInstanced(GL_TRIANGLES, range.count, GL_UNSIGNED_SHORT, reinterpret_cast<const void*>(std::size_t(range.first) * 2), copies);
    ++figures.draws;
    figures.triangles += triangles * copies;
    if (item.flags & DrawItem::OnTop)
        glDepthRangef(0, 1);
    if (item.flags & DrawItem::DoubleSided && !outline)
        glEnable(GL_CULL_FACE);
}
// What ends nearest comes first, so what it hides costs no light. The ground then comes after all that stands on it.
void Renderer::drawSolid() {
    std::sort(solid.begin(), solid.end(), [](const DrawItem* a, const DrawItem* b) {
        if (a->order != b->order)
            return a->order < b->order;
        if (a->picture != b->picture)
            return a->picture < b->picture;
        return a->distance < b->distance;
    });
    for (const DrawItem* item : solid)
        drawItem(*item, 0, 1);
}

// In the mesh's units; 0 where it would be too fine to see.
float Renderer::outlineOf(const DrawItem& item) const {
    const float scale = length(item.place.y);
    const View& view = list.view;
    const float distance = view.flat ? 1 : max(dot(item.place.at - view.eye, view.ahead), view.nearest);
    // A scene may take a part of the canvas only, and a rehearsal takes none.
    const float high = view.pixels == Area{} ? Screen::HEIGHT : view.pixels.size().y / Screen::current().pixelsPerUnit();
    const float unit = view.spread.y * 2 * distance / high, own = OUTLINE * scale;
    const float share = min((own / unit - LAST_OUTLINE) / (FADING_OUTLINE - LAST_OUTLINE), 1.0f);
    return share > 0 ? share * max(own, unit * LEAST_OUTLINE) / scale : 0;
}
void Renderer::drawOutlines() {
    glCullFace(GL_FRONT);
    for (const DrawItem* item : solid)
        if (item->flags & DrawItem::Outline)
            if (const float width = outlineOf(*item); width > 0)
                drawItem(*item, width, 1);
    glCullFace(GL_BACK);
}

Colour Renderer::horizonOf(const Haze* haze) const { return list.sky ? list.sky->horizon : haze ? haze->colour : usual->sky.horizon; }
void Renderer::drawSky(const Haze* haze) {
    const Sky& sky = list.sky ? *list.sky : usual->sky;
    const Colour horizon = horizonOf(haze);
    const View& view = list.view;
    const float high = 1 / max(std::sin(sky.height * 0.01745f), 0.01f);
    const float fours[16] = {view.right.y, view.up.y, view.ahead.y, high, view.spread.x, view.spread.y, view.shift.x, view.shift.y,
                             sky.top.r,    sky.top.g, sky.top.b,    1,    horizon.r,     horizon.g,     horizon.b,    1};
    skyProgram->use();
    Program::set(skyProgram->array("frame"), fours, 4);
    glDepthMask(false);
    glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 2 * (SKY_COLUMNS + 1), SKY_ROWS);
    glDepthMask(true);
    meshes->leave();
    ++figures.draws;
}

// --- What is see-through, from back to front ---

void Renderer::drawSoft(const Haze* haze, float alpha) {
    if (soft.empty())
        return;
    std::sort(soft.begin(), soft.end(),
              [](const Soft& a, const Soft& b) { return a.order != b.order ? a.order < b.order : a.distance > b.distance; });
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    for (std::size_t at = 0; at < soft.size();) {
        if (soft[at].run)
            drawQuads(at, haze, alpha);
        else
            drawSoftItem(*soft[at++].item, alpha);
    }
    glDisable(GL_BLEND);
}
void Renderer::drawSoftItem(const DrawItem& item, float alpha) {
    const bool ghost = !(item.flags & (DrawItem::Transparent | DrawItem::Additive));
    if (ghost) {  // a solid thing seen through: only its front, not what lies inside
        glColorMask(false, false, false, false);
        drawItem(item, 0, alpha);
        glColorMask(true, true, true, true);
    }
    glDepthMask(ghost);
    drawItem(item, 0, alpha);
    glDepthMask(true);
}
// All runs that follow one another with the same picture are one draw.
void Renderer::drawQuads(std::size_t& at, const Haze* haze, float alpha) {
    const DrawList::Quads& first = *soft[at].run;
    sorted.clear();
    int count = 0;
    for (; at < soft.size() && soft[at].run && soft[at].run->picture == first.picture && soft[at].run->flags == first.flags; ++at) {
        const DrawList::Quads& run = *soft[at].run;
        if (count + run.count > QuadStream::MOST)
            break;
        sorted.insert(sorted.end(), list.corners.begin() + run.first * 4, list.corners.begin() + (run.first + run.count) * 4);
        count += run.count;
    }
    if (pictures.isLate(*first.picture))
        return;
    if (alpha < 1)
        for (QuadCorner& corner : sorted)
            for (std::uint8_t& part : corner.colour)
                part = std::uint8_t(float(part) * alpha);
    float clip[20];
    list.view.clipRows(*reinterpret_cast<float(*)[16]>(clip));
    const bool hazy = haze && !(first.flags & DrawItem::NoHaze);
    clip[16] = hazy ? haze->start : 0;
    clip[17] = hazy ? 1 / max(haze->end - haze->start, 0.01f) : 0;
    clip[18] = clip[19] = 0;
    const Colour colour = hazy ? haze->colour : Colour{0, 0, 0, 0};
    quadProgram->use();
    Program::set(quadProgram->array("frame"), clip, 5);
    Program::set(quadProgram->array("haze"), &colour.r, 1);
    first.picture->bind(0);
    glDepthMask(false);
    glDisable(GL_CULL_FACE);
    if (first.flags & DrawItem::OnTop)
        glDisable(GL_DEPTH_TEST);
    quads->draw(sorted.data(), count);
    if (first.flags & DrawItem::OnTop)
        glEnable(GL_DEPTH_TEST);
    glEnable(GL_CULL_FACE);
    glDepthMask(true);
    ++figures.draws;
    figures.triangles += count * 2;
    meshes->leave();
}
