/*
 * Turns UTF-8 text into placed glyphs with HarfBuzz and renders single glyphs, with their
 * outlines, through FreeType. The ids that shape() returns go into letter() together with a pixel
 * size. On the first request for such a pair, letter() has draw() fill a bitmap of two bytes a
 * pixel, adds it to the texture pages and remembers the result. The results of both are references
 * into the shared Inner: the next shape() overwrites the first kind, and a clean() that drops the
 * pages ends the second. Without a usable font, boxes take the place of the glyphs.
 */
#include "engine/widgets/Font.h"
#include "engine/base/Allocations.h"
#include "engine/base/Logging.h"
#include "engine/draw/Picture.h"
#include "engine/widgets/LetterPages.h"
#include <algorithm>
#include <cmath>
#include <ft2build.h>
#include <hb.h>
#include <unordered_map>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H

// The least width takes over below about 21 pixels, since 1.6 * 13 = 20.8.
static constexpr float RIM = 1 / 13.0f;  // of the size; at least RIM_LEAST pixels
static constexpr float RIM_LEAST = 1.6f;
static constexpr float DROP = 1 / 16.0f;            // of the size, by which the outline reaches further down; at least a pixel
static constexpr int SMALLEST = 12, LARGEST = 160;  // glyph sizes that are rendered
static constexpr Vec2 HALF_PIXEL{0.5f, 0.5f};
static constexpr unsigned BLANK = 0;  // the glyph of a space when there is no font

struct Font::Inner {
    FT_Library library = nullptr;
    FT_Face face = nullptr;
    FT_Stroker stroker = nullptr;
    hb_font_t* shaper = nullptr;
    hb_buffer_t* buffer = nullptr;
    float em = 1000;
    // The key has the glyph in the upper 32 bits and the size in the lower ones. Growth of this
    // map does not move its elements, so a reference to a Letter lasts until the map is cleared.
    std::unordered_map<unsigned long long, Letter> letters;
    LetterPages pages;
    std::vector<Glyph> shaped;
    Bitmap bitmap;
};

Font::Font(const std::string& file) : inner(new Inner) {
    FT_Init_FreeType(&inner->library);
    FT_Stroker_New(inner->library, &inner->stroker);
    inner->buffer = hb_buffer_create();
    hb_blob_t* blob = hb_blob_create_from_file(file.c_str());
    unsigned size = 0;
    const char* bytes = hb_blob_get_data(blob, &size);
    if (size && FT_New_Memory_Face(inner->library, reinterpret_cast<const FT_Byte*>(bytes), FT_Long(size), 0, &inner->face) == 0
        && FT_IS_SCALABLE(inner->face)) {
        hb_face_t* face = hb_face_create(blob, 0);
        inner->shaper = hb_font_create(face);  // holds a reference to the face, which holds the bytes
        // A new HarfBuzz font is scaled to the units of its em, so dividing its positions by this
        // gives fractions of the font size.
        inner->em = float(hb_face_get_upem(face));
        hb_face_destroy(face);
    } else
        logWarning("the font {} is missing or damaged: texts are shown as boxes", file);
    // This gives up our own reference only. FreeType reads the bytes in place, so they have to
    // live as long as its face, and the reference held through the shaper sees to that.
    hb_blob_destroy(blob);
}
Font::~Font() {
    // The face goes before its library, and the shaper, which keeps the font's bytes alive, goes
    // after both.
    if (inner->face)
        FT_Done_Face(inner->face);
    FT_Stroker_Done(inner->stroker);
    FT_Done_FreeType(inner->library);
    hb_buffer_destroy(inner->buffer);
    hb_font_destroy(inner->shaper);
    delete inner;
}

const std::vector<Font::Glyph>& Font::shape(std::string_view text) {
    std::vector<Glyph>& into = inner->shaped;
    into.clear();
    hb_buffer_clear_contents(inner->buffer);
    hb_buffer_add_utf8(inner->buffer, text.data(), int(text.size()), 0, int(text.size()));
    hb_buffer_guess_segment_properties(inner->buffer);
    // The guess may have chosen right to left for some scripts, so the direction has to be set
    // after it.
    hb_buffer_set_direction(inner->buffer, HB_DIRECTION_LTR);
    if (inner->shaper)
        hb_shape(inner->shaper, inner->buffer, nullptr, 0);
    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(inner->buffer, &count);
    // Without a shaper the buffer still holds plain characters, so `codepoint` is a character and
    // not a glyph id. A space then becomes BLANK and everything else glyph 1, with a wider advance
    // from 0x2e80 on.
    const hb_glyph_position_t* places = inner->shaper ? hb_buffer_get_glyph_positions(inner->buffer, &count) : nullptr;
    for (unsigned i = 0; i < count; ++i) {
        const int at = int(infos[i].cluster);
        if (places)
            into.push_back({infos[i].codepoint, at, float(places[i].x_advance) / inner->em,
                            Vec2{float(places[i].x_offset), float(places[i].y_offset)} * (1 / inner->em)});
        else
            into.push_back({infos[i].codepoint == ' ' ? BLANK : 1, at, infos[i].codepoint < 0x2e80 ? 0.5f : 0.8f, {}});
    }
    return into;
}

int Font::sizeFor(float pixels) {
    // Coarser steps for large letters keep the number of rendered sizes low: 29 gives 30, 61 gives
    // 64 and 100 gives 112. The 0.05 forgives an excess of a twentieth of a step, so a rounding
    // error does not lead to the next size. Zero ends at SMALLEST.
    const int step = pixels <= 40 ? 2 : pixels <= 80 ? 4 : 16;
    return std::clamp(int(std::ceil(pixels / float(step) - 0.05f)) * step, SMALLEST, LARGEST);
}

