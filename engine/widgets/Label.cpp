/*
 * Lays out a text and draws it in layers: the shadow, then outlines and letters, then the strokes
 * through it. draw() lays the text out first, because findLetters() compares the layout's version
 * with the one its glyph pointers belong to. Those pointers match the layout's letters by index,
 * so drawLetters() depends on findLetters() having run for the current layout. Positions are in
 * canvas units, and the glyph textures are scaled to them.
 */
#include "engine/widgets/Label.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Pen.h"
#include <cmath>

static constexpr Colour RIM{0.11f, 0.18f, 0.4f, 1};
static constexpr float LIGHT = 0.55f;     // text brighter than this gets an outline automatically
static constexpr float DROP = 1 / 16.0f;  // of the font size, by which a shadow is offset
static constexpr float STRIKE_WIDTH = 0.07f;

void Label::setText(std::string_view text) {
    if (words != text)
        words = text;
}

Vec2 Label::side() const {
    const Vec2 own = placeOf(pivot);
    // Left, Centre and Right are 1, 2 and 3, which gives 0, 0.5 and 1. The vertical part comes
    // from the pivot in either case.
    return align == Align::AsPivot ? own : Vec2{float(int(align) - 1) / 2, own.y};
}
const TextLayout& Label::layOut() const {
    layout.set(words, {letterSize, spacing, marks, size, side()});
    return layout;
}
Vec2 Label::printed() const { return layOut().size(); }
Vec2 Label::room() const {
    // A side of the box that is not positive takes the text's own measure instead.
    if (size.x > 0 && size.y > 0)
        return size;
    const Vec2 text = printed();
    return {size.x > 0 ? size.x : text.x, size.y > 0 ? size.y : text.y};
}

// Glyphs are rendered in the size in which they appear on the screen. While that changes, the old ones are scaled, so a
// panel that pops up needs no new glyphs before it has stopped.
void Label::findLetters(const Pen& pen) {
    const int before = pixels;
    const float size = layout.letterSize() * pen.screen.pixelsPerUnit(), needed = size * std::sqrt(pen.up.x * pen.up.x + pen.up.y * pen.up.y);
    // The first choice leaves out the pen's scale, since a panel may start out tiny. Later the
    // size changes only when two frames in a row need the same one and it is above a quarter of
    // the unscaled size.
    if (!pixels)
        pixels = Font::sizeFor(size);
    else if (needed == pixelsBefore && needed > size / 4)
        pixels = Font::sizeFor(needed);
    pixelsBefore = needed;
    Font& font = Font::current();
    // All three must match. A changed `cleaned` means that the font has dropped its letters and
    // the pointers kept here are no longer valid.
    if (pixels == before && lettersOf == layout.version() && cleaned == font.cleaned)
        return;
    lettersOf = layout.version();
    cleaned = font.cleaned;
    letters.clear();
    for (const TextLayout::Letter& letter : layout.letters())
        letters.push_back(&font.letter(letter.glyph, pixels));
}

Colour Label::colourOf(int number, Colour own) const {
    if (number < 0)
        return own;
    const Colour marked = layout.colour(number);
    // The marked colour keeps the label's own alpha, so coloured words fade with the rest.
    return {marked.r, marked.g, marked.b, own.a};
}

void Label::draw(Pen& pen) {
    if (layOut().letters().empty())
        return;
    findLetters(pen);
    const bool light = colour.r * 0.3f + colour.g * 0.6f + colour.b * 0.1f > LIGHT;
    // `fade` carries the alpha of the fill, so the outline and shadow of a translucent text are
    // translucent too.
    const Colour fill = colour * pen.fade, fade{pen.fade.r, pen.fade.g, pen.fade.b, fill.a}, none{0, 0, 0, 0};
    // A negative alpha, as in BY_ITSELF, leaves the choice to the brightness: white has 1.0 and
    // gets RIM, while a grey of 0.5 gets no outline.
    const Colour rim = (outline.a >= 0 ? outline : light ? RIM : none) * fade, below = shadow * fade;
    // Moves the text within its bounds when `align` differs from the pivot: with a room of 200, a
    // centred pivot and Left, it goes 100 to the left.
    const Vec2 from{room().x * (side().x - placeOf(pivot).x), 0};
    if (below.a > 0)
        drawLetters(pen, from + Vec2{0, -max(layout.letterSize() * DROP, 1.0f)}, below, none);
    if (fill.a < 1)
        drawLetters(pen, from, fill, rim);  // the outline must not show through translucent letters
    else {
        if (rim.a > 0)
            drawLetters(pen, from, none, rim);  // all outlines first, since each would cover its neighbour's strokes
        drawLetters(pen, from, fill, none);
    }
    drawStrikes(pen, from, fill);
}

