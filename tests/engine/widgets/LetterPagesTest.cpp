#include "engine/widgets/LetterPages.h"
#include <doctest/doctest.h>
#include <random>

TEST_CASE("letters of all sizes share a page, and none lies on another") {
    LetterPages pages;
    const std::vector<unsigned char> pixels(200 * 200 * 2);
    std::mt19937 chance(7);
    std::vector<LetterPages::Place> places;
    float filled = 0;
    for (int i = 0; i < 600; ++i) {
        static constexpr int SIZES[] = {20, 24, 28, 30, 38, 54, 120};
        const int size = i % 100 ? SIZES[chance() % 6] : 120, width = size / 2 + int(chance() % unsigned(size / 2)),
                  height = size / 2 + int(chance() % unsigned(size));
        places.push_back(pages.add(width, height, pixels.data()));
        filled += float(width * height);
    }
    for (std::size_t i = 0; i < places.size(); ++i) {
        const LetterPages::Place& a = places[i];
        REQUIRE(a.page == places[0].page);
        REQUIRE((a.uvLow.x >= 0 && a.uvHigh.y >= 0 && a.uvHigh.x <= 1 && a.uvLow.y <= 1));
        for (std::size_t k = 0; k < i; ++k) {
            const LetterPages::Place& b = places[k];
            const bool apart = a.uvHigh.x <= b.uvLow.x || b.uvHigh.x <= a.uvLow.x || a.uvLow.y <= b.uvHigh.y || b.uvLow.y <= a.uvHigh.y;
            if (!apart)
                FAIL("letters ", i, " and ", k);
        }
    }
    CHECK(filled > 0.4f * 2048 * 512);  // the page was worth it
}
