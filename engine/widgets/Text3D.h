#pragma once
#include "engine/draw/Drawable.h"
#include "engine/widgets/TextLayout.h"

class Picture;

// A text in the world: the word on a sign, the level over an enemy's head. It reads correctly when seen along its node's z
// axis. Use it for texts that seldom change, because any change other than alpha renders a new texture.
class Text3D : public Drawable {
public:
    float size = 10;  // of a letter, in the node's units
    Colour colour, outline{0.13f, 0.18f, 0.4f, 1};
    bool facing = false;  // always faces the camera

    ~Text3D() override;
    const std::string& text() const { return words; }
    void setText(std::string_view text) {
        if (words != text)
            words = text;
    }

    void draw(DrawList& list) override;
    static void describe(Description<Text3D>& d);

private:
    void paint();
    std::string words;
    TextLayout layout;
    int painted = 0;                 // the layout's version
    Colour paintedFill, paintedRim;  // colours of that texture
    Picture* picture = nullptr;
};
