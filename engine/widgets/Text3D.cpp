/*
 * Renders a text into a texture of its own and shows it as one quad in the world. draw() brings
 * the layout up to date, calls paint() if the layout or a colour differs from what was last
 * painted, and then places the quad. paint() composes the glyphs on a Canvas8 and hands its pixels
 * to the picture, which this object owns.
 */
#include "engine/widgets/Text3D.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Font.h"
#include <cmath>

// Independent of Text3D::size, which scales only the quad, so that changing it needs no new
// texture.
static constexpr int PIXELS = 64;     // font size in the texture
static constexpr int MARGIN = 8;      // for outlines
static constexpr int LONGEST = 2048;  // pixels; a longer text is cropped

namespace {
struct Canvas8 {  // an RGBA bitmap on which glyphs are drawn
    int width, height;
    // Starts out transparent. The initializer uses width and height, so they have to be declared
    // before it.
    std::vector<std::uint8_t> pixels = std::vector<std::uint8_t>(std::size_t(width * height * 4));

    // Draws the fill or outline of a glyph. `left` and `top` are those of its first pixel.
    void lay(const Font::Bitmap& glyph, int channel, int left, int top, Colour colour) {
        // Each glyph pixel has two values, 0 for the fill and 1 for the outline. Pixels beyond the
        // bitmap are skipped, which is how a long text gets cropped.
        for (int y = 0; y < glyph.height; ++y)
            for (int x = 0; x < glyph.width; ++x)
                if (const int column = left + x, row = top + y; column >= 0 && row >= 0 && column < width && row < height)
                    blend(&pixels[std::size_t(row * width + column) * 4], colour,
                          float(glyph.pixels[std::size_t(y * glyph.width + x) * 2 + std::size_t(channel)]) / 255 * colour.a);
    }
    static void blend(std::uint8_t* pixel, Colour colour, float cover) {
        // Mixes by the share that each layer contributes: cover 0.5 on an opaque pixel gives the
        // average of both colours, while on an empty one the new colour stays undiluted with alpha
        // 0.5.
        const float below = float(pixel[3]) / 255 * (1 - cover), all = cover + below;
        if (all <= 0)
            return;
        const float parts[3] = {colour.r, colour.g, colour.b};
        for (int i = 0; i < 3; ++i)
            pixel[i] = std::uint8_t((parts[i] * 255 * cover + float(pixel[i]) * below) / all + 0.5f);
        pixel[3] = std::uint8_t(all * 255 + 0.5f);
    }
};
}  // namespace

Text3D::~Text3D() { delete picture; }

void Text3D::paint() {
    painted = layout.version();
    paintedFill = Colour{colour.r, colour.g, colour.b};
    paintedRim = outline;
    const Vec2 room = layout.size();
    Canvas8 canvas{min(int(std::ceil(room.x)) + 2 * MARGIN, LONGEST), min(int(std::ceil(room.y)) + 2 * MARGIN, LONGEST)};
    Font::Bitmap glyph;
    // This order keeps the outline of a letter from covering the fill of its neighbour.
    for (const int channel : {1, 0})  // all outlines, then all fills
        for (const TextLayout::Letter& letter : layout.letters())
            if (Font::current().draw(letter.glyph, PIXELS, glyph)) {
                // The layout's origin goes to the middle of the bitmap, and its upward y becomes a
                // row counted downwards.
                const int left = int(std::lround(letter.at.x)) + canvas.width / 2 + glyph.left,
                          top = canvas.height / 2 - int(std::lround(letter.at.y)) - glyph.top;
                canvas.lay(glyph, channel, left, top, channel ? outline : letter.colour < 0 ? paintedFill : layout.colour(letter.colour));
            }
    if (picture)
        picture->become(canvas.width, canvas.height, std::move(canvas.pixels));
    else
        picture = new Picture(canvas.width, canvas.height, Picture::RGBA, std::move(canvas.pixels));
}
void Text3D::draw(DrawList& list) {
    layout.set(words, {.size = PIXELS});
    if (layout.letters().empty())
        return;
    if (painted != layout.version() || !(paintedRim == outline) || !(paintedFill == Colour{colour.r, colour.g, colour.b}))
        paint();
    const Placement& place = node().placement();
    const float unit = size / PIXELS, width = float(picture->width()) * unit / 2, height = float(picture->height()) * unit / 2;
    // These are half the sides. When facing, the directions come from the camera, but the lengths
    // of the node's axes still apply its scale.
    const Vec3 right = (facing ? list.view.right * length(place.x) : place.x) * width,
               up = (facing ? list.view.up * length(place.y) : place.y) * height;
    // The sum of both lengths is at least the distance from the centre to a corner, so no visible
    // corner is missed.
    if (!list.sees(place.at, length(right) + length(up)))
        return;
    QuadCorner* corners = list.quads(1, *picture, place.at);
    // Corners are given relative to the eye.
    const Vec3 middle = place.at - list.view.eye;
    const Vec2 sides[4] = {{-1, -1}, {1, -1}, {1, 1}, {-1, 1}};
    for (int i = 0; i < 4; ++i) {
        corners[i].at = middle + right * sides[i].x + up * sides[i].y;
        corners[i].uv = {sides[i].x / 2 + 0.5f, 0.5f - sides[i].y / 2};
        // White, because the texture already holds the colours; only alpha is applied here.
        DrawList::bytes(corners[i].colour, {1, 1, 1, colour.a});
    }
}
void Text3D::describe(Description<Text3D>& d) {
    d.field("text", &Text3D::words);
    FIELDS(d, size, colour, outline, facing);
}
