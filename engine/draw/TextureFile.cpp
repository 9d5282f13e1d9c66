#include "engine/draw/TextureFile.h"
#include <algorithm>
#include <cstdio>
#include <cstring>
#include <memory>
#include <zstd.h>

static constexpr char MARK[4] = {'T', 'E', 'X', '1'};
static constexpr std::uint32_t LARGEST = 8192;  // pixels to a side

static std::vector<char> contentOf(const std::string& name) {
    const std::unique_ptr<std::FILE, int (*)(std::FILE*)> file(std::fopen(name.c_str(), "rb"), std::fclose);
    if (!file || std::fseek(file.get(), 0, SEEK_END) != 0)
        return {};
    std::vector<char> content(std::size_t(std::max(std::ftell(file.get()), 0L)));
    std::rewind(file.get());
    content.resize(std::fread(content.data(), 1, content.size(), file.get()));
    return content;
}
static std::size_t sizeWithMipmaps(std::size_t width, std::size_t height) {
    std::size_t pixels = width * height;
    while (width > 1 || height > 1) {
        width = std::max(width / 2, std::size_t(1));
        height = std::max(height / 2, std::size_t(1));
        pixels += width * height;
    }
    return pixels * 4;
}

TextureFile::TextureFile(const std::string& name) : content(contentOf(name)) {
    struct Head {
        char mark[4];
        std::uint32_t width, height;
    } head;
    if (content.size() < sizeof head)
        return;
    std::memcpy(&head, content.data(), sizeof head);
    place = sizeof head;
    if (std::memcmp(head.mark, MARK, sizeof MARK) != 0 || head.width - 1 >= LARGEST || head.height - 1 >= LARGEST
        || ZSTD_findFrameCompressedSize(&content[place], content.size() - place) != content.size() - place
        || ZSTD_getFrameContentSize(&content[place], content.size() - place) != sizeWithMipmaps(head.width, head.height))
        return;
    width = int(head.width);
    height = int(head.height);
}
TextureFile::~TextureFile() { ZSTD_freeDCtx(context); }

void TextureFile::read(std::uint8_t* into, std::size_t size) {
    if (!context)
        context = ZSTD_createDCtx();
    ZSTD_outBuffer pixels{into, size, 0};
    ZSTD_inBuffer packed{content.data(), content.size(), place};
    while (pixels.pos < size) {
        const std::size_t before = pixels.pos + packed.pos;
        if (ZSTD_isError(ZSTD_decompressStream(context, &pixels, &packed)) || pixels.pos + packed.pos == before)
            break;
    }
    place = packed.pos;
    std::memset(into + pixels.pos, 0, size - pixels.pos);
}
