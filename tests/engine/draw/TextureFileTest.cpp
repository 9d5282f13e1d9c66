#include "engine/draw/TextureFile.h"
#include "engine/draw/Picture.h"
#include "tests/engine/draw/SampleFolder.h"
#include <doctest/doctest.h>
#include <memory>
#include <zstd.h>

// Two pixels wide and one high, so with a single mipmap
static const std::string PIXELS = "\x10\x20\x30\xff\x50\x60\x70\xff\x30\x40\x50\xff";

static std::string packed(const std::string& pixels) {
    std::string bytes(ZSTD_compressBound(pixels.size()), 0);
    bytes.resize(ZSTD_compress(bytes.data(), bytes.size(), pixels.data(), pixels.size(), 1));
    return bytes;
}
static std::string head(int width, int height) { return "TEX1" + std::string{char(width), 0, 0, 0, char(height), 0, 0, 0}; }

TEST_CASE("a texture file holds all sizes of a picture, and is read in place of the PNG beside it") {
    SampleFolder samples;
    samples.write("sign.texture", head(2, 1) + packed(PIXELS));
    const TextureFile texture = TextureFile::read(samples.folder + "/sign.texture");
    CHECK(texture.width == 2);
    CHECK(std::string(texture.pixels.begin(), texture.pixels.end()) == PIXELS);

    const std::unique_ptr<Picture> picture(Picture::fromFile(samples.folder + "/sign.png"));
    REQUIRE(picture);
    CHECK(picture->width() == 2);
    CHECK(picture->patches().of({{0, 0}, {1, 1}}).opaque);
}
TEST_CASE("damaged texture files have no pixels") {
    SampleFolder samples;
    const auto empty = [&](const std::string& bytes) {
        samples.write("bad.texture", bytes);
        return TextureFile::read(samples.folder + "/bad.texture").pixels.empty();
    };
    CHECK(empty(""));
    CHECK(empty(head(2, 1)));
    CHECK(empty(head(3, 1) + packed(PIXELS)));
    CHECK(empty(head(0, 1) + packed(PIXELS)));
    CHECK(empty("PNG1" + (head(2, 1) + packed(PIXELS)).substr(4)));
    const std::string good = head(2, 1) + packed(PIXELS);
    for (std::size_t size = 0; size < good.size(); ++size)
        CHECK(empty(good.substr(0, size)));
}
