#pragma once
#include "engine/widgets/Widget.h"

class Picture;
struct Image;

// Shows a texture: a file of the art folder by its name, or one that code provides. Without a size, each pixel is one
// unit.
class TextureWidget : public Widget {
public:
    bool cover = false;         // fills its size without distortion, and is cropped
    Area part{{0, 0}, {1, 1}};  // of the texture, from its top left; it repeats beyond 1

    ~TextureWidget() override;
    const std::string& picture() const { return name; }
    void setPicture(std::string_view name);                               // "pictures/title"; an empty name draws nothing
    void setPicture(const Picture* picture, std::string_view name = {});  // must outlive its use
    void setPicture(const Image& image, std::string_view name = {});      // copies it
    void takePictureSize();

    Vec2 room() const override;
    void draw(Pen& pen) override;
    static void describe(Description<TextureWidget>& d);

private:
    const Picture* current() const;
    std::string name;
    mutable const Picture* shown = nullptr;
    mutable bool sought = false;  // looked up by its name already
    Picture* own = nullptr;
};
