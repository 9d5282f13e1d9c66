/*
 * Decodes PNG and JPEG bytes into RGBA pixels and encodes them as PNG, with libpng's simplified
 * interface and TurboJPEG. Both decoders read the header first and hold the claimed size against
 * LARGEST and Budget::PICTURE_PIXELS before they take memory for pixels. When a step fails, the
 * caller gets an empty image, no bytes or false. The file functions wrap the ones that work in
 * memory, except sizeOfFile(), which stops after the header.
 */
#include "engine/draw/Image.h"
#include "engine/data/Budget.h"
#include <cstdio>
#include <memory>
#include <png.h>
#include <turbojpeg.h>

static constexpr unsigned LARGEST = 8192;         // pixels to a side
static constexpr std::size_t MOST_SHRUNK = 1040;  // times smaller than its pixels: a PNG can't be more
static constexpr std::size_t MIPMAP_TAIL = 256;   // bytes beyond the third that mipmaps add

Image Image::fromPng(const void* bytes, std::size_t size) {
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    Image image;
    if (!png_image_begin_read_from_memory(&png, bytes, size))
        return image;
    const std::size_t pixels = std::size_t(png.width) * png.height;
    // A header can claim any size, so this has to come before the allocation. For 4096 x 4096
    // pixels, a bit each makes 2097152 bytes, and 2097152 / 1040 gives 2016: a file of fewer bytes
    // is refused.
    if (png.width == 0 || png.width > LARGEST || png.height > LARGEST || pixels > Budget::PICTURE_PIXELS
        || pixels / 8 / MOST_SHRUNK > size) {  // at least a bit each
        png_image_free(&png);
        return image;
    }
    png.format = PNG_FORMAT_RGBA;
    image.pixels.reserve(pixels * 4 * 4 / 3 + MIPMAP_TAIL);  // A texture appends its mipmaps; untouched room costs nothing.
    image.pixels.resize(pixels * 4);
    // libpng frees its state in this call, whether it succeeds or not; only the early return above
    // has to do so itself.
    if (!png_image_finish_read(&png, nullptr, image.pixels.data(), 0, nullptr))
        return {};
    // The size is set last, as empty() goes by the width alone.
    image.width = int(png.width);
    image.height = int(png.height);
    return image;
}
Image Image::fromJpeg(const void* bytes, std::size_t size) {
    const std::unique_ptr<void, decltype(&tjDestroy)> reader(tjInitDecompress(), tjDestroy);
    const auto* jpeg = static_cast<const unsigned char*>(bytes);
    int width = 0, height = 0, sampling = 0, colours = 0;
    if (tjDecompressHeader3(reader.get(), jpeg, size, &width, &height, &sampling, &colours) != 0 || width > int(LARGEST) || height > int(LARGEST)
        || std::size_t(width) * height > Budget::PICTURE_PIXELS)
        return {};
    Image image{width, height, std::vector<std::uint8_t>(std::size_t(width) * height * 4)};
    const int flags = TJFLAG_STOPONWARNING | TJFLAG_LIMITSCANS;  // a damaged picture is none, and a small file can't take minutes
    if (tjDecompress2(reader.get(), jpeg, size, image.pixels.data(), width, 0, height, TJPF_RGBA, flags) != 0)
        return {};
    return image;
}
std::vector<std::uint8_t> Image::toPng() const {
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    png.width = unsigned(width);
    png.height = unsigned(height);
    png.format = PNG_FORMAT_RGBA;
    png.flags = PNG_IMAGE_FLAG_FAST;
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(png);
    std::vector<std::uint8_t> bytes(size);
    if (empty() || !png_image_write_to_memory(&png, bytes.data(), &size, 0, pixels.data(), 0, nullptr))
        return {};
    // The call took `size` as the room available and left in it the number of bytes written.
    bytes.resize(size);
    return bytes;
}
Image Image::fromFile(const std::string& name) {
    std::FILE* file = std::fopen(name.c_str(), "rb");
    if (!file)
        return {};
    std::vector<std::uint8_t> bytes;
    std::uint8_t block[65536];
    while (const std::size_t read = std::fread(block, 1, sizeof block, file))
        bytes.insert(bytes.end(), block, block + read);
    std::fclose(file);
    return fromPng(bytes.data(), bytes.size());
}
// The result has a size but no pixels, so empty() is false for it and toPng() must not be called
// on it.
Image Image::sizeOfFile(const std::string& name) {
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    const bool good = png_image_begin_read_from_file(&png, name.c_str()) && png.width <= LARGEST && png.height <= LARGEST;
    png_image_free(&png);
    return good ? Image{int(png.width), int(png.height), {}} : Image{};
}
bool Image::toFile(const std::string& name) const {
    const std::vector<std::uint8_t> bytes = toPng();
    std::FILE* file = bytes.empty() ? nullptr : std::fopen(name.c_str(), "wb");
    if (!file)
        return false;
    const bool whole = std::fwrite(bytes.data(), 1, bytes.size(), file) == bytes.size();
    // fclose() stands first so that it also runs after a short write. It flushes what is still
    // buffered, so a full disk may show only here.
    return std::fclose(file) == 0 && whole;
}
