#pragma once
#include "engine/base/Vec.h"
#include <vector>

class Picture;

// Packs the pictures of letters side by side into a few large ones.
class LetterPages {
public:
    static constexpr int WIDEST = 512;  // pixels of a letter; none is higher than that, either
    LetterPages() = default;
    ~LetterPages() { clear(); }
    LetterPages(const LetterPages&) = delete;

    struct Place {
        const Picture* page;
        Vec2 uvLow, uvHigh;
    };                                                              // of its lower left and upper right corner
    Place add(int width, int height, const unsigned char* pixels);  // two bytes a pixel, rows from the top
    bool full() const;                                              // more pages than memory should be spent on
    void clear();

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
