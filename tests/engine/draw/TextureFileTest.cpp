#include "engine/draw/TextureFile.h"
#include "engine/draw/Picture.h"
#include "tests/engine/draw/SampleFolder.h"
#include "tests/engine/draw/Studio.h"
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

TEST_CASE_FIXTURE(Studio, "a texture file is read in place of the PNG beside it, and unpacked on its way to the GPU") {
    SampleFolder samples;
    samples.write("sign.texture", head(2, 1) + packed(PIXELS));
    const std::unique_ptr<Picture> picture(Picture::fromFile(samples.folder + "/sign.png"));
    REQUIRE(picture);
    CHECK(picture->width() == 2);
    block({0, 0, 10}, Block::WHITE).item.picture = picture.get();
    draw();
    CHECK(picture->onGpu());
    CHECK(picture->patches().of({{0, 0}, {1, 1}}).opaque);
    CHECK(alike(at({38, 80}), {0x10 / 255.0f, 0x20 / 255.0f, 0x30 / 255.0f}));
}
TEST_CASE("a texture file gives its pixels bit by bit, and clear ones after its end") {
    SampleFolder samples;
    samples.write("sign.texture", head(2, 1) + packed(PIXELS));
    TextureFile texture(samples.folder + "/sign.texture");
    REQUIRE(texture.width == 2);
    std::string pixels(PIXELS.size() + 4, 'x');
    for (std::size_t i = 0; i < pixels.size(); i += 4)
        texture.read(reinterpret_cast<std::uint8_t*>(&pixels[i]), 4);
    CHECK(pixels == PIXELS + std::string(4, 0));
}
TEST_CASE("a damaged texture file has no size") {
    SampleFolder samples;
    const auto refused = [&](const std::string& bytes) {
        samples.write("bad.texture", bytes);
        return TextureFile(samples.folder + "/bad.texture").width == 0;
    };
    const std::string good = head(2, 1) + packed(PIXELS);
    CHECK_FALSE(refused(good));
    CHECK(refused(head(3, 1) + packed(PIXELS)));
    CHECK(refused(head(0, 1) + packed(PIXELS)));
    CHECK(refused("PNG1" + good.substr(4)));
    for (std::size_t size = 0; size < good.size(); ++size)
        CHECK(refused(good.substr(0, size)));
}
