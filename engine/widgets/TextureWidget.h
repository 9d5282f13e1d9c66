#pragma once
#include "engine/widgets/Widget.h"

class Picture;
struct Image;

// Any texture on a screen: a file of the art folder by name, or a texture that code holds. Without a
// size it is as large as its pixels.
class TextureWidget : public Widget {
public:
    bool cover = false;         // fills its size whole and unstretched; what sticks out is cut off
    Area part{{0, 0}, {1, 1}};  // of the texture, from its top left; beyond 1 it repeats

    ~TextureWidget() override;
    const std::string& picture() const { return name; }
    void setPicture(std::string_view name);                               // "pictures/sky_meadow"; "": none
    void setPicture(const Picture* picture, std::string_view name = {});  // must last as long as it is shown
    void setPicture(const Image& image, std::string_view name = {});      // a downloaded one
    void takePictureSize();

    Vec2 room() const override;
    void draw(Pen& pen) override;
    static void describe(Description<TextureWidget>& d);

private:
    const Picture* current() const;
    std::string name;
    mutable const Picture* shown = nullptr;
    mutable bool sought = false;  // by name
    Picture* own = nullptr;
};
