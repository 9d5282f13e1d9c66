#include "engine/widgets/Button.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Fingers.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"

static constexpr const char* USUAL_PICTURE = "btn_green";
static constexpr Vec2 USUAL_SIZE{260, 96};
static constexpr float TEXT_PER_HEIGHT = 0.4f, SMALLEST_TEXT = 26;
static constexpr float TEXT_RISE = 4;       // units: the face of the picture is higher than its centre
static constexpr float PRESS_TIME = 0.06f;  // seconds until it is wholly down

// The outline colour of the text, which matches the colour of the picture.
static Colour rimOn(std::string_view picture) {
    struct Tone {
        const char* name;
        Colour rim;
    };
    static constexpr Tone TONES[] = {{"green", {0.08f, 0.28f, 0.10f}}, {"yellow", {0.43f, 0.20f, 0.02f}}, {"blue", {0.05f, 0.20f, 0.45f}},
                                     {"red", {0.39f, 0.06f, 0.13f}},   {"purple", {0.22f, 0.09f, 0.45f}}, {"grey", {0.25f, 0.29f, 0.38f}}};
    for (const Tone& tone : TONES)
        if (picture.find(tone.name) != picture.npos)
            return tone.rim;
    return Label::BY_ITSELF;
}

// Whether the picture has borders, so that it can be stretched to any size.
static bool stretches(const std::string& picture) {
    const Cutout* cutout = Atlases::present() ? Atlases::current().find(picture) : nullptr;
    return cutout && cutout->borders.left > 0;
}

void Button::created() {
    made = true;
    if (!sprite)
        sprite = node().component<Sprite>();
    if (!sprite && (!normalPicture.empty() || !words.empty()))
        makeSprite();
    if (sprite) {
        if (normalPicture.empty())
            normalPicture = sprite->picture();
        shownPicture = sprite->picture();
    }
    if (!label)
        label = node().component<Label>();
    if (Ref<Node> below = node().child("Label"); below && !label)
        label = below->component<Label>();
    if (!words.empty())
        setText(words);
    restScale = shownScale = node().localScale();
    showLook();
}
void Button::makeSprite() {
    sprite = node().add<Sprite>();
    sprite->depth = depth;
    sprite->pivot = pivot;
    if (normalPicture.empty())
        normalPicture = USUAL_PICTURE;
    sprite->size = size == Vec2{} && stretches(normalPicture) ? USUAL_SIZE : size;
    sprite->setPicture(normalPicture);
}
void Button::makeLabel() {
    Node* below = new Node("Label");
    below->setParent(node());
    const Area face = TouchArea::touched();
    below->setLocalPosition({face.centre().x, face.centre().y + TEXT_RISE, 0});
    label = below->add<Label>();
    label->depth = sprite ? sprite->depth : depth;
    label->letterSize = textSize > 0 ? textSize : max(face.size().y * TEXT_PER_HEIGHT, SMALLEST_TEXT);
    label->size = {face.size().x * 0.9f, 0};
    ownLabel = true;
    showLook();
}
std::string_view Button::text() const { return label ? std::string_view(label->text()) : std::string_view(words); }
void Button::setText(std::string_view text) {
    words = text;
    if (!made)
        return;  // created() does it when the screen is shown
    if (!label && !text.empty())
        makeLabel();
    if (label)
        label->setText(text);
}

// --- Looks ---

void Button::setPicture(std::string_view picture) {
    normalPicture = picture;
    hoverPicture.clear();
    pressedPicture.clear();
    disabledPicture.clear();
    if (sprite)
        shownPicture = sprite->picture();  // otherwise showLook() would take it for a change by other code
    showLook();
}
std::string_view Button::pictureOf(Look look) {
    if (look == Normal)
        return normalPicture;
    const std::string& named = look == Hover ? hoverPicture : look == Pressed ? pressedPicture : disabledPicture;
    if (!named.empty() || normalPicture.empty())
        return named;
    derivedPicture.assign(normalPicture).append(look == Hover ? "_hover" : look == Pressed ? "_pressed" : "_disabled");
    return Atlases::present() && Atlases::current().find(derivedPicture, sprite->atlas()) ? derivedPicture : std::string_view();
}
void Button::showLook() {
    const Look look = !usable ? Disabled : held ? Pressed : hovered ? Hover : Normal;
    bool tinted = true;
    if (sprite) {
        if (sprite->picture() != shownPicture)
            normalPicture = sprite->picture();
        const std::string_view picture = pictureOf(look);
        tinted = picture.empty();
        sprite->setPicture(tinted ? normalPicture : picture, sprite->atlas());
        shownPicture = sprite->picture();
    }
    rimCaptions(rimOn(look == Disabled && !tinted ? "grey" : normalPicture));
    const Colour tints[] = {{}, hoverTint, pressedTint, disabledTint};
    node().component<Widget>()->shade = tinted ? tints[look] : Colour{};
}

// Those of the layout, too, as far as it gives them an outline. What other code has set since then stays.
void Button::rimCaptions(Colour rim) {
    if (ownLabel && label)
        label->outline = rim;
    if (rim == Label::BY_ITSELF || shownRim == rim)
        return;
    node().eachBelow<Label>([&](Label& caption) {
        const bool follows = shownRim ? caption.outline == *shownRim : caption.outline.a > 0;
        if (follows && caption.node().componentAbove<Button>().get() == this)
            caption.outline = rim;
    });
    shownRim = rim;
}

void Button::animationStep(float dt) {
    const float wanted = held ? 1 : 0;
    if (pressed != wanted)
        showPressed(held ? min(pressed + dt / PRESS_TIME, 1.0f) : max(pressed - dt / PRESS_TIME, 0.0f));
}
float Button::shrunk() const { return mix(1, pressedScale, pressed); }
Area Button::touched() const {
    const Area now = TouchArea::touched();
    return {now.low * (1 / shrunk()), now.high * (1 / shrunk())};
}
// Other code may scale the button, too. What it has set last is the size at rest.
void Button::showPressed(float now) {
    if (!(node().localScale() == shownScale))
        restScale = node().localScale();
    pressed = now;
    shownScale = restScale * shrunk();
    node().setLocalScale(shownScale);
    if (ownLabel && label) {
        const Vec3 at = label->node().localPosition();
        label->node().setLocalPosition({at.x, TouchArea::touched().centre().y + TEXT_RISE * (1 - pressed), at.z});
    }
}

// --- Answers ---

void Button::setEnabled(bool enabled) {
    usable = enabled;
    showLook();
}
void Button::press(bool down) {
    held = down && usable;
    showLook();
}
void Button::slide(bool inside) { press(inside); }
void Button::hover(bool over) {
    hovered = over;
    showLook();
}
void Button::click() {
    if (!usable)
        return;
    if (Fingers::present())
        Fingers::current().clicked.call(*this);
    clicked.call(*this);
}
void Button::disabled() {  // hidden or switched off while a finger holds it
    held = hovered = false;
    showPressed(0);
    showLook();
}

void Button::describe(Description<Button>& d) {
    d.field("text", &Button::words);
    d.field("picture", &Button::normalPicture);
    d.field("click", &Button::clicked);
    FIELDS(d, hoverPicture, pressedPicture, disabledPicture, hoverTint, pressedTint, disabledTint, pressedScale, textSize);
    d.field("enabled", &Button::usable);
    FIELDS(d, sprite, label);
}
