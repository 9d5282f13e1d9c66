#include "engine/draw/TextureFile.h"
#include <algorithm>
#include <cstdio>
#include <cstring>
#include <memory>
#include <zstd.h>

static constexpr char MARK[4] = {'T', 'E', 'X', '1'};
static constexpr std::uint32_t LARGEST = 8192;  // pixels to a side

std::size_t TextureFile::sizeWithMipmaps(int width, int height) {
    std::size_t pixels = std::size_t(width) * std::size_t(height);
    while (width > 1 || height > 1) {
        width = std::max(width / 2, 1);
        height = std::max(height / 2, 1);
        pixels += std::size_t(width) * std::size_t(height);
    }
    return pixels * 4;
}

static std::vector<char> contentOf(const std::string& name) {
    const std::unique_ptr<std::FILE, int (*)(std::FILE*)> file(std::fopen(name.c_str(), "rb"), std::fclose);
    if (!file || std::fseek(file.get(), 0, SEEK_END) != 0)
        return {};
    std::vector<char> content(std::size_t(std::max(std::ftell(file.get()), 0L)));
    std::rewind(file.get());
    content.resize(std::fread(content.data(), 1, content.size(), file.get()));
    return content;
}
TextureFile TextureFile::read(const std::string& name) {
    struct Head {
        char mark[4];
        std::uint32_t width, height;
    } head;
    const std::vector<char> content = contentOf(name);
    if (content.size() < sizeof head)
        return {};
    std::memcpy(&head, content.data(), sizeof head);
    if (std::memcmp(head.mark, MARK, sizeof MARK) != 0 || head.width - 1 >= LARGEST || head.height - 1 >= LARGEST)
        return {};
    TextureFile texture{int(head.width), int(head.height), {}};
    const std::size_t size = sizeWithMipmaps(texture.width, texture.height), packedSize = content.size() - sizeof head;
    const char* const packed = content.data() + sizeof head;
    if (ZSTD_getFrameContentSize(packed, packedSize) != size)
        return {};
    texture.pixels.resize(size);
    return ZSTD_decompress(texture.pixels.data(), size, packed, packedSize) == size ? texture : TextureFile{};
}
