#pragma once
#include <cstdint>
#include <string>
#include <vector>

// A texture in the form that the GPU takes: colours multiplied by alpha, with all mipmaps, largest first. It is read several
// times faster than a PNG. The art programs write one beside each PNG (art/kit/png.py).
struct TextureFile {
    int width = 0, height = 0;
    std::vector<std::uint8_t> pixels;

    static TextureFile read(const std::string& name);           // no pixels when it is missing or damaged
    static std::size_t sizeWithMipmaps(int width, int height);  // in bytes
};
