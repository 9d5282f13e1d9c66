#pragma once
#include "engine/base/Vec.h"
#include <vector>

class Picture;

// Packs glyph bitmaps into a few atlas textures.
class LetterPages {
public:
    static constexpr int WIDEST = 512;  // pixels of a letter; no glyph is taller than that, either
    LetterPages() = default;
    ~LetterPages();
    LetterPages(const LetterPages&) = delete;

    struct Place {  // of the centres of its lower left and upper right pixel, so that no neighbour shines in
        const Picture* page;
        Vec2 uvLow, uvHigh;
    };
    Place add(int width, int height, const unsigned char* pixels);  // two bytes a pixel, rows from the top
    std::size_t count() const { return pages.size(); }              // 2 MB each, about 700 letters of usual size
    void clear();                                                   // keeps one page, because making one takes long

private:
    struct Row {
        Picture* page;
        int x, y, height, used;
    };
    Row& rowFor(int width, int height);
    std::vector<Picture*> pages;
    std::vector<Row> rows;
    int column = 0, bottom = 0;  // where the next row of the last page begins
};
