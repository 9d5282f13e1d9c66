#pragma once
#include "engine/widgets/Widget.h"

struct Cutout;

// A picture of the atlases by its name. One with borders keeps them when it is stretched. Without a
// size it is as large as it was drawn; with a width alone the height follows.
class Sprite : public Widget {
public:
    enum class Fill { Right, Left, Up, Down, Clockwise, CounterClockwise };
    float fill = 1;          // how much of it is shown, as a bar or a clock does. One with borders gets shorter
    Fill way = Fill::Right;  // the direction in which it grows
    bool mirrored = false;   // left and right changed
    bool keepShape = false;  // as large as fits into its size without being stretched

    const std::string& picture() const { return name; }
    void setPicture(std::string_view picture, std::string_view atlas = {});  // "": nothing is seen
    const std::string& atlas() const { return from; }
    void takePictureSize();  // `size` becomes that of the picture as it was drawn

    Vec2 room() const override;
    void draw(Pen& pen) override;
    static void describe(Description<Sprite>& d);

private:
    const Cutout* cutout() const;
    Area seenArea() const;
    void drawNine(Pen& pen, const Cutout& cutout, Area place) const;
    void drawCut(Pen& pen, const Cutout& cutout, Area place) const;
    void drawClock(Pen& pen, const Cutout& cutout, Area place) const;

    std::string name, from;
    mutable const Cutout* found = nullptr;
    mutable int version = 0;  // of the atlases, when it was found
};
constexpr const char* namesOf(Sprite::Fill) { return "right left up down clockwise counterClockwise"; }
