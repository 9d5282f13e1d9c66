/*
 * Compiles the mesh shader in the variants that are asked for and feeds them their uniforms.
 * begin() works out the values that hold for a camera's whole view; use() then picks a variant and
 * brings it those values if it hasn't had them yet, and set() sends what belongs to one item.
 * set() writes to the variant in `now`, so use() has to come before it, and again after begin() or
 * leave(). The vertex shader does the lighting and passes on colours already multiplied by their
 * opacity.
 */
#include "engine/draw/MeshPrograms.h"
#include "engine/draw/Haze.h"
#include "engine/draw/Light.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/Program.h"
#include <epoxy/gl.h>

// Light and haze are worked out at the corners, light in linear amounts; between them colours are mixed
// as seen. So what is long and lies along the view, as a road does, is made of pieces up to 60 units.
static const char* const VERTICES = R"(
layout(location = 0) in vec3 at;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec4 colour;
layout(location = 4) in vec3 outwards;
#ifdef SKIN
layout(location = 5) in uvec4 bone;
layout(location = 6) in vec4 weight;
#endif
#if defined(SKIN) || defined(COPIES)
uniform vec4 bones[180];
#endif
uniform vec4 frame[10];                // 0-3 clip space, 4 the sun's direction and the haze's start, 5 sun and the
                                       // haze's 1 / length, 6 light from above and rim, 7 from below and gloss, 8 towards the eye, 9 between sun and eye
uniform vec4 item[7];                  // 0-2 place, 3 tint, 4 offset of the picture, outline, unlit, 5 covering (0: adds light), hazy, backdrop, 6 flash
out vec4 shade;
uniform vec4 haze;
#ifdef PICTURE
out vec3 spot;
#endif

const float DEEPER = 3.0;              // widths of the outline

vec3 linear(vec3 c) { return c * (c * (c * 0.305306 + 0.682171) + 0.012523); }
vec3 seen(vec3 c) {
    vec3 a = sqrt(max(c, 0.0)), b = sqrt(a);
    return clamp(0.662003 * a + 0.684122 * b - 0.323584 * sqrt(b) - 0.022541 * c, 0.0, 1.0);
}
void main() {
    vec4 p = vec4(at, 1);
#ifdef HULL
    vec3 n = outwards;
#else
    vec3 n = normal;
#endif
#ifdef SKIN
    int a = int(bone.x) * 3, b = int(bone.y) * 3;
    float part = weight.x / max(weight.x + weight.y, 0.001);
    vec4 x = mix(bones[b], bones[a], part), y = mix(bones[b + 1], bones[a + 1], part), z = mix(bones[b + 2], bones[a + 2], part);
#endif
#ifdef COPIES
    int a = gl_InstanceID * 3;
    vec4 x = bones[a], y = bones[a + 1], z = bones[a + 2];
#endif
#if defined(SKIN) || defined(COPIES)
    p = vec4(dot(x, p), dot(y, p), dot(z, p), 1);
    n = vec3(dot(x.xyz, n), dot(y.xyz, n), dot(z.xyz, n));
#endif
#ifdef HULL
    p.xyz += n * item[4].z;
#endif
    p = vec4(dot(item[0], p), dot(item[1], p), dot(item[2], p), 1);
    gl_Position = vec4(dot(frame[0], p), dot(frame[1], p), dot(frame[2], p), dot(frame[3], p));
#ifdef HULL
    // Drawn where it is, but as if it lay deeper: else it would show as a dotted line around each part that lies flush on another.
    vec4 deeper = p - vec4(frame[8].xyz * (DEEPER * item[4].z * length(item[1].xyz)), 0);
    gl_Position.z = dot(frame[2], deeper) * gl_Position.w / dot(frame[3], deeper);
#endif
    float far = (gl_Position.w - frame[4].w) * frame[5].w * item[5].y;
    if (item[5].z > 0.0) gl_Position.z = 0.0;          // a backdrop is never too far
    vec3 own = linear(colour.rgb) * item[3].rgb;
#ifdef HULL
    vec3 lit = own * 0.16;
#else
    n = normalize(vec3(dot(item[0].xyz, n), dot(item[1].xyz, n), dot(item[2].xyz, n)));
    float sun = dot(n, frame[4].xyz), edge = 1.0 - clamp(dot(n, frame[8].xyz), 0.0, 1.0), gloss = max(dot(n, frame[9].xyz), 0.0);
    float steps = 0.5 * smoothstep(-0.25, 0.2, sun) + 0.5 * smoothstep(0.2, 0.65, sun), high = 0.5 + 0.5 * n.y;
    gloss *= gloss; gloss *= gloss; gloss *= gloss; gloss *= gloss;
    vec3 lit = own * (mix(frame[7].rgb, frame[6].rgb, high) + steps * frame[5].rgb)
        + edge * edge * edge * high * frame[6].w + gloss * frame[7].w;
    lit = mix(lit, own, item[4].w);
#endif
    float alpha = colour.a * item[3].a;
    shade = vec4(mix(seen(lit), item[6].rgb, item[6].a) * alpha, alpha * item[5].x);
#ifdef PICTURE
    spot = vec3(uv + item[4].xy, far);                 // the haze lies over the picture
#else
    shade.rgb = mix(shade.rgb, haze.rgb * shade.a, clamp(far, 0.0, 1.0) * haze.a);
#endif
})";
// The haze is multiplied by the pixel's alpha before it is mixed in, because `shade` is multiplied
// by its opacity, too. Additive items arrive with alpha 0, so haze fades them towards nothing.
// Without a picture the vertex shader has already mixed in the haze.
static const char* const PIXELS = R"(
in vec4 shade;
out vec4 pixel;
#ifdef PICTURE
in vec3 spot;
uniform vec4 haze;
uniform sampler2D picture0;
#endif
void main() {
    pixel = shade;
#ifdef PICTURE
    pixel *= texture(picture0, spot.xy);
    pixel.rgb = mix(pixel.rgb, haze.rgb * pixel.a, clamp(spot.z, 0.0, 1.0) * haze.a);
#endif
})";

