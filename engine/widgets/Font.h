#pragma once
#include "engine/base/Current.h"
#include "engine/base/Vec.h"
#include <string>
#include <vector>

class Picture;

// The typeface of all texts, and its glyph bitmaps, which are rendered on demand. Without the font file, texts are rows of
// boxes and the game goes on. Lengths are fractions of the font size.
class Font : public Current<Font> {
public:
    static constexpr float LINE = 1.2f;     // the line spacing
    static constexpr float MIDDLE = 0.39f;  // the middle of the letters, above the baseline
    explicit Font(const std::string& file);
    ~Font();

    struct Glyph {  // `at`: the byte offset of its character in the text
        unsigned id;
        int at;
        float advance;
        Vec2 offset;
    };
    const std::vector<Glyph>& shape(std::string_view text);  // of one line; valid until the next call

    // A glyph and its outline, which is thicker below, in one texture, `size` pixels to the em. Valid until the next clean().
    struct Letter {
        const Picture* picture;  // null for a blank
        Vec2 low, high;          // the centres of its corner pixels relative to the pen, in pixels; y up
        Vec2 uvLow, uvHigh;      // the texture coordinates of those places
    };
    const Letter& letter(unsigned glyph, int size);
    static constexpr unsigned BAR = ~0u;  // as a glyph: a full rectangle, for lines through a text
    static int sizeFor(float pixels);     // the next larger size in which glyphs are rendered

    // Drops all glyphs if they fill more than that many pages. Call it between frames. Code that keeps a Letter must
    // compare `cleaned`.
    void clean(std::size_t mostPages = 8);
    int cleaned = 0;

    // Renders the fill and outline of a glyph, two bytes a pixel, rows from the top. Returns false if there is nothing to
    // draw.
    struct Bitmap {  // `top`: of the first row, above the baseline
        int left, top, width, height;
        std::vector<unsigned char> pixels;
    };
    bool draw(unsigned glyph, int size, Bitmap& into);

private:
    struct Inner;
    Inner* inner;
};
