/*
 * Lays out short texts in a font whose widths are known and compares rows, sizes, colours and
 * positions with numbers worked out by hand. The tests share one fixture with a font that has no
 * file and a single TextLayout, which is set anew for each case and then asked for its letters or
 * its size. Most expectations use a font size of 10, where a Chinese character is 8 wide and
 * another letter 5. One test also watches a global counter of allocations.
 */
#include "engine/widgets/TextLayout.h"
#include "engine/widgets/Font.h"
#include "tests/engine/Hearing.h"
#include <doctest/doctest.h>

// Without a font file, a Chinese character is 0.8 of the font size wide, and any other 0.5.
namespace {
struct TextFixture : Hearing {
    Font font{"/nowhere/none.ttf"};
    TextLayout layout;

    // The number of letters in each row: "3 2" for three letters above two.
    std::string rows(std::string_view text, const TextLayout::Style& style) {
        // Sets the shared layout first, so a caller can ask it for letterSize() or size() of the
        // same text afterwards.
        layout.set(text, style);
        std::string found;
        int count = 0;
        float y = 0;
        for (const TextLayout::Letter& letter : layout.letters()) {
            // A row ends where a letter's height differs from the one before. The check of count
            // keeps the very first letter from closing a row that has none.
            if (count && letter.at.y != y) {
                found += std::to_string(count) + " ";
                count = 0;
            }
            y = letter.at.y;
            ++count;
        }
        // The last row has no letter after it to close it, so its count is added here. A text
        // without letters gives "0".
        return found + std::to_string(count);
    }
};
}  // namespace

