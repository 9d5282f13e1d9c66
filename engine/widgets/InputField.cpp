/*
 * Edits one line of UTF-8 text at a caret and displays it through a label. `content` is the
 * finished text, `composing` what an input method is still working on, and `shown` the two joined,
 * as last put on the label. inputStep() first takes over text that was set on the label from
 * outside, then passes typing to write() and edit() and ends in show(). show() marks the caret as
 * moved, animationStep() then measures its place, and draw() paints it while the field is
 * selected.
 */
#include "engine/widgets/InputField.h"
#include "engine/app/Input.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Fingers.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Pen.h"
#include "engine/widgets/Sprite.h"
#include <algorithm>

static constexpr const char* USUAL_PICTURE = "inset";
static constexpr Colour INK{0.35f, 0.27f, 0.19f}, FAINT{0.35f, 0.27f, 0.19f, 0.5f};
static constexpr float EDGE = 20;  // units that stay free beside the text
static constexpr float TEXT_PER_HEIGHT = 0.45f;
static constexpr float CARET_WIDTH = 3, LINE_HEIGHT = 2;
static constexpr float BLINK = 0.5f;  // seconds on, and off

void InputField::created() {
    if (!node().component<Sprite>()) {
        Sprite& back = *node().add<Sprite>();
        back.size = size;
        back.pivot = pivot;
        back.depth = depth;
        back.setPicture(USUAL_PICTURE);
    }
    depth = node().component<Sprite>()->depth + 1;  // the caret is in front of the picture
    if (!label)
        label = &makeLabel("Label", INK);
    label->marks = false;
    takeOver();
    // This also runs show(), which brings text that the template put into `content` onto a label
    // that is still empty.
    setPlaceholder(placeholder);
}
Label& InputField::makeLabel(const char* name, Colour colour) {
    // A child of this name that has a label is used as it is, so a template can style it.
    if (Ref<Node> there = node().child(name))
        if (Ref<Label> own = there->component<Label>())
            return *own;
    const Area room = touched();
    Node* below = new Node(name);
    below->setParent(node());
    below->setLocalPosition({room.low.x + EDGE, room.centre().y, 0});
    Label& made = *below->add<Label>();
    made.pivot = Pivot::Left;
    made.depth = depth;
    made.letterSize = room.size().y * TEXT_PER_HEIGHT;
    // In a field of 200 by 60 the letters are 27 high and the text has a width of 160.
    made.size = {room.size().x - 2 * EDGE, made.letterSize * 1.3f};
    made.colour = colour;
    made.marks = false;
    return made;
}

// --- The text ---

static std::size_t charactersIn(std::string_view text) {
    // In UTF-8 the bytes after the first of a character have the form 10xxxxxx; leaving them out
    // counts characters.
    return std::size_t(std::count_if(text.begin(), text.end(), [](char c) { return (c & 0xc0) != 0x80; }));
}
// Goes one character forwards (1) or backwards (-1) and stays put at either end.
static std::size_t stepFrom(std::string_view text, std::size_t at, int way) {
    if (way < 0 ? at == 0 : at >= text.size())
        return at;
    // Steps over the inner bytes of a character: in "aé", going back from 3 passes 2 and stops at
    // 1. The -1 wraps around as an unsigned number, which subtracts one.
    do
        at += std::size_t(way);
    while (at > 0 && at < text.size() && (text[at] & 0xc0) == 0x80);
    return at;
}

// Text set on the label counts at once, even before takeOver() has run. Otherwise the result
// leaves out what is still being composed.
const std::string& InputField::text() const { return label && label->text() != shown ? label->text() : content; }
void InputField::setText(std::string_view text) {
    if (label) {
        label->setText(text);
        return takeOver();
    }
    content = text;
    caret = content.size();
}
void InputField::takeOver() {
    // The comparison is with `shown` and not with `content`, because the label also contains the
    // composed text, which must not be mistaken for a change from outside.
    if (label->text() == shown)
        return;
    content = label->text();
    caret = content.size();
    composing.clear();
    show();
}
void InputField::setPlaceholder(std::string_view text) {
    placeholder = text;
    if (!hint && !placeholder.empty() && label)
        hint = &makeLabel("Placeholder", FAINT);
    if (hint)
        hint->setText(placeholder);
    if (label)
        show();
}
void InputField::show() {
    shown = content;
    // The caret itself stays in front of the composed text, as it counts bytes of `content`.
    shown.insert(caret, composing);
    label->setText(shown);
    if (hint)
        hint->node().setActive(shown.empty() && !writing);
    // Restarting the blinking makes the caret visible right after a change.
    blink = 0;
    moved = true;
}
void InputField::write(std::string_view typed) {
    for (std::size_t at = 0; at < typed.size();) {
        // Whole characters are inserted, so neither the limit nor the caret can split one.
        const std::size_t end = stepFrom(typed, at, 1);
        const std::string_view character = typed.substr(at, end - at);
        at = end;
        const unsigned char first = static_cast<unsigned char>(character[0]);
        // Control characters, such as line breaks, are dropped. The limit is checked again for
        // each character, so a long paste is cut off where the field is full.
        if (first < ' ' || first == 127 || (limit > 0 && charactersIn(content) >= std::size_t(limit)))
            continue;
        content.insert(caret, character);
        caret += character.size();
    }
}
void InputField::edit(int key) {
    // At the ends of the text these equal the caret, so Backspace and Delete erase nothing there.
    const std::size_t before = stepFrom(content, caret, -1), behind = stepFrom(content, caret, 1);
    switch (Key(key)) {
    case Key::Left: caret = before; break;
    case Key::Right: caret = behind; break;
    case Key::Home: caret = 0; break;
    case Key::End: caret = content.size(); break;
    case Key::Delete: content.erase(caret, behind - caret); break;
    case Key::Backspace:
        content.erase(before, caret - before);
        caret = before;
        break;
    case Key::Enter:
        // The field is deselected first, so a handler finds it finished and may select it again.
        select(false);
        submitted.call(*this);
        break;
    default: break;
    }
}

