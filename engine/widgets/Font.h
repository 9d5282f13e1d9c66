#pragma once
#include "engine/base/Current.h"
#include "engine/base/Vec.h"
#include <string>
#include <vector>

class Picture;

// The typeface of all texts, and the pictures of its letters, made as they are needed. Without its
// file the texts are rows of boxes and the game goes on.
// Lengths are parts of the size in which a text is written.
class Font : public Current<Font> {
public:
    static constexpr float LINE = 1.2f;     // from one line to the next
    static constexpr float MIDDLE = 0.39f;  // of the letters above the line they stand on
    explicit Font(const std::string& file);
    ~Font();

    struct Glyph {
        unsigned id;
        int at;
        float advance;
        Vec2 offset;
    };                                                       // `at`: of its character in the text
    const std::vector<Glyph>& shape(std::string_view text);  // of one line; valid until the next call

    // A glyph and its rim, which is thicker below, in one picture, `size` pixels to the em. Valid until the next clean().
    struct Letter {
        const Picture* picture;  // none: nothing to see, a blank
        Vec2 low, high;          // where it lies from the pen's place, in pixels; y up
        Vec2 uvLow, uvHigh;      // of those two corners
    };
    const Letter& letter(unsigned glyph, int size);
    static constexpr unsigned BAR = ~0u;  // as a glyph: a full rectangle, for lines through a text
    static int sizeFor(float pixels);     // the next size that letters are made in

    // Between two pictures: forgets all letters when there are too many. Who keeps a Letter compares `cleaned`.
    void clean();
    int cleaned = 0;

    // Fill and rim of a glyph, two bytes a pixel, rows from the top; false: nothing to see.
    struct Bitmap {
        int left, top, width, height;
        std::vector<unsigned char> pixels;
    };  // `top` of its first row above the line
    bool draw(unsigned glyph, int size, Bitmap& into);

private:
    struct Inner;
    Inner* inner;
};
