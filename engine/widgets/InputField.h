#pragma once
#include "engine/scene/Handlers.h"
#include "engine/widgets/TextLayout.h"
#include "engine/widgets/TouchArea.h"

class Label;

// One line that the player writes. A tap selects it; a touch elsewhere, Enter or the back key leaves it.
//
// Its text is that of its label: what code gives the label is in the field. It makes the label (child
// "Label") and its Sprite unless the template has one. Typed markup and line breaks have no effect.
class InputField : public TouchArea {
public:
    int limit = 0;       // characters; 0: any number
    Handlers selected;   // before the first letter is written
    Handlers submitted;  // the player has pressed Enter

    const std::string& text() const;
    void setText(std::string_view text);
    void setPlaceholder(std::string_view text);  // shown while it is empty and not selected
    void select(bool on);
    bool isSelected() const { return writing; }

    void created() override;
    void disabled() override { select(false); }
    void click() override { select(true); }
    void inputStep() override;
    void animationStep(float dt) override;
    void draw(Pen& pen) override;  // the caret, and a line under what is being composed
    static void describe(Description<InputField>& d);

private:
    Label& makeLabel(const char* name, Colour colour);
    void write(std::string_view typed);
    void edit(int key);
    void show();
    void takeOver();  // of a text that code gave to the label
    float widthBefore(std::size_t byte);
    void placeCaret();
    Ref<Label> label, hint;
    std::string placeholder, content, composing, shown;  // shown: what the label was given
    std::size_t caret = 0;                               // bytes of the content before it
    TextLayout measure;
    Vec2 caretPlace;  // its lower end, from the node's place
    float composingFrom = 0, blink = 0;
    bool writing = false, moved = false;
};
