#include "engine/draw/Pictures.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Font.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/TextureWidget.h"
#include "tests/content/AllTemplates.h"

TEST_CASE_FIXTURE(AllTemplates, "every picture that a screen names is made") {
    Pictures pictures("build/art");
    Atlases atlases(pictures, &files);
    std::set<std::string> known{""};
    for (const std::string& file : files.list("art/pictures"))
        if (file.ends_with(".json"))
            for (const std::string& picture : atlases.names(file.substr(0, file.size() - 5)))
                known.insert(picture);
    each([&](Node& copy) {
        copy.eachBelow<Sprite>([&](Sprite& sprite) {
            if (!known.contains(sprite.picture()))
                FAIL_CHECK(name << ": no picture " << sprite.picture());
        });
        copy.eachBelow<TextureWidget>([&](TextureWidget& widget) {
            if (!widget.picture().empty() && !art.contains(widget.picture() + ".png"))
                FAIL_CHECK(name << ": no picture " << widget.picture());
        });
    });
}
TEST_CASE_FIXTURE(AllTemplates, "the typeface has every character that a screen writes") {
    Font font(files.path("art/fonts/smiley.ttf"));
    each([&](Node& copy) {
        copy.eachBelow<Label>([&](Label& label) {
            for (const Font::Glyph& glyph : font.shape(label.text()))
                if (glyph.id == 0 && label.text()[std::size_t(glyph.at)] != '\n')
                    FAIL_CHECK(name << ": \"" << label.text() << "\" has a character without a letter");
        });
    });
}
