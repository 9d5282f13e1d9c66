/*
 * Turns a text with markup into placed letters and strike lines. set() runs the stages in a fixed
 * order, each using what the one before left behind: readMarks() splits the text into plain
 * characters and spans, shape() makes glyphs of them, fit() finds the rows and the scale, and
 * place() computes the positions. Spans and glyphs refer to the plain text by byte offset, which
 * is how place() matches them. Advances are stored for size 1 and row widths before shrinking, so
 * a new size or box needs only the last two stages.
 */
#include "engine/widgets/TextLayout.h"
#include "engine/widgets/Font.h"
#include <algorithm>
#include <cctype>
#include <charconv>

static constexpr float NO_LIMIT = 1e9f;
static constexpr float SMALLEST = 0.4f;  // the smallest scale to which a text is shrunk
static constexpr float SHRINK_STEP = 0.05f;
static constexpr float LONGEST_SCRAP = 2.5f;  // of the size
static constexpr std::size_t SHORT_TEXT = 3;  // rows
// How much worse a row of no length looks than one that ends without a pause.
static constexpr float UNEVEN = 1.5f, UNEVEN_CENTRED = 2;
static constexpr float TIGHT_BLANK = 0.2f;     // of a blank's usual width
static constexpr float STRIKE_HEIGHT = 0.33f;  // above the line, of the size
static constexpr unsigned LINE_END = '\n';

void TextLayout::set(std::string_view newText, const Style& newStyle) {
    // `changes` is 0 before the first call, so even an empty text is laid out once.
    if (changes && newText == text && newStyle == style)
        return;
    // Has to be compared before `style` is overwritten. Of the style, only the marks and the sign
    // of the spacing affect the glyphs: shape() narrows some blanks when it is negative.
    const bool sameLetters = changes && newText == text && newStyle.marks == style.marks && (newStyle.spacing < 0) == (style.spacing < 0);
    style = newStyle;
    ++changes;
    if (!sameLetters) {
        text = newText;
        readMarks();
        shape();
    }
    fit();
    place();
}

// --- Marks ---

