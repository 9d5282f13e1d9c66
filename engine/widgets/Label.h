#pragma once
#include "engine/widgets/Font.h"
#include "engine/widgets/TextLayout.h"
#include "engine/widgets/Widget.h"

// A text. In a template, `size` is the font size; a `box` wraps its lines and shrinks it until it fits. Light text
// automatically gets a dark outline, so that it is legible on any background.
class Label : public Widget {
public:
    static constexpr Colour BY_ITSELF{0, 0, 0, -1};
    enum class Align { AsPivot, Left, Centre, Right };

    float letterSize = 28;
    float spacing = 0;  // between letters
    bool marks = true;  // "[ff8000]orange[-]", "[s]struck[/s]"; off for what a player has typed
    Align align = Align::AsPivot;
    Colour outline = BY_ITSELF;  // a = 0: none
    Colour shadow{0, 0, 0, 0};   // a little below the letters

    const std::string& text() const { return words; }
    void setText(std::string_view text);  // costs nothing when it is the same
    Vec2 printed() const;                 // the size of the text itself
    Vec2 room() const override;
    void draw(Pen& pen) override;

    static void describe(Description<Label>& d);

private:
    const TextLayout& layOut() const;
    Vec2 side() const;  // the point of the text that is aligned with the same point of its bounds
    void findLetters(const Pen& pen);
    void drawLetters(Pen& pen, Vec2 from, Colour fill, Colour rim) const;
    void drawStrikes(Pen& pen, Vec2 from, Colour fill) const;
    Colour colourOf(int number, Colour own) const;

    std::string words;
    mutable TextLayout layout;
    std::vector<const Font::Letter*> letters;  // of the layout, in the same order
    int lettersOf = 0, cleaned = 0;            // the layout's version and the font's
    int pixels = 0;                            // the size in which they were rendered
    float pixelsBefore = 0;                    // the size needed in the last frame
};
constexpr const char* namesOf(Label::Align) { return "pivot left centre right"; }
