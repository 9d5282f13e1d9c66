#pragma once
#include "engine/scene/Handlers.h"
#include "engine/widgets/TextLayout.h"
#include "engine/widgets/TouchArea.h"

class Label;

// A text field of one line. A tap selects it; a touch elsewhere, Enter or the back key deselects it.
//
// Its text is that of its label, so setting the label's text changes the field. It creates the label (child "Label") and
// its Sprite unless the template has them. Typed markup and line breaks have no effect.
class InputField : public TouchArea {
public:
    int limit = 0;       // of characters; 0: none
    Handlers selected;   // called when it is selected
    Handlers submitted;  // called when the player presses Enter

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
    void draw(Pen& pen) override;  // the caret, and a line under what an input method is composing
    static void describe(Description<InputField>& d);

private:
    Label& makeLabel(const char* name, Colour colour);
    void write(std::string_view typed);
    void edit(int key);
    void show();
    void takeOver();  // takes over the text that code has set on the label
    float widthBefore(std::size_t byte);
    void placeCaret();
    Ref<Label> label, hint;
    std::string placeholder, content, composing, shown;  // shown: the text last set on the label
    std::size_t caret = 0;                               // in bytes of the content
    TextLayout measure;
    Vec2 caretPlace;  // its lower end, relative to the node
    float composingFrom = 0, blink = 0;
    bool writing = false, moved = false;
};