TEST_CASE_FIXTURE(TextFixture, "lines end where the box is full, at a place where a reader expects it") {
    struct Case {
        std::string what;
        const char* text;
        float width;
        std::string rows;
    };
    // At size 10 a box of 25 holds three Chinese characters, 24 wide. "gold " is 25 wide and
    // "coins" too, so each fits into 27, and the blank is counted in the first row. Sixteen
    // characters in a box of 41 could stand as 5 5 5 1, but the single one at the end turns that
    // into 4 4 4 4.
    const Case cases[] = {
        {"all fits", "出发", 16, "2"},
        {"Han characters break anywhere", "一二三四五", 25, "3 2"},
        {"a comma never begins a line", "一二三，四五", 25, "2 2 2"},
        {"an opening bracket never ends one", "一二《三》", 25, "2 3"},
        {"words stay whole, the blank hangs over the end", "gold coins", 27, "5 5"},
        {"a word longer than the box is cut", "gold", 11, "2 2"},
        {"before a number", "金币100个", 26, "2 4"},
        {"a number stays with what it counts", "一共30元整", 32, "2 4"},
        {"a doubled character stays in its word", "一排热腾腾的", 34, "2 4"},
        {"it may begin a row", "一二，豆豆", 25, "3 2"},
        {"a share stays with its name", "一二，三四五12%", 40, "3 6"},
        {"a name stays whole", "一二骑士炎三四", 33, "2 3 2"},
        {"no row of a single character", "一二三四五六七", 48, "4 3"},
        {"a row ends at a pause", "一二三，四五六七八", 56, "4 5"},
        {"but not if that tears the text apart", "一，二三四五六七八", 56, "5 4"},
        {"a long text fills its rows", "一二三四五六七八九十一二三四五六七八九", 41, "5 5 5 4"},
        {"but its last one is no single character", "一二三四五六七八九十一二三四五六", 41, "4 4 4 4"},
        {"a line of its own", "一\n二三", 99, "1 2"},
        {"both kinds of breaks", "一\n二三四五", 25, "1 2 2"},
        {"no room at all still shows something", "一二", 1, "1 1"},
    };
    // The names are set for the class, not for one layout. The empty one among them must not
    // disturb the breaking of lines.
    TextLayout::keepWhole({"骑士炎", ""});
    for (const Case& c : cases) {
        CAPTURE(c.what);
        // A box of height 0 sets no limit to the rows, so the letters keep their size and only the
        // width breaks the text.
        CHECK(rows(c.text, {.size = 10, .box = {c.width, 0}}) == c.rows);
    }
    // The names would outlive this test and change the rows in later ones.
    TextLayout::keepWhole({});
}
TEST_CASE_FIXTURE(TextFixture, "the printed width counts what is seen: letters and the gaps between them") {
    struct Case {
        std::string what;
        const char* text;
        float spacing;
        Vec2 size;
    };
    // Three characters with gaps of 5 are 3 * 8 + 2 * 5 = 34 wide. The first row is 10 high and
    // each further one adds 12, so three rows make 34. An empty text is still one row high, and a
    // line end at the close of a text opens another row.
    const Case cases[] = {
        {"nothing", "", 0, {0, 10}},
        {"letters", "一a", 0, {13, 10}},
        {"gaps lie between, not after", "一一一", 5, {34, 10}},
        {"marks take no room", "[ff0000]一[-][s]一[/s]", 0, {16, 10}},
        {"other brackets are letters", "[b]", 0, {15, 10}},
        {"half a mark, too", "[ff00", 0, {25, 10}},
        {"the longest line", "一\n一一\n", 0, {16, 34}},
        {"line ends of another system", "一\r\n一一", 0, {16, 22}},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        layout.set(c.text, {.size = 10, .spacing = c.spacing});
        CHECK(layout.size().x == doctest::Approx(c.size.x));
        CHECK(layout.size().y == doctest::Approx(c.size.y));
    }
}
TEST_CASE_FIXTURE(TextFixture, "colours nest and end, a struck text has one line through it for each row") {
    // The first [-] returns from green to the red around it, the second to no colour, and the
    // third has nothing left to end and changes nothing.
    layout.set("a[ff0000]b[00ff00]c[-]d[-]e[-]f", {});
    std::string colours;
    for (const TextLayout::Letter& letter : layout.letters())
        colours += letter.colour < 0 ? '.' : layout.colour(letter.colour).r == 1 ? 'r' : 'g';
    CHECK(colours == ".rgr..");
    // Four characters are 32 wide and fill the box of 35. Only the last two of them are struck,
    // hence 16 in the first row and 24 in the second.
    layout.set("原价[s]一二三四五[/s]", {.size = 10, .box = {35, 0}});
    REQUIRE(layout.strikes().size() == 2);  // 原价一二 / 三四五
    CHECK(layout.strikes()[0].length == doctest::Approx(16));
    CHECK(layout.strikes()[1].length == doctest::Approx(24));
}
TEST_CASE_FIXTURE(TextFixture, "a text is made smaller until its box holds it") {
    struct Case {
        std::string what;
        const char* text;
        Vec2 box;
        float size;
        std::string rows;
    };
    // Six characters are 48 wide at size 10, so one row in a box of 24 needs size 5. Three in a
    // box of 20 get size 8, where they take 19.2, and not the 8.33 that would fill it exactly. At
    // the smallest size, 4, the row may be wider than its box.
    const Case cases[] = {
        {"it fits as it is", "一二三", {24, 12}, 10, "3"},
        {"one row has to do", "一二三四五六", {24, 12}, 5, "6"},
        {"a higher box is filled with rows first", "一二三四五六", {24, 22}, 10, "3 3"},
        {"then its letters shrink", "一二三四五六", {20, 22}, 8.0f, "3 3"},
        {"but they stay readable", "一二三四五六", {2, 12}, 4, "6"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        CHECK(rows(c.text, {.size = 10, .box = c.box}) == c.rows);
        // Reads the layout that rows() has just set, so the two checks must stay in this order.
        CHECK(layout.letterSize() == doctest::Approx(c.size));
    }
}
TEST_CASE_FIXTURE(TextFixture, "texts grow from their side") {
    // Gives the place of the first letter, with y growing upwards. The wider row, 16, decides how
    // far x moves: by all of it for side 1 and by half for 0.5.
    const auto firstAt = [&](Vec2 side) {
        layout.set("一二\n三", {.size = 10, .side = side});
        return layout.letters()[0].at;
    };
    CHECK(firstAt({0, 1}).x == 0);
    CHECK(firstAt({1, 1}).x == doctest::Approx(-16));
    CHECK(firstAt({0.5f, 1}).x == doctest::Approx(-8));
    CHECK(firstAt({0, 1}).y < 0);   // hangs below its top
    CHECK(firstAt({0, 0}).y > 10);  // the first of two rows stands on the second
}

extern long allocations;

TEST_CASE_FIXTURE(TextFixture, "a text that stays the same costs no allocation, nor does one that was as long before") {
    const TextLayout::Style style{.size = 20, .box = {200, 60}};
    // Both texts are laid out once before counting, so that the buffers have already grown to the
    // length that the later ones need.
    for (const char* text : {"[ffcc00]金币[-] 9999，再来一次！", "[ffcc00]金币[-] 1234，再来一次！"})
        layout.set(text, style);
    const long before = allocations;
    for (int i = 0; i < 10; ++i)
        layout.set("[ffcc00]金币[-] 1234，再来一次！", style);
    CHECK(allocations == before);
    // Other digits but the same length: the text has to be laid out again, in the memory that is
    // already there.
    layout.set("[ffcc00]金币[-] 5678，再来一次！", style);
    CHECK(allocations == before);
}

TEST_CASE_FIXTURE(TextFixture, "an x before a count is set as the sign for times, but never in a word or in typed text") {
    // "金币 x 500" has eight letters, and the sign stands for two of them, which leaves seven. The
    // last three cases keep their length: the x ends a word, the number runs on into a letter, or
    // a digit stands right before the x.
    const std::pair<const char*, const char*> cases[] = {
        {"金币 x 500", "7"}, {"钻石X 10\n护盾x 2", "5 4"}, {"x 3", "2"}, {"Max 3", "5"}, {"X 1Y2", "5"}, {"3x 3", "4"}};
    for (const auto& [written, letters] : cases) {  // The sign takes the place of the x and of the blank after it.
        CAPTURE(written);
        CHECK(rows(written, {}) == letters);
    }
    CHECK(rows("x 3", {.marks = false}) == "3");
}
TEST_CASE_FIXTURE(TextFixture, "a mark after a Chinese character is as wide as one, but never in typed text") {
    struct Case {
        const char* text;
        float width;  // 8 for each wide letter, 5 for any other
    };
    // "攻击:3" is 3 * 8 + 5 = 29, as the colon counts as a wide letter. A colour mark between
    // character and sign makes no difference, but a blank does: "好 :" is 8 + 5 + 5 = 18.
    for (const Case& c : {Case{"攻击:3", 29}, {"钻石不足!", 40}, {"[ff0000]好[-]!", 16}, {"12:30", 25}, {"Go!", 15}, {"好 :", 18}, {"×2:1", 20}}) {
        CAPTURE(c.text);
        layout.set(c.text, {.size = 10});
        CHECK(layout.size().x == doctest::Approx(c.width));
    }
    layout.set("好!", {.size = 10, .marks = false});
    CHECK(layout.size().x == doctest::Approx(13));
}