static bool readHex(std::string_view digits, Colour& into) {
    unsigned bits = 0;
    const char* end = digits.data() + digits.size();
    // The parser stops at the first character that is no hex digit, so "12g456" is refused.
    // "ff8000" gives 1, 128/255 and 0.
    if (std::from_chars(digits.data(), end, bits, 16).ptr != end)
        return false;
    into = {float(bits >> 16 & 255) / 255, float(bits >> 8 & 255) / 255, float(bits & 255) / 255, 1};
    return true;
}
// Reads the markup at this place, if there is any, and moves `at` behind it.
bool TextLayout::readMark(std::size_t& at) {
    const std::string_view rest = std::string_view(text).substr(at);
    // Each span carries the full state, so a new colour keeps the strike and the other way round.
    Span span = spans.empty() ? Span{0, -1, false} : spans.back();
    span.at = int(plain.size());
    Colour colour;
    if (rest.starts_with("[-]")) {
        // Colours nest: in "[ff0000]a[00ff00]b[-]c" the c is red again. A "[-]" too many returns
        // to no colour.
        if (!opened.empty())
            opened.pop_back();
        span.colour = opened.empty() ? -1 : opened.back();
        at += 3;
    } else if (rest.starts_with("[s]") || rest.starts_with("[/s]")) {
        span.struck = rest[1] == 's';
        at += span.struck ? 3 : 4;
    } else if (rest.size() >= 8 && rest[7] == ']' && readHex(rest.substr(1, 6), colour)) {
        span.colour = int(colours.size());
        colours.push_back(colour);
        opened.push_back(span.colour);
        at += 8;
    } else
        return false;
    spans.push_back(span);
    return true;
}
// The length of an "x" or "X" that stands for "times" before a number, with the blank after it; 0 for any other letter.
static std::size_t timesSignAt(const std::string& text, std::size_t at) {
    const auto byte = [&](std::size_t i) { return i < text.size() ? static_cast<unsigned char>(text[i]) : 0; };
    const auto isLatin = [&](std::size_t i) { return byte(i) < 0x80 && std::isgraph(byte(i)) && byte(i) != '[' && byte(i) != ']'; };
    // After a Latin letter, digit or sign it is part of a word, as in "box 3". Brackets don't
    // count, so that an x right after a mark is still found.
    if ((byte(at) != 'x' && byte(at) != 'X') || (at > 0 && isLatin(at - 1)))
        return 0;
    const std::size_t number = at + (byte(at + 1) == ' ' ? 2 : 1), end = min(text.find_first_not_of("0123456789", number), text.size());
    // "x12" gives 1 and "x 3" gives 2, but "x3d" gives 0 because a letter follows the number.
    return end > number && !std::isalpha(byte(end)) ? number - at : 0;
}
// Chinese text has punctuation as wide as its characters. The wide form of a mark that follows one; null for any other letter.
static const char* wideMark(const std::string& before, char mark) {
    // Looks at the last three bytes, the length of such a character in UTF-8. Wide marks have that
    // length too, so in "好!!" both marks become wide.
    const auto fromEnd = [&](std::size_t i) { return before.size() >= i ? static_cast<unsigned char>(before[before.size() - i]) : 0; };
    if (fromEnd(1) < 0x80 || fromEnd(3) < 0xe3 || fromEnd(3) > 0xef)  // The first byte of a Chinese character lies in between.
        return nullptr;
    switch (mark) {
    case ',': return "，";
    case ':': return "：";
    case ';': return "；";
    case '!': return "！";
    case '?': return "？";
    default: return nullptr;
    }
}
void TextLayout::readMarks() {
    plain.clear();
    spans.clear();
    opened.clear();
    colours.clear();
    for (std::size_t at = 0; at < text.size();) {
        if (style.marks && text[at] == '[' && readMark(at))
            continue;
        if (const std::size_t length = style.marks ? timesSignAt(text, at) : 0) {  // Counts look the same wherever their text comes from.
            plain += "×";
            at += length;
            continue;
        }
        // Compared with `plain`, not `text`, so markup between a character and its punctuation
        // doesn't matter.
        if (const char* const wide = style.marks ? wideMark(plain, text[at]) : nullptr)
            plain += wide;
        else if (text[at] != '\r')
            plain += text[at];
        ++at;
    }
}

// --- Letters ---

static unsigned characterAt(const std::string& text, int at) {
    // Bytes beyond the end count as 0, so a sequence that is cut off is still decoded without
    // reading past the text. For example, e5 b2 81 becomes 0x5c81.
    const auto byte = [&](int i) { return std::size_t(i) < text.size() ? unsigned(static_cast<unsigned char>(text[std::size_t(i)])) : 0; };
    const unsigned first = byte(at);
    if (first < 0xc0)
        return first;
    if (first < 0xe0)
        return (first & 31) << 6 | (byte(at + 1) & 63);
    if (first < 0xf0)
        return (first & 15) << 12 | (byte(at + 1) & 63) << 6 | (byte(at + 2) & 63);
    return (first & 7) << 18 | (byte(at + 1) & 63) << 12 | (byte(at + 2) & 63) << 6 | (byte(at + 3) & 63);
}
static bool isBlank(unsigned character) { return character == ' ' || character == 0x3000; }
// This takes in wide punctuation and the wide blank 0x3000 as well, so callers that mean words
// also ask isPause() or isBlank().
static bool isHan(unsigned character) { return character >= 0x2e80; }

