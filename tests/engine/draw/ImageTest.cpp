#include "engine/draw/Image.h"
#include "engine/draw/Pictures.h"
#include <cstdio>
#include <doctest/doctest.h>
#include <filesystem>
#include <random>
#include <unistd.h>

static Image sample() {
    Image image{40, 30, {}};
    // 251 is prime, so the values run through 0 to 250 before they repeat, and neighbouring rows
    // of 160 bytes differ. Swapped channels, shifted rows or a lost alpha would show.
    for (int i = 0; i < 40 * 30 * 4; ++i)
        image.pixels.push_back(std::uint8_t(i * 7 % 251));
    return image;
}
TEST_CASE("a picture survives its way through a PNG file") {
    const Image image = sample(), back = Image::fromPng(image.toPng().data(), image.toPng().size());
    CHECK(back.width == 40);
    CHECK(back.pixels == image.pixels);
}
TEST_CASE("damaged PNG files end in an empty picture or in a whole one") {
    const std::vector<std::uint8_t> good = sample().toPng();
    std::mt19937 random(7);
    for (int round = 0; round < 2000; ++round) {
        std::vector<std::uint8_t> bad = good;
        if (round % 2)
            bad.resize(random() % bad.size());
        for (unsigned flips = random() % 4; !bad.empty() && flips; --flips)
            bad[random() % bad.size()] = std::uint8_t(random());
        const Image image = Image::fromPng(bad.data(), bad.size());
        // An empty picture passes as well, since 0 × 0 × 4 is 0. What may not happen is a size
        // that the pixels don't fill.
        REQUIRE(image.pixels.size() == std::size_t(image.width * image.height) * 4);
    }
}
TEST_CASE("a small file that claims a vast picture is refused before memory is taken") {
    std::vector<std::uint8_t> vast = sample().toPng();
    const std::uint8_t header[] = {0, 0, 0x20, 0, 0, 0, 0x20, 0, 8, 6, 0, 0, 0, 0x72, 0xaa, 0xca, 0x59};  // 8192 × 8192 and its check sum
    // Offset 16 skips the eight bytes of signature and the length and name of the header chunk. As
    // the check sum fits, only the size can be the reason to refuse: 8192 × 8192 × 4 bytes would
    // be 256 MiB.
    std::copy(std::begin(header), std::end(header), vast.begin() + 16);
    CHECK(Image::fromPng(vast.data(), vast.size()).empty());
}
TEST_CASE("missing and damaged pictures have a stand-in, and others go on") {
    // The process id keeps test runs at the same time out of each other's folder.
    const std::string folder = std::filesystem::temp_directory_path() / ("pictures" + std::to_string(getpid()));
    std::filesystem::create_directories(folder);
    sample().toFile(folder + "/good.png");
    std::FILE* file = std::fopen((folder + "/bad.png").c_str(), "wb");
    std::fputs("no picture", file);
    std::fclose(file);
    Pictures pictures(folder);
    // Empty on purpose: doctest runs the whole case once for each subcase, and this run does
    // without prepare().
    SUBCASE("read when they are needed") {}
    SUBCASE("read ahead, and asked for at any moment of it") {
        for (const char* name : {"good", "bad", "missing", "good.png"})
            pictures.prepare(name);
    }
    CHECK(pictures.get("good").width() == 40);
    CHECK(&pictures.get("good.png") == &pictures.get("good"));
    CHECK(&pictures.get("bad") == &pictures.get("missing"));
    CHECK(!pictures.find("bad"));
    std::filesystem::remove_all(folder);
}
