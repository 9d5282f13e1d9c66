#include "tests/engine/draw/SampleFolder.h"
#include "tests/engine/draw/Studio.h"
#include <filesystem>

// Paints the file anew: then the screen tells whether it was read again.
static void paint(SampleFolder& samples, const std::string& name, Colour colour) {
    const Image image{1, 1, {std::uint8_t(colour.r * 255), std::uint8_t(colour.g * 255), std::uint8_t(colour.b * 255), 255}};
    const std::vector<std::uint8_t> png = image.toPng();
    samples.write(name + ".png", {png.begin(), png.end()});
}

TEST_CASE_FIXTURE(Studio, "tidying releases the pictures that are out of use, and they come back when they are drawn") {
    SampleFolder samples;
    Pictures own(samples.folder);
    paint(samples, "sign", Block::RED);
    block({0, 0, 10}, Block::WHITE).item.picture = &own.get("sign");
    draw();
    paint(samples, "sign", Block::GREEN);
    own.tidy();

    Colour expected = Block::GREEN;
    SUBCASE("not drawn meanwhile") { own.pass(1); }
    SUBCASE("drawn meanwhile") { draw(); own.pass(1); expected = Block::RED; }
    SUBCASE("prepared meanwhile") { own.prepare("sign"); own.pass(1); expected = Block::RED; }
    SUBCASE("released, and then read ahead") { own.pass(1); own.prepare("sign"); own.get("sign"); }
    SUBCASE("its file has gone") { own.pass(1); std::filesystem::remove(samples.folder + "/sign.png"); expected = {0, 0, 0}; }
    draw();
    CHECK(alike(at({45, 80}), expected));
}
