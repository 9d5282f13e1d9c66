#include "engine/widgets/Font.h"
#include "tests/engine/Hearing.h"
#include "tests/engine/TestFolder.h"
#include <doctest/doctest.h>
#include <random>

static const std::string FILE_NAME = "build/art/fonts/smiley.ttf";

TEST_CASE("letters have a fill inside a rim that reaches further down") {
    REQUIRE(std::filesystem::exists(FILE_NAME));
    Font font(FILE_NAME);
    const std::vector<Font::Glyph>& glyphs = font.shape("出发1");
    REQUIRE(glyphs.size() == 3);
    CHECK(glyphs[0].advance > glyphs[2].advance);
    Font::Bitmap letter;
    REQUIRE(font.draw(glyphs[0].id, 40, letter));
    int first[2] = {letter.height, letter.height}, last[2] = {};  // rows of fill and rim
    bool inside = true;
    for (int y = 0; y < letter.height; ++y)
        for (int x = 0; x < letter.width; ++x) {
            const unsigned char* pixel = &letter.pixels[std::size_t(y * letter.width + x) * 2];
            inside = inside && pixel[1] >= pixel[0];
            for (int i = 0; i < 2; ++i)
                if (pixel[i] > 128)
                    first[i] = min(first[i], y), last[i] = y;
        }
    CHECK(inside);
    CHECK(first[0] - first[1] >= 2);
    CHECK(last[1] - last[0] > first[0] - first[1]);
    CHECK(!font.draw(font.shape(" ")[0].id, 40, letter));
}
TEST_CASE_FIXTURE(Hearing, "a damaged font file shows other letters, or boxes, and harms nothing else") {
    REQUIRE(std::filesystem::exists(FILE_NAME));
    TestFolder folder;
    std::ifstream file(FILE_NAME, std::ios::binary);
    const std::string whole(std::istreambuf_iterator<char>(file), {});
    std::mt19937 chance(3);
    for (int i = 0; i < 24; ++i) {
        CAPTURE(i);
        std::string damaged = whole;
        if (i < 8)
            damaged.resize(whole.size() * std::size_t(i) / 8 + std::size_t(i));
        else
            for (int flips = 0; flips < 4000; ++flips)
                damaged[chance() % damaged.size()] = char(chance());
        if (i >= 16)
            for (int flips = 0; flips < 8; ++flips)
                damaged[12 + chance() % 300] = char(chance());  // the list of its tables
        folder.write("font.ttf", damaged);
        Font font(folder.path + "/font.ttf");
        int seen = 0;
        for (const Font::Glyph& glyph : std::vector<Font::Glyph>(font.shape("出发！金币128,560 Lv.28")))
            seen += font.letter(glyph.id, 40).picture != nullptr;
        if (i == 0)
            CHECK(seen == 17);  // boxes for all but the blank
    }
}