void TextLayout::shape() {
    glyphs.clear();
    // Each line is shaped by itself, with a LINE_END glyph of no width between two lines. Thanks
    // to <=, a text that ends in a line break still gets its last, empty line.
    for (std::size_t start = 0; start <= plain.size();) {
        const std::size_t end = min(plain.find('\n', start), plain.size());
        for (const Font::Glyph& glyph : Font::current().shape(std::string_view(plain).substr(start, end - start))) {
            // The font counts from the start of the line, the layout from the start of `plain`.
            const int at = glyph.at + int(start);
            glyphs.push_back({glyph.id, at, glyph.advance, glyph.offset, characterAt(plain, at)});
        }
        if (end < plain.size())
            glyphs.push_back({0, int(end), 0, {}, LINE_END});
        start = end + 1;
    }
    // Text that is set closer also closes the blank in "购 买", so that it reads as one word.
    for (std::size_t i = 1; style.spacing < 0 && i + 1 < glyphs.size(); ++i)
        if (isBlank(glyphs[i].character) && isHan(glyphs[i - 1].character) && isHan(glyphs[i + 1].character))
            glyphs[i].advance *= TIGHT_BLANK;
}

// --- Lines ---

static bool among(unsigned character, std::u32string_view set) { return set.find(char32_t(character)) != set.npos; }
static bool mayBreakBetween(unsigned before, unsigned after) {
    if (isBlank(after))
        return false;  // blanks hang over the line's end
    if (isBlank(before))
        return true;
    // Closing marks may not begin a row and opening ones may not end it.
    if (among(after, U"，。！？、；：）》」』】〉”’…—～％·!?,.:;)]}%") || among(before, U"（《「『【〈“‘￥([{$"))
        return false;
    // Two Latin letters are never separated here; endOfRow() does so only if a row has no other
    // place to break.
    return isHan(before) || isHan(after);
}
static bool isPause(unsigned character) { return isBlank(character) || among(character, U"，。！？、；：”’）》,.!?;:)"); }

static std::vector<std::string>& wholeNames() {
    // Shared by all layouts. A layout that is already fitted uses new names only when set() is
    // called with a change.
    static std::vector<std::string> names;
    return names;
}
void TextLayout::keepWhole(std::vector<std::string> names) {
    // An empty name would be found everywhere without moving on, and joinWords() would never end.
    std::erase(names, "");
    wholeNames() = std::move(names);
}

// Chinese has no blanks between words, so those that are hard to read in two halves are looked for: "8岁", "热腾腾", "金币12%", names.
void TextLayout::joinWords() {
    const auto character = [&](std::size_t i) { return i < glyphs.size() ? glyphs[i].character : 0; };
    const auto isDigit = [&](std::size_t i) { return character(i) >= '0' && character(i) <= '9'; };
    const auto isPercentage = [&](std::size_t i) {
        while (isDigit(i))
            ++i;
        return character(i) == '%';
    };
    for (std::size_t i = 1; i < glyphs.size(); ++i) {
        const unsigned before = character(i - 1), now = character(i);
        // In "热腾腾" the first 腾 is joined because it equals the next character, the second because
        // it equals the one before.
        const bool counted = isDigit(i - 1), doubled = now == before || (now == character(i + 1) && !isPause(before));
        glyphs[i].joined = isHan(now) && (counted || doubled);
        // Walks back over the word before the number: in "金币12%" both the 1 and 币 are joined, so
        // no break is possible from 金 to the sign.
        if (isDigit(i) && isPercentage(i))
            for (std::size_t share = i; share && isHan(character(share - 1)) && !isPause(character(share - 1)); --share)
                glyphs[share].joined = true;
    }
    // Comes after the loop above, which resets the flags. upper_bound skips the first glyph of the
    // name, so a row may still break before it.
    for (const std::string& name : wholeNames())
        for (std::size_t at = plain.find(name); at != std::string::npos; at = plain.find(name, at + name.size()))
            for (auto glyph = std::ranges::upper_bound(glyphs, int(at), {}, &Glyph::at); glyph != glyphs.end() && glyph->at < int(at + name.size());
                 ++glyph)
                glyph->joined = true;
}