void Label::drawLetters(Pen& pen, Vec2 from, Colour fill, Colour rim) const {
    const float unit = layout.letterSize() / float(pixels);  // canvas units for a pixel of the glyph textures
    // Snapping is for upright text whose texture pixels match screen pixels within one percent;
    // turned or scaled letters keep their exact places.
    const bool exact = pen.right.y == 0 && pen.up.x == 0 && std::fabs(pen.right.x * unit * pen.screen.pixelsPerUnit() - 1) < 0.01f;
    for (std::size_t i = 0; i < letters.size(); ++i) {
        const Font::Letter& letter = *letters[i];
        // Blanks are skipped here and not left out of the list, which keeps the indices equal to
        // the layout's.
        if (!letter.picture)
            continue;
        const TextLayout::Letter& placed = layout.letters()[i];
        Vec2 low = placed.at + from + letter.low * unit, size = (letter.high - letter.low) * unit;
        Vec2 corner[4] = {pen.onCanvas(low), pen.onCanvas(low + Vec2{size.x, 0}), pen.onCanvas(low + size), pen.onCanvas(low + Vec2{0, size.y})};
        if (exact) {  // on whole pixels the letters stay sharp; their corners are centres of pixels
            // Both 10.2 and 10.7 become 10.5. The same shift is applied to all four corners, so
            // the letter keeps its size.
            const Vec2 pixel = pen.screen.toPixel(corner[0]), whole{std::floor(pixel.x) + 0.5f, std::floor(pixel.y) + 0.5f};
            const Vec2 shift = pen.screen.toCanvas(whole) - corner[0];
            for (Vec2& c : corner)
                c = c + shift;
        }
        const Vec2 uv[4] = {letter.uvLow, {letter.uvHigh.x, letter.uvLow.y}, letter.uvHigh, {letter.uvLow.x, letter.uvHigh.y}};
        pen.painter.glyph(*letter.picture, corner, uv, fill.a > 0 ? colourOf(placed.colour, fill) : fill, rim);
    }
}
void Label::drawStrikes(Pen& pen, Vec2 from, Colour fill) const {
    const float half = layout.letterSize() * STRIKE_WIDTH / 2;
    for (const TextLayout::Strike& strike : layout.strikes()) {
        // sizeFor(0) gives the smallest size, so strokes of every length and font size share one
        // bar.
        const Font::Letter& bar = Font::current().letter(Font::BAR, Font::sizeFor(0));
        // All corners take the texture's middle, which is fully covered, so stretching the bar
        // does not blur its ends.
        const Vec2 left = strike.at + from, middle = (bar.uvLow + bar.uvHigh) * 0.5f;
        const Vec2 corner[4] = {pen.onCanvas(left + Vec2{0, -half}), pen.onCanvas(left + Vec2{strike.length, -half}),
                                pen.onCanvas(left + Vec2{strike.length, half}), pen.onCanvas(left + Vec2{0, half})};
        pen.painter.glyph(*bar.picture, corner, {middle, middle, middle, middle}, colourOf(strike.colour, fill), {0, 0, 0, 0});
    }
}

void Label::describe(Description<Label>& d) {
    d.field("text", &Label::words);
    d.field("size", &Label::letterSize);
    d.field("box", &Label::size);
    FIELDS(d, spacing, marks, align, outline, shadow);
}
