#pragma once
#include "engine/scene/Component.h"
class Label;
class Sprite;

// Shows an icon before each line of a tip that lists several items, such as "金币 x 500". A long list stands in two
// columns. The text doesn't change.
class TipIcons : public Component {
public:
    Vec2 illustrate(Label& text);  // after each change of the text; aligns and moves the label, and returns the size of all
    static void describe(Description<TipIcons>& d);

private:
    struct Line {  // made when first needed
        Ref<Sprite> icon;
        Ref<Label> words;  // its own copy, since a label can't print columns
    };
    Line& lineAt(std::size_t number);
    void place(std::size_t number, const std::string& picture, Vec3 at);
    Vec2 inOneColumn(Label& text, const std::vector<std::string>& pictures);
    Vec2 inTwoColumns(const Label& text, const std::vector<std::string>& pictures);
    std::vector<Line> lines;
};
