/*
 * Draws one picture, found by name or handed in by code. Setting a name only records it; the
 * lookup waits until drawing or measuring asks current(), and its result is kept until the next
 * setPicture(). The setters all end in the one that takes a pointer, which frees the widget's own
 * copy and resets the shared state.
 */
#include "engine/widgets/TextureWidget.h"
#include "engine/draw/Image.h"
#include "engine/draw/Pictures.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Pen.h"

TextureWidget::~TextureWidget() { delete own; }

void TextureWidget::setPicture(std::string_view picture) {
    // A picture that code gave under this name counts as found too, so it stays.
    if (name == picture && sought)
        return;
    setPicture(nullptr, picture);
    // The call above has marked the picture as found; without this line the name would never be
    // looked up.
    sought = false;
}
void TextureWidget::setPicture(const Picture* picture, std::string_view newName) {
    delete own;
    own = nullptr;
    name = newName;
    shown = picture;
    sought = true;
}
void TextureWidget::setPicture(const Image& image, std::string_view newName) {
    setPicture(static_cast<const Picture*>(nullptr), newName);
    if (!image.empty())
        shown = own = new Picture(image.width, image.height, Picture::RGBA, image.pixels);
}
const Picture* TextureWidget::current() const {
    if (!sought)
        shown = name.empty() ? nullptr : &Pictures::current().getSoon(name);
    sought = true;
    return shown;
}
void TextureWidget::takePictureSize() {
    if (const Picture* picture = current())
        size = {float(picture->width()), float(picture->height())};
}
Vec2 TextureWidget::room() const {
    // A complete size needs no picture, so measuring then doesn't start the lookup.
    const Picture* picture = size.x > 0 && size.y > 0 ? nullptr : current();
    return picture ? shapedSize(size, {float(picture->width()), float(picture->height())}) : size;
}
void TextureWidget::draw(Pen& pen) {
    const Picture* picture = current();
    if (!picture)
        return;
    const Area place = area();
    Area uv = part;
    if (cover) {
        const Vec2 room = place.size(), own{float(picture->width()) * uv.size().x, float(picture->height()) * uv.size().y};
        // The larger ratio fills both sides. A 100 by 100 picture in a room of 200 by 100 gets
        // scale 2, and uv keeps the full width but only the middle half of the height.
        const float scale = max(room.x / own.x, room.y / own.y);
        uv = Area::around(uv.centre(), {uv.size().x * room.x / (own.x * scale), uv.size().y * room.y / (own.y * scale)});
    }
    pen.picture(*picture, place, uv, colour);
}
void TextureWidget::describe(Description<TextureWidget>& d) {
    d.field("picture", &TextureWidget::name);
    FIELDS(d, cover);
}