// --- Writing ---

void InputField::select(bool on) {
    if (writing == on)
        return;
    // This must be set before show(), which uses it to decide whether the placeholder is visible.
    writing = on;
    if (Input::present())
        Input::current().wantText(on);  // when the game ends it may be gone before the screens
    composing.clear();
    show();
    if (on)
        selected.call(*this);
}
void InputField::inputStep() {
    takeOver();
    if (!writing)
        return;
    Input& input = Input::current();
    const Ref<TouchArea> touched = Fingers::current().lastPressed();
    // A press on no area at all also counts as elsewhere.
    const bool elsewhere = !touched || &touched->node() != &node();
    if (input.wentDown(Key::Escape) || (elsewhere && std::any_of(input.touches().begin(), input.touches().end(), [](const Touch& touch) {
                                            return touch.phase == Touch::Began;
                                        }))) {
        input.use(Key::Escape);
        select(false);
        return;
    }
    // Without this, show() would restart the blinking at every step and the caret would not blink.
    if (input.typed().empty() && input.composing() == composing)
        return;
    for (const Input::Typed& typed : input.typed()) {
        if (typed.key == Key::None)
            write(typed.text);
        else if (composing.empty())
            edit(int(typed.key));  // otherwise the input method uses these keys
        // Enter, or a handler it called, may have ended the writing; the rest of the typing is
        // dropped then.
        if (!writing)
            return;
    }
    composing = input.composing();
    show();
}
void InputField::animationStep(float dt) {
    if (!writing)
        return;
    blink += dt;
    // Measuring is left until here, so several changes before this step cost one measurement.
    if (moved)
        placeCaret();
    const Canvas& canvas = Canvas::current();
    Input::current().wantText(true, Screen::current().toPixel(canvas.fromWorld(node().placement().point({caretPlace.x, caretPlace.y, 0}))));
}
void InputField::placeCaret() {
    moved = false;
    const Vec3 at = label->node().localPosition();
    // The text's left edge is that of the label plus a share of the free width. With 160 of room
    // and 100 printed, a centred pivot adds 30.
    const float left = at.x + label->area().low.x + (label->room().x - label->printed().x) * placeOf(label->pivot).x;
    caretPlace = {left + widthBefore(caret + composing.size()), at.y + label->area().centre().y - label->letterSize * 0.55f};
    composingFrom = composing.empty() ? caretPlace.x : left + widthBefore(caret);
}
float InputField::widthBefore(std::size_t byte) {
    const auto width = [&](std::string_view text) {
        measure.set(text, {label->letterSize, label->spacing, false, {}, {}});
        return measure.size().x;
    };
    const float all = width(shown), bar = width("|");  // a blank at the end has no width by itself
    // The bar is appended so that blanks before the caret count, and its own width is taken off
    // again.
    const float before = width(shown.substr(0, byte) + "|") - bar;
    // If the text measures 400 but is printed 200 wide, a caret at 100 moves to 50.
    return all > 0 ? before * label->printed().x / all : before;  // a long text is scaled down
}
void InputField::draw(Pen& pen) {
    if (!writing)
        return;
    const Picture& white = Pictures::current().white();
    const Vec2 caret{CARET_WIDTH, label->letterSize * 1.1f}, line{caretPlace.x - composingFrom, LINE_HEIGHT};
    // At 0.3 seconds the quotient is cut to 0 and the caret shows; at 0.7 it is 1 and the caret is
    // hidden.
    if (int(blink / BLINK) % 2 == 0)
        pen.picture(white, {caretPlace, caretPlace + caret}, {{}, {1, 1}}, label->colour);
    if (line.x > 0)
        pen.picture(white, {{composingFrom, caretPlace.y}, Vec2{composingFrom, caretPlace.y} + line}, {{}, {1, 1}}, label->colour);
}

void InputField::describe(Description<InputField>& d) {
    FIELDS(d, placeholder, limit, selected, submitted);
    d.field("text", &InputField::content);
    FIELDS(d, label);
}
