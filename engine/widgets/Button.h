#pragma once
#include "engine/scene/Handlers.h"
#include "engine/widgets/TouchArea.h"
#include <optional>

class Label;
class Sprite;

// A button: <Button text="出发" picture="btn_yellow" size="300 110" click="HeroScreen.OnStart"/>. It creates its Sprite,
// and its Label on the child "Label", unless the template has them.
//
// Each state has a sprite: `picture`, and the same name with _hover, _pressed or _disabled appended, unless another one
// is named. If the atlas lacks it, the button and its children are tinted instead. Changing the Sprite's picture changes
// the button's. A disabled button ignores touches but still blocks them.
class Button : public TouchArea {
public:
    Handlers clicked;  // click="…". A method may take the Button&
    std::string hoverPicture, pressedPicture, disabledPicture;
    Colour hoverTint, pressedTint{0.8f, 0.8f, 0.85f}, disabledTint{0.6f, 0.6f, 0.65f};
    float pressedScale = 0.95f;
    float textSize = 0;  // font size of the label that it creates; 0: follows from the button's height

    bool isEnabled() const { return usable; }
    void setEnabled(bool enabled);
    const std::string& picture() const { return normalPicture; }
    void setPicture(std::string_view picture);  // for all states
    std::string_view text() const;              // of its label; empty without one
    void setText(std::string_view text);

    Area touched() const override;  // as large as at rest: a still finger on the rim stays on it while it shrinks
    void created() override;
    void disabled() override;
    void animationStep(float dt) override;
    void press(bool down) override;
    void slide(bool inside) override;
    void hover(bool over) override;
    void click() override;
    static void describe(Description<Button>& d);

protected:
    Ref<Sprite> sprite;  // shows the states; may be on another node
    Ref<Label> label;
    void showLook();
    void rimCaptions(Colour rim);

private:
    enum Look { Normal, Hover, Pressed, Disabled };
    void makeSprite();
    void makeLabel();
    std::string_view pictureOf(Look look);
    void showPressed(float pressed);
    float shrunk() const;
    std::string words, normalPicture, shownPicture;  // shownPicture: the one last set on the sprite
    std::string derivedPicture;                      // kept, so that a press allocates nothing
    std::optional<Colour> shownRim;                  // the outline last given to the captions of the layout
    bool usable = true, held = false, hovered = false, ownLabel = false, made = false;
    float pressed = 0;  // 0 to 1: how far it is drawn pressed
    Vec3 restScale{1, 1, 1}, shownScale{1, 1, 1};
};
