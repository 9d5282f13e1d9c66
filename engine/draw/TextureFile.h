#pragma once
#include <cstdint>
#include <string>
#include <vector>

struct ZSTD_DCtx_s;

// A texture in the form that the GPU takes: colours multiplied by alpha, with all mipmaps, largest first. The art programs
// write one beside each PNG (art/kit/png.py). It stays compressed in memory and is unpacked bit by bit on its way to the GPU,
// which is several times faster than reading a PNG and needs no second copy of the pixels.
class TextureFile {
public:
    explicit TextureFile(const std::string& name);
    ~TextureFile();
    TextureFile(const TextureFile&) = delete;

    int width = 0, height = 0;                        // 0: it is missing or damaged
    void read(std::uint8_t* into, std::size_t size);  // the next pixels; clear ones where the file is damaged

private:
    std::vector<char> content;
    std::size_t place = 0;
    ZSTD_DCtx_s* context = nullptr;
};
