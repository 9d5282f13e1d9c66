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
    static constexpr float LINE = 1.2f;     // from one line to the next
    static constexpr float MIDDLE = 0.39f;  // of the letters above the line they stand on
    explicit Font(const std::string& file);
    ~Font();

    struct Glyph {  // `at`: of its character in the text
        unsigned id;
        int at;
        float advance;
        Vec2 offset;
    };
    const std::vector<Glyph>& shape(std::string_view text);  // of one line; valid until the next call

    // A glyph and its outline, which is thicker below, in one texture, `size` pixels to the em. Valid until the next clean().
    struct Letter {
        const Picture* picture;  // null: nothing to see, a blank
        Vec2 low, high;          // where it lies from the pen's place, in pixels; y up
        Vec2 uvLow, uvHigh;      // of those two corners
    };
    const Letter& letter(unsigned glyph, int size);
    static constexpr unsigned BAR = ~0u;  // as a glyph: a full rectangle, for lines through a text
    static int sizeFor(float pixels);     // the next size that letters are made in

    // Call it between frames: it drops all glyphs when they fill more than so many pages. Code that keeps a Letter compares `cleaned`.
    void clean(std::size_t mostPages = 4);
    int cleaned = 0;

    // Fill and outline of a glyph, two bytes a pixel, rows from the top; false: nothing to see.
    struct Bitmap {  // `top` of its first row above the line
        int left, top, width, height;
        std::vector<unsigned char> pixels;
    };
    bool draw(unsigned glyph, int size, Bitmap& into);

private:
    struct Inner;
    Inner* inner;
};
