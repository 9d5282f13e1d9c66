#pragma once
#include "engine/scene/Handlers.h"
#include "engine/widgets/TouchArea.h"

class Label;
class Sprite;

// A button. <Button text="出发" picture="btn_yellow" size="300 110" click="HeroScreen.OnStart"/> is whole by
// itself: it makes its Sprite and, on a child called "Label", its text, unless the template has one.
//
// Its looks are pictures: `picture`, and those that the atlas has under that name with _hover, _pressed and
// _disabled behind it, unless others are named. Without such a sprite, the tint colours the button and all
// below it. Changing the Sprite's picture changes the button's.
// A disabled button ignores touches, but still covers what lies under it.
class Button : public TouchArea {
public:
    Handlers clicked;  // click="…". A method may take the Button&
    std::string hoverPicture, pressedPicture, disabledPicture;
    Colour hoverTint, pressedTint{0.8f, 0.8f, 0.85f}, disabledTint{0.6f, 0.6f, 0.65f};
    float pressedScale = 0.95f;
    float textSize = 0;  // of the text that it makes; 0: by its height

    bool isEnabled() const { return usable; }
    void setEnabled(bool enabled);
    const std::string& picture() const { return normalPicture; }
    void setPicture(std::string_view picture);  // for all looks, as far as the atlas has them
    std::string_view text() const;              // of its label, "" without one
    void setText(std::string_view text);

    void created() override;
    void disabled() override;
    void animationStep(float dt) override;
    void press(bool down) override;
    void slide(bool inside) override;
    void hover(bool over) override;
    void click() override;
    static void describe(Description<Button>& d);

protected:
    Ref<Sprite> sprite;  // tinted and changed; may be another one than that on the node
    Ref<Label> label;
    void showLook();

private:
    enum Look { Normal, Hover, Pressed, Disabled };
    void makeSprite();
    void makeLabel();
    std::string_view pictureOf(Look look);
    void showPressed(float pressed);
    std::string words, normalPicture, shownPicture;  // shown: what the sprite was given last
    std::string derivedPicture;                      // kept, so that a press allocates nothing
    bool usable = true, held = false, hovered = false, ownLabel = false, made = false;
    float pressed = 0;  // 0 to 1, how far it is shown
    Vec3 restScale{1, 1, 1}, shownScale{1, 1, 1};
};