const Font::Letter& Font::letter(unsigned glyph, int size) {
    auto [at, isNew] = inner->letters.try_emplace((unsigned long long)(glyph) << 32 | unsigned(size));
    Letter& letter = at->second;
    // The entry stays in the map when draw() finds nothing to draw. Its picture is null then, and
    // the glyph is not tried again until the map is cleared.
    if (!isNew || !draw(glyph, size, inner->bitmap))
        return letter;
    const Bitmap& bitmap = inner->bitmap;
    const LetterPages::Place place = inner->pages.add(bitmap.width, bitmap.height, bitmap.pixels.data());
    // The corners lie half a pixel inside the bitmap's edges. With left = 2 and width = 10 they
    // are at 2.5 and 11.5, nine pixels apart.
    letter = {place.page, Vec2{float(bitmap.left), float(bitmap.top - bitmap.height)} + HALF_PIXEL,
              Vec2{float(bitmap.left + bitmap.width), float(bitmap.top)} - HALF_PIXEL, place.uvLow, place.uvHigh};
    return letter;
}
void Font::clean(std::size_t mostPages) {
    if (inner->pages.count() <= mostPages)
        return;
    // Letters name pictures and places in the pages, so both are dropped together. The new count
    // tells those who kept pointers to fetch them again.
    inner->letters.clear();
    inner->pages.clear();
    ++cleaned;
}

// Writes the glyph's coverage into one of the two bytes of each pixel, unless that is greater already.
static void copyInto(Font::Bitmap& into, const FT_BitmapGlyph from, int channel, int lower = 0) {
    const FT_Bitmap& bits = from->bitmap;
    for (int y = 0; y < int(bits.rows); ++y)
        for (int x = 0; x < int(bits.width); ++x) {
            // Both bitmaps are measured from the same pen position, but `top` counts upwards and
            // rows count downwards: with tops of 21 and 18, the first source row lands in row 3.
            const int column = from->left - into.left + x, row = into.top - from->top + y + lower;
            if (column < 0 || row < 0 || column >= into.width || row >= into.height)
                continue;
            unsigned char& pixel = into.pixels[std::size_t((row * into.width + column) * 2 + channel)];
            pixel = max(pixel, bits.buffer[y * bits.pitch + x]);
        }
}
static void drawBox(Font::Bitmap& into, int size) {  // with a rim that fills it
    const int width = size / 2, height = size * 3 / 4, border = max(size / 12, 1);
    into = {size / 12, height, width, height, {}};
    into.pixels.assign(std::size_t(width * height * 2), 255);
    // Clearing the fill byte alone leaves a frame of fill around an interior of outline. At size
    // 32 the box is 16 by 24 with a border of 2.
    for (int y = border; y < height - border; ++y)
        for (int x = border; x < width - border; ++x)
            into.pixels[std::size_t(y * width + x) * 2] = 0;
}
static bool compose(Font::Bitmap& into, FT_BitmapGlyph fill, FT_BitmapGlyph edge, int size) {
    // One transparent pixel around the letter keeps its edges smooth when it is scaled.
    const int drop = max(int(float(size) * DROP + 0.5f), 1);
    into.left = edge->left - 1;
    into.top = edge->top + 1;
    into.width = int(edge->bitmap.width) + 2;
    into.height = int(edge->bitmap.rows) + 2 + drop;
    if (into.width > LetterPages::WIDEST || into.height > LetterPages::WIDEST)
        return false;  // the file is damaged
    into.pixels.assign(std::size_t(into.width * into.height * 2), 0);
    copyInto(into, fill, 0);
    // Stamping the outline at every offset stretches it downwards without gaps; at size 32 the
    // drop is 2, which makes three copies. The height above includes these extra rows.
    for (int lower = 0; lower <= drop; ++lower)
        copyInto(into, edge, 1, lower);
    return true;
}
bool Font::draw(unsigned glyph, int size, Bitmap& into) {
    Allocations::noteUnsteady();
    if (glyph == BAR) {
        into = {0, 8, 8, 8, std::vector<unsigned char>(8 * 8 * 2, 255)};
        return true;
    }
    if (!inner->face) {
        drawBox(into, size);
        return glyph != BLANK;
    }
    FT_Set_Pixel_Sizes(inner->face, 0, FT_UInt(size));
    FT_Glyph fill = nullptr, edge = nullptr;
    // Blanks have no outline points and end here. FT_Get_Glyph comes last, so there is nothing to
    // free when one of these conditions fails.
    if (FT_Load_Glyph(inner->face, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) || inner->face->glyph->outline.n_points == 0
        || FT_Get_Glyph(inner->face->glyph, &fill))
        return false;
    // The stroker replaces the glyph it is given, so it works on a copy and the fill survives.
    FT_Glyph_Copy(fill, &edge);
    // The radius is in 64ths of a pixel: at size 12 the least width applies, and 1.6 * 64 is cut
    // to 102.
    FT_Stroker_Set(inner->stroker, FT_Fixed(max(float(size) * RIM, RIM_LEAST) * 64), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
    // Each conversion replaces the glyph behind its pointer. The casts for compose() are valid
    // only because both conversions to bitmaps have succeeded by then.
    const bool good = edge && FT_Glyph_StrokeBorder(&edge, inner->stroker, false, true) == 0
                      && FT_Glyph_To_Bitmap(&edge, FT_RENDER_MODE_NORMAL, nullptr, true) == 0
                      && FT_Glyph_To_Bitmap(&fill, FT_RENDER_MODE_NORMAL, nullptr, true) == 0
                      && compose(into, reinterpret_cast<FT_BitmapGlyph>(fill), reinterpret_cast<FT_BitmapGlyph>(edge), size);
    FT_Done_Glyph(fill);
    FT_Done_Glyph(edge);
    return good;
}