// Neither blanks at the end nor the spacing behind the last letter count. Three glyphs of advance
// 0.5 at size 20 with spacing 2 are 3 * 12 - 2 = 34 wide.
float TextLayout::widthOf(int first, int end) const {
    while (end > first && isBlank(glyphs[std::size_t(end - 1)].character))
        --end;
    float width = 0;
    for (int i = first; i < end; ++i)
        width += glyphs[std::size_t(i)].advance * style.size + style.spacing;
    return end > first ? width - style.spacing : 0;
}
int TextLayout::endOfRow(int first, int end, float width, bool atPause) const {
    float pen = 0;
    int lastBreak = first, lastPause = first;
    for (int i = first; i < end; ++i) {
        const Glyph& glyph = glyphs[std::size_t(i)];
        if (const unsigned before = i > first ? glyphs[std::size_t(i - 1)].character : 0;
            before && !glyph.joined && mayBreakBetween(before, glyph.character)) {
            lastBreak = i;
            lastPause = isPause(before) ? i : lastPause;
        }
        pen += glyph.advance * style.size;
        // Blanks may pass the width. Requiring i > first puts at least one glyph into each row,
        // without which breakParagraph() would not advance in a very narrow box.
        if (pen > width && i > first && !isBlank(glyph.character))
            return atPause && lastPause > first ? lastPause : lastBreak > first ? lastBreak : i;
        pen += style.spacing;
    }
    return end;
}
void TextLayout::breakParagraph(int first, int end, float width, bool atPauses) {
    // Runs at least once, so an empty paragraph still takes up a row.
    do {
        const int cut = endOfRow(first, end, width, atPauses);
        rows.push_back({first, cut, widthOf(first, cut)});
        first = cut;
    } while (first < end);
}
template <class Work> void TextLayout::eachParagraph(Work work) const {
    const int count = int(glyphs.size());
    // With <= an empty text is one empty paragraph. So `rows` is never empty after breakLines(),
    // which the height in fit() depends on.
    for (int first = 0; first <= count;) {
        int end = first;
        while (end < count && glyphs[std::size_t(end)].character != LINE_END)
            ++end;
        work(first, end);
        first = end + 1;
    }
}
void TextLayout::breakLines(float width) {
    rows.clear();
    eachParagraph([&](int first, int end) { breakParagraph(first, end, width); });
}

// How far the rows from that one on are from being equally long and ending in pauses.
float TextLayout::unrest(std::size_t from) const {
    // Starting at 1 avoids a division by 0 when the rows are empty.
    float longest = 1, shortest = NO_LIMIT;
    int torn = 0;
    for (std::size_t i = from; i < rows.size(); ++i) {
        longest = max(longest, rows[i].width);
        shortest = min(shortest, rows[i].width);
        torn += i + 1 < rows.size() && !isPause(glyphs[std::size_t(rows[i].end - 1)].character);
    }
    // Example for two rows of 100 and 60 that aren't centred, the first ending without a pause: 1
    // + 1.5 * (1 - 0.6) = 1.6. Lower is calmer.
    return float(torn) + (style.side.x == 0.5f ? UNEVEN_CENTRED : UNEVEN) * (1 - shortest / longest);
}
// Of all ways to break a paragraph into as few rows as the width allows, takes the calmest. In a long text that would only
// make the margin ragged, so there it is enough that no last row is a mere scrap.
void TextLayout::settle(int first, int end, float width, bool isLongText) {
    // Rows of earlier paragraphs stay in front of `from`; all attempts replace only what lies
    // behind it.
    const std::size_t from = rows.size();
    breakParagraph(first, end, width);
    const std::size_t to = rows.size();
    const float scrap = LONGEST_SCRAP * style.size;
    if (to - from < 2 || (isLongText && rows.back().width > scrap))
        return;
    float best = width, least = unrest(from);
    bool bestPauses = false;
    // Narrows by half a letter at a time until the paragraph needs another row. The attempt
    // without pauses comes last, so it alone decides this; one with pauses may need more rows and
    // is merely passed over.
    for (float narrower = width; rows.size() == to && narrower > 0; narrower -= style.size / 2)
        for (const bool pauses : {true, false}) {
            rows.resize(from);
            breakParagraph(first, end, narrower, pauses && !isLongText);
            // For a long text, 1 means that the last row is still a scrap. The first width that
            // gives 0 wins, as nothing is lower.
            const float now = isLongText ? float(rows.back().width <= scrap) : unrest(from);
            if (rows.size() == to && now < least) {
                best = narrower;
                bestPauses = pauses && !isLongText;
                least = now;
            }
        }
    // `rows` holds the last attempt, not the best, so the best is broken once more.
    rows.resize(from);
    breakParagraph(first, end, best, bestPauses);
}

