#pragma once
#include <cstdint>
#include <vector>

// A picture on the graphics card. Made from pixels at any time, with or without a window: they are
// handed to the card when it is first drawn.
class Picture {
public:
    enum Format { RGBA, Glyphs };                      // 4 bytes a pixel, not multiplied by alpha; or 2: fill and outline of letters
    enum Use { Plain = 0, Repeat = 1, Shrunk = 2 };    // Shrunk: also drawn at less than half its size

    // Rows from the top. Empty pixels: all clear.
    Picture(int width, int height, Format format, std::vector<std::uint8_t> pixels = {}, int use = Shrunk);
    ~Picture();
    Picture(const Picture&) = delete;

    int width() const { return wide; }
    int height() const { return high; }
    Format format() const { return kind; }

    // Replaces a rectangle, counted from the top left. Only for Glyphs made without Shrunk.
    void write(int x, int y, int width, int height, const std::uint8_t* pixels);
    // Keeps the object, which others refer to, and replaces what it shows.
    void become(int width, int height, std::vector<std::uint8_t> pixels);

    // What is drawn between the two lands in this picture, and not in the window. Its rows then run from
    // the bottom. It must be RGBA and not Shrunk.
    void beginDrawing();
    void endDrawing();

    void bind(int unit) const;                         // for the engine's own drawing

private:
    int bytes() const { return kind == RGBA ? 4 : 2; }
    void upload() const;
    int wide, high, use;
    Format kind;
    mutable std::vector<std::uint8_t> pixels;          // of Glyphs kept for write(), else gone once drawn
    mutable unsigned texture = 0;
    unsigned canvas = 0, depth = 0;                    // for beginDrawing
    mutable int firstDirty = 0, lastDirty = 0;         // rows
};
