#include "engine/widgets/LetterPages.h"
#include "engine/draw/Picture.h"

static constexpr int WIDTH = 2048, HEIGHT = 512;
static constexpr int ROW = LetterPages::WIDEST;  // a page has four columns of rows

LetterPages::~LetterPages() {
    for (Picture* page : pages)
        delete page;
}
void LetterPages::clear() {
    for (; pages.size() > 1; pages.pop_back())
        delete pages.back();
    rows.clear();
    column = bottom = 0;
}

LetterPages::Row& LetterPages::rowFor(int width, int height) {
    for (Row& row : rows)
        if (row.height >= height && row.height - height <= 4 + height / 8 && row.used + width <= ROW)
            return row;
    const int rounded = (height + 3) / 4 * 4;
    if (!pages.empty() && bottom + rounded > HEIGHT) {
        column += ROW;
        bottom = 0;
    }
    if (pages.empty() || column == WIDTH) {
        pages.push_back(Picture::letterPage(WIDTH, HEIGHT));
        column = bottom = 0;
    }
    rows.push_back({pages.back(), column, bottom, rounded, 0});
    bottom += rounded;
    return rows.back();
}
LetterPages::Place LetterPages::add(int width, int height, const unsigned char* pixels) {
    Row& row = rowFor(width, height);
    const int x = row.x + row.used;
    row.page->write(x, row.y, width, height, pixels);
    row.used += width;
    const Vec2 part{1.0f / WIDTH, 1.0f / HEIGHT};
    const Vec2 low{float(x) + 0.5f, float(row.y + height) - 0.5f}, high{float(x + width) - 0.5f, float(row.y) + 0.5f};
    return {row.page, {low.x * part.x, low.y * part.y}, {high.x * part.x, high.y * part.y}};
}
