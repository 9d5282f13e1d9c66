#include "engine/widgets/LetterPages.h"
#include "engine/draw/Picture.h"

static constexpr int WIDTH = 2048, HEIGHT = 1024;
static constexpr std::size_t MOST_PAGES = 4;           // 4 MB each, about 1400 letters of usual size
static constexpr int WASTE = 6;                        // pixels by which a row may be too high

void LetterPages::clear() {
    for (Picture* page : pages) delete page;
    pages.clear();
    rows.clear();
    bottom = 0;
}
bool LetterPages::full() const { return pages.size() > MOST_PAGES; }

LetterPages::Row& LetterPages::rowFor(int width, int height) {
    for (Row& row : rows)
        if (row.height >= height && row.height - height <= WASTE && row.used + width <= WIDTH)
            return row;
    const int rounded = (height + 3) / 4 * 4;
    if (pages.empty() || bottom + rounded > HEIGHT) {
        pages.push_back(new Picture(WIDTH, HEIGHT, Picture::Glyphs, {}, Picture::Plain));
        bottom = 0;
    }
    rows.push_back({pages.back(), bottom, rounded, 0});
    bottom += rounded;
    return rows.back();
}
LetterPages::Place LetterPages::add(int width, int height, const unsigned char* pixels) {
    Row& row = rowFor(width, height);
    const int x = row.used;
    row.page->write(x, row.y, width, height, pixels);
    row.used += width;
    const Vec2 part{1.0f / WIDTH, 1.0f / HEIGHT};
    return {row.page, {float(x) * part.x, float(row.y + height) * part.y}, {float(x + width) * part.x, float(row.y) * part.y}};
}