// In a box with room for one line only, the text is a single line that shrinks. In a higher one it wraps first.
void TextLayout::fit() {
    const Vec2 box{style.box.x > 0 ? style.box.x : NO_LIMIT, style.box.y > 0 ? style.box.y : NO_LIMIT};
    // Two rows need (LINE + 1) times the size, as in the formula for printed.y below.
    const bool single = box.y < (Font::LINE + 1) * style.size;
    if (!single && style.box.x > 0)
        joinWords();
    for (shrunk = 1;; shrunk -= SHRINK_STEP) {
        // Rows are measured unshrunk, so the box is enlarged instead: 100 wide at scale 0.8 takes
        // rows of 125.
        breakLines(single ? NO_LIMIT : box.x / shrunk);
        printed = {0, (float(rows.size() - 1) * Font::LINE + 1) * style.size};
        for (const Row& row : rows)
            printed.x = max(printed.x, row.width);
        const float fitting = min(box.x / max(printed.x, 1.0f), box.y / printed.y);
        // A single row needs no search: 100 wide in a box of 60 gives 0.6, and in one of 20 the
        // limit of 0.4, where it sticks out.
        if (single)
            shrunk = clamp(fitting, SMALLEST, 1.0f);
        // The tolerance absorbs rounding from the repeated subtraction. At the smallest scale the
        // search ends even if the text doesn't fit.
        if (single || fitting >= shrunk - 1e-4f || shrunk <= SMALLEST)
            break;
    }
    if (!single && style.box.x > 0) {
        // Counted over the whole text and before the rows are cleared. settle() keeps the number
        // of rows, so only the width has to be measured again.
        const bool isLong = rows.size() > SHORT_TEXT;
        rows.clear();
        eachParagraph([&](int first, int end) { settle(first, end, box.x / shrunk, isLong); });
        printed.x = 0;
        for (const Row& row : rows)
            printed.x = max(printed.x, row.width);
    }
    printed = printed * shrunk;
}

void TextLayout::place() {
    placed.clear();
    struck.clear();
    const float size = letterSize();
    // side.y moves the whole text against the origin: with 0 it lies above it, with 1 below.
    // side.x does the same for each row, where 0.5 centres it.
    float y = printed.y * (1 - style.side.y) - size * (0.5f + Font::MIDDLE);
    std::size_t span = 0;
    for (const Row& row : rows) {
        Vec2 pen{-row.width * shrunk * style.side.x, y};
        for (int i = row.first; i < row.end; ++i) {
            const Glyph& glyph = glyphs[std::size_t(i)];
            // Spans and glyphs both go forward through the text, so one index is enough for all
            // rows. If several marks stand at one place, the last one counts, as it holds the
            // state of all.
            while (span < spans.size() && spans[span].at <= glyph.at)
                ++span;
            const Span now = span ? spans[span - 1] : Span{0, -1, false};
            const float advance = glyph.advance * size + style.spacing * shrunk;
            placed.push_back({glyph.id, pen + glyph.offset * size, now.colour});
            if (now.struck) {
                // A strike line is extended only within its row, in the same colour and where the
                // last one ended; otherwise a new one starts.
                const bool goesOn =
                    i > row.first && !struck.empty() && struck.back().colour == now.colour && struck.back().at.x + struck.back().length == pen.x;
                if (!goesOn)
                    struck.push_back({{pen.x, y + size * STRIKE_HEIGHT}, 0, now.colour});
                struck.back().length = pen.x + advance - struck.back().at.x;
            }
            pen.x += advance;
        }
        y -= Font::LINE * size;
    }
}
