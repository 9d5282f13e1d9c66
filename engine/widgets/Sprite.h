#pragma once
#include "engine/widgets/Widget.h"

struct Cutout;

// A sprite of an atlas, by its name. If it has borders, only the part between them is stretched. Without a size it has
// its original one; with only one side given, the other follows.
class Sprite : public Widget {
public:
    enum class Fill { Right, Left, Up, Down, Clockwise, CounterClockwise };
    float fill = 1;          // the visible fraction, for bars and clocks. A sprite with borders is shortened instead of cut
    Fill way = Fill::Right;  // the direction in which it grows
    bool mirrored = false;   // flipped horizontally
    bool keepShape = false;  // fits into its size without distortion

    const std::string& picture() const { return name; }
    void setPicture(std::string_view picture, std::string_view atlas = {});  // an empty name draws nothing
    const std::string& atlas() const { return from; }
    void takePictureSize();  // sets `size` to the original size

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
    mutable int version = 0;  // of the atlases, when the cutout was looked up
};
constexpr const char* namesOf(Sprite::Fill) { return "right left up down clockwise counterClockwise"; }
