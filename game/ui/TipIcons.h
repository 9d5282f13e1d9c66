#pragma once
#include "engine/scene/Component.h"
class Label;
class Sprite;

// Shows an icon before each line of a tip that lists several items, such as "金币 x 500". The text doesn't change.
class TipIcons : public Component {
public:
    // Call it after each change of the text. It aligns and moves the label, and returns the width that the icons add.
    float illustrate(Label& text);
    static void describe(Description<TipIcons>& d);

private:
    Sprite& iconOf(std::size_t line);
    std::vector<Ref<Sprite>> icons;  // one for each line; made when first needed
};
