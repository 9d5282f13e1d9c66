#pragma once
#include "engine/base/Vec.h"
#include <string>
#include <vector>

// Breaks a text into lines and places its glyphs. Lines break at "\n" and where the box is full: between words or after a
// Chinese character, but never before punctuation. The rows of a short text are made about equally long, and end where a
// reader pauses if they can. No paragraph ends with a single character on a row of its own, and no row ends within a name,
// between a number and what it counts, or between a share and whose it is.
// Markup: "[ff8000]orange[-]" and "[s]struck through[/s]"; other brackets are ordinary characters.
class TextLayout {
public:
    struct Style {
        float size = 28;    // of a Chinese character, in units
        float spacing = 0;  // added after each letter
        bool marks = true;
        Vec2 box;               // x: the width at which lines wrap; y: the height to which the text is shrunk. 0: no limit
        Vec2 side{0.5f, 0.5f};  // the origin within the text: 0 is its left or lower edge, 1 the opposite one
        friend bool operator==(const Style&, const Style&) = default;
    };
    // Does nothing, and allocates nothing, if neither the text nor the style has changed.
    void set(std::string_view text, const Style& style);
    // The names that no row may tear apart, for all texts that are set from now on.
    static void keepWhole(std::vector<std::string> names);

    struct Letter {  // colour -1: the text's own
        unsigned glyph;
        Vec2 at;
        int colour;
    };
    struct Strike {  // a line that starts at `at` and runs to the right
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
    int version() const { return changes; }  // changes with each new layout

private:
    struct Span {  // applies from that byte of the plain text on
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
        bool joined = false;  // to the one before it: no row begins here
    };
    void readMarks();
    bool readMark(std::size_t& at);
    void shape();
    template <class Work> void eachParagraph(Work work) const;
    void breakLines(float width);
    void breakParagraph(int first, int end, float width, bool atPauses = false);
    int endOfRow(int first, int end, float width, bool atPause) const;
    float widthOf(int first, int end) const;
    void joinWords();
    void fit();
    void settle(int first, int end, float width, bool isLongText);
    float unrest(std::size_t from) const;
    void place();

    std::string text, plain;
    Style style;
    std::vector<Span> spans;
    std::vector<int> opened;  // colours whose "[-]" hasn't come yet
    std::vector<Colour> colours;
    std::vector<Glyph> glyphs;
    std::vector<Row> rows;
    std::vector<Letter> placed;
    std::vector<Strike> struck;
    Vec2 printed;
    float shrunk = 1;
    int changes = 0;
};