MeshPrograms::MeshPrograms() = default;
MeshPrograms::~MeshPrograms() {
    for (Variant& variant : variants)
        delete variant.program;
}

static void put(float* four, Vec3 v, float w) {
    four[0] = v.x;
    four[1] = v.y;
    four[2] = v.z;
    four[3] = w;
}
static Vec3 amounts(Colour c) { return {c.r, c.g, c.b}; }

void MeshPrograms::begin(const DrawList& list, const Light& light, const Haze* haze) {
    // Makes the uniforms of all variants out of date at once. Variants start at 0 and the first
    // turn is 1, so begin() has to come before the first use(), or a new variant would pass for up
    // to date.
    ++turn;
    now = nullptr;
    float clip[16];
    list.view.clipRows(clip);
    for (int i = 0; i < 16; ++i)
        frame[i] = clip[i];
    // One direction towards the eye serves the whole view, so rims and gloss depend on the normal
    // and not on the place.
    const Vec3 sun = normalised(light.towards), eye = -list.view.ahead;
    put(frame + 16, sun, haze ? haze->start : 0);
    // Haze from 100 to 300 gives 0.005, so depth 200 is (200 - 100) * 0.005 = 0.5 of the way into
    // it. The 0.01 keeps the division finite when start and end meet; without haze the 0 makes
    // every depth count as clear.
    put(frame + 20, amounts(light.sun), haze ? 1 / max(haze->end - haze->start, 0.01f) : 0);
    put(frame + 24, amounts(light.above), light.rim);
    put(frame + 28, amounts(light.below), light.gloss);
    put(frame + 32, eye, 0);
    // Halfway between sun and eye: a face that looks this way mirrors the sun. The shader raises
    // the dot product with it to the 16th power, which keeps the highlight small.
    put(frame + 36, normalised(sun + eye), 0);
    const Colour far = haze ? haze->colour : Colour{0, 0, 0, 0};
    put(frame + 40, amounts(far), far.a);
}
// `switches` is a sum of Switch values and the variant's index: a skinned outline is 1 + 4 = 5.
// Skin and Copies exclude each other, since both read `bones` and declare the same names in the
// shader. Its 180 rows hold three for each bone or copy, so one draw has room for 60 copies.
void MeshPrograms::use(int switches) {
    Variant& variant = variants[switches];
    if (!variant.program) {
        std::string text;
        if (switches & Skin)
            text += "#define SKIN\n";
        if (switches & Pictured)
            text += "#define PICTURE\n";
        if (switches & Hull)
            text += "#define HULL\n";
        if (switches & Copies)
            text += "#define COPIES\n";
        variant.program = new Program("mesh", VERTICES, PIXELS, text);
        variant.frame = variant.program->array("frame");
        variant.item = variant.program->array("item");
        variant.bones = variant.program->array("bones");
        variant.haze = variant.program->array("haze");
    }
    if (now != &variant)
        variant.program->use();
    now = &variant;
    // A program keeps its uniforms while others are in use, so once a turn is enough.
    if (variant.updated == turn)
        return;
    variant.updated = turn;
    Program::set(variant.frame, frame, FRAME - 1);
    Program::set(variant.haze, frame + 40, 1);
}

// A polynomial close to the sRGB curve, the same one the shader applies to vertex colours, so that
// both multiply as amounts of light. 1 stays 1, and 0.5 becomes about 0.215.
static float linear(float c) { return c * (c * (c * 0.305306f + 0.682171f) + 0.012523f); }
void MeshPrograms::set(const DrawItem& item, Vec3 at, float outline, float alpha) {
    const Placement& p = item.place;
    // The order has to match `item` in the vertex shader. The axes are columns there, so each of
    // the first three rows gathers one coordinate of all three axes and ends with `at`, not with
    // the item's own position.
    const float fours[ITEM * 4] = {p.x.x,
                                   p.y.x,
                                   p.z.x,
                                   at.x,
                                   p.x.y,
                                   p.y.y,
                                   p.z.y,
                                   at.y,
                                   p.x.z,
                                   p.y.z,
                                   p.z.z,
                                   at.z,
                                   linear(item.colour.r),
                                   linear(item.colour.g),
                                   linear(item.colour.b),
                                   item.colour.a * alpha,
                                   item.pictureOffset.x,
                                   item.pictureOffset.y,
                                   outline,
                                   item.flags & DrawItem::NoLight ? 1.0f : 0.0f,
                                   item.flags & DrawItem::Additive ? 0.0f : 1.0f,
                                   item.flags & DrawItem::NoHaze ? 0.0f : 1.0f,
                                   item.flags & DrawItem::Backdrop ? 1.0f : 0.0f,
                                   0,
                                   item.flash.r,
                                   item.flash.g,
                                   item.flash.b,
                                   item.flash.a};
    Program::set(now->item, fours, ITEM);
    // Three fours for each bone: 24 bones send 72. The limit of 60 bones keeps within the 180 that
    // the shader declares.
    if (item.bones)
        Program::set(now->bones, item.bones, min(item.boneCount, Mesh::MOST_BONES) * 3);
}
