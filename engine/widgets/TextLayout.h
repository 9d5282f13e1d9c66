#pragma once
#include "engine/base/Vec.h"
#include <string>
#include <vector>

// A text broken into lines, each letter at its place. Lines end at "\n" and where the box is full:
// between words, or after any Chinese character but never before its comma.
// Marks in the text: "[ff8000]orange[-]" and "[s]struck through[/s]"; other brackets are letters.
class TextLayout {
public:
    struct Style {
        float size = 28;    // of a Han character, in units
        float spacing = 0;  // added after each letter
        bool marks = true;
        Vec2 box;               // x: lines are as wide; y: all of it is made smaller until it fits. 0: no limit
        Vec2 side{0.5f, 0.5f};  // places are counted from this point of the text: 0 left or lowest, 1 the other end
        friend bool operator==(const Style&, const Style&) = default;
    };
    // Works, and allocates, only when something is not as it was.
    void set(std::string_view text, const Style& style);

    struct Letter {  // -1: the text's own
        unsigned glyph;
        Vec2 at;
        int colour;
    };
    struct Strike {  // a line to the right from there
        Vec2 at;
        float length;
        int colour;
    };
    const std::vector<Letter>& letters() const { return placed; }
    const std::vector<Strike>& strikes() const { return struck; }
    Colour colour(int number) const { return colours[std::size_t(number)]; }
    Vec2 size() const { return printed; }
    float letterSize() const { return style.size * shrunk; }
    int lines() const { return int(rows.size()); }
    int version() const { return changes; }  // another number after each change

private:
    struct Span {  // holds from that place of the plain text on
        int at, colour;
        bool struck;
    };
    struct Row {
        int first, end;
        float width;
    };
    struct Glyph {
        unsigned id;
        int at;
        float advance;
        Vec2 offset;
        unsigned character;
    };
    void readMarks();
    bool readMark(std::size_t& at);
    void shape();
    void breakLines(float width);
    int endOfRow(int first, int end, float width) const;
    float widthOf(int first, int end) const;
    void fit();
    void place();

    std::string text, plain;
    Style style;
    std::vector<Span> spans;
    std::vector<int> opened;  // colours whose "[-]" is still to come
    std::vector<Colour> colours;
    std::vector<Glyph> glyphs;
    std::vector<Row> rows;
    std::vector<Letter> placed;
    std::vector<Strike> struck;
    Vec2 printed;
    float shrunk = 1;
    int changes = 0;
};
