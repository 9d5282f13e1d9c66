/*
 * Holds a picture's pixels in memory until the GPU has them, and can read them from their file
 * again after release(). The pixels come from a vector or, unpacked bit by bit, from a
 * TextureFile. bind() sends all that is missing at once, sendAhead() a portion per call; both go
 * on from sentLevel and sentRow, so one can finish what the other began. Afterwards the memory is
 * dropped. Loading happens on first use, so many const methods change members.
 */
#include "engine/draw/Picture.h"
#include "engine/base/Allocations.h"
#include "engine/base/Fault.h"
#include "engine/base/Vec.h"
#include "engine/draw/Image.h"
#include "engine/draw/Presenter.h"
#include "engine/draw/SoftwareDriver.h"
#include "engine/draw/TextureFile.h"
#include "engine/draw/Window.h"
#include <atomic>
#include <cstring>
#include <epoxy/gl.h>
#include <memory>
#include <utility>

static constexpr std::size_t AHEAD = 1 << 20;       // bytes sent at once while the game goes on
static constexpr std::size_t UNPACKED = 256 << 10;  // bytes unpacked at once, which stay in the processor's cache

unsigned Picture::newEdition() {
    static std::atomic<unsigned> last = 0;  // pictures are also made on loading threads
    return ++last;
}
Picture::Picture(int width, int height, Format format, int use) : wide(width), high(height), use(use), kind(format) {
    require(width > 0 && height > 0, "a picture has a size");
}
// An empty vector is allowed and gives a picture of zeros, about which `known` says nothing. The
// 127 in the multiplication rounds to the nearest value: 200 at alpha 128 becomes 100.
Picture::Picture(int width, int height, Format format, std::vector<std::uint8_t> given, int use) : Picture(width, height, format, use) {
    pixels = std::move(given);
    const std::size_t size = std::size_t(width) * std::size_t(height) * std::size_t(bytes());
    require(pixels.empty() || pixels.size() == size, "pixels for the whole picture");
    if (kind == RGBA && !pixels.empty())
        (known = Patches(width, height)).add(pixels.data(), height);
    pixels.resize(size);
    // Multiplied by alpha here, once: then colours at soft edges don't bleed, and adding light is the
    // same blending as covering.
    if (kind == RGBA)
        for (std::size_t i = 0; i < size; i += 4)
            if (const int a = pixels[i + 3]; a < 255)
                for (std::size_t k = i; k < i + 3; ++k)
                    pixels[k] = std::uint8_t((pixels[k] * a + 127) / 255);
}
// "tree.png" becomes "tree.texture"; a name without a dot is kept whole.
static std::string textureBeside(const std::string& png) { return png.substr(0, png.rfind('.')) + ".texture"; }
// The packed file beside the picture comes first, and a width of 0 means that it can't be used.
// Null if neither can be read. The caller owns the result.
Picture* Picture::fromFile(const std::string& name) {
    Picture* picture = nullptr;
    if (TextureFile* const packed = new TextureFile(textureBeside(name)); packed->width > 0) {
        picture = new Picture(packed->width, packed->height, RGBA, Shrunk | Repeat);
        // Still without patches: sendPacked() adds them while it unpacks the largest level.
        picture->known = Patches(packed->width, packed->height);
        picture->packed = packed;
    } else {
        delete packed;
        Image image = Image::fromFile(name);
        if (image.empty())
            return nullptr;
        picture = new Picture(image.width, image.height, RGBA, std::move(image.pixels), Shrunk | Repeat);
    }
    picture->file = name;
    return picture;
}
// Takes only the size from the file, so the picture can be laid out before its pixels are loaded.
Picture* Picture::unread(const std::string& name) {
    const Image image = Image::sizeOfFile(name);
    if (image.width == 0)
        return nullptr;
    Picture* picture = new Picture(image.width, image.height, RGBA, Shrunk | Repeat);
    picture->file = name;
    return picture;
}
Picture* Picture::target(int width, int height) {
    Picture* picture = new Picture(width, height, RGBA, Plain);
    picture->makeTexture();
    // There are no pixels to send, so bind() must not start an upload.
    picture->sent = true;
    return picture;
}
Picture* Picture::letterPage(int width, int height) { return new Picture(width, height, Glyphs, Plain); }
// Deletes GL objects, so the context has to be current if there are any. The depth buffer may be
// 0, which GL ignores.
Picture::~Picture() {
    delete packed;
    if (texture)
        glDeleteTextures(1, &texture);
    if (!canvas)
        return;
    glDeleteFramebuffers(1, &canvas);
    glDeleteRenderbuffers(1, &depth);
}

// `from` holds the rectangle's rows without gaps. Before the texture is complete, copies wait in
// `written`, and upload() applies them in order, so of two that overlap the later one wins.
void Picture::write(int x, int y, int width, int height, const std::uint8_t* from) {
    require(!(use & Shrunk) && kind == Glyphs, "a picture that may be written to");
    require(x >= 0 && y >= 0 && width > 0 && height > 0 && x + width <= wide && y + height <= high, "a rectangle inside the picture");
    shown = newEdition();
    if (onGpu())
        put(x, y, width, height, from);
    else
        written.push_back({x, y, width, height, {from, from + std::size_t(width * height * bytes())}});
}
void Picture::put(int x, int y, int width, int height, const std::uint8_t* from) const {
    // upload() sets `sent` before it comes here; otherwise bind() would start the upload over
    // again.
    bind(0);
    // Rows of two-byte pixels needn't end at a multiple of four bytes, which is what GL expects by
    // default.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, width, height, GL_RG, GL_UNSIGNED_BYTE, from);
}
void Picture::become(int width, int height, std::vector<std::uint8_t> given) {
    // After the swaps `other` holds the old texture and the old packed file, and its destructor
    // deletes them.
    Picture other(width, height, kind, std::move(given), use);
    std::swap(wide, other.wide);
    std::swap(high, other.high);
    pixels.swap(other.pixels);
    std::swap(packed, other.packed);
    std::swap(known, other.known);
    std::swap(texture, other.texture);
    sent = false;
    shown = newEdition();
}

// The size and the name stay, so the next bind() can read the file and build the texture anew.
void Picture::release() {
    require(!file.empty(), "a picture that can be read again");
    if (texture)
        glDeleteTextures(1, &texture);
    texture = 0;
    dropPixels();
    std::vector<std::uint8_t>().swap(room);
    known = {};
    sent = false;
}
void Picture::dropPixels() const {
    // Swapping with an empty vector gives the memory back; clear() would keep it.
    std::vector<std::uint8_t>().swap(pixels);
    delete std::exchange(packed, nullptr);
}
std::size_t Picture::memory() const {
    const std::size_t largest = std::size_t(wide) * std::size_t(high) * std::size_t(bytes());
    // Each smaller level has a quarter of the pixels of the one before, which adds up to a third:
    // 256 x 256 in RGBA takes 262144 bytes, with its levels about 349525.
    return released() ? 0 : use & Shrunk ? largest * 4 / 3 : largest;
}
// Takes over what another picture of the same file has loaded, including `room` if readAhead()
// made it. Does nothing if this one has its pixels already or the sizes differ.
void Picture::restore(Picture& copy) const {
    if (!released() || copy.wide != wide || copy.high != high)
        return;
    pixels.swap(copy.pixels);
    std::swap(packed, copy.packed);
    room.swap(copy.room);
    std::swap(known, copy.known);
}
// A file that has gone or changed its size meanwhile leaves a clear picture.
void Picture::readAgain() const {
    if (const std::unique_ptr<Picture> copy{fromFile(file)})
        restore(*copy);
    if (released())
        pixels.resize(std::size_t(wide) * std::size_t(high) * std::size_t(bytes()));
}

Picture* Picture::drawnInto = nullptr;
void Picture::beginDrawing() {
    require(kind == RGBA && !(use & Shrunk), "a picture that can be drawn into");
    shown = newEdition();
    Presenter::takeTurn();
    glFinish();  // see endDrawing()
    if (!canvas) {
        // Makes the texture if there is none yet, so that there is something to attach. The
        // framebuffer is made once and kept for later drawings.
        bind(0);
        glGenFramebuffers(1, &canvas);
        glBindFramebuffer(GL_FRAMEBUFFER, canvas);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, canvas);
    // glClear keeps to the scissor rectangle, so part of the old picture would remain.
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT);
    drawnInto = this;
}
// Adds a depth buffer to the picture being drawn, the first time one is needed. It is attached to
// the bound framebuffer, so that must still be the picture's own. beginDrawing() clears colours
// only, and the new buffer's content is undefined.
void Picture::needDepth() {
    if (!drawnInto || drawnInto->depth)
        return;
    glGenRenderbuffers(1, &drawnInto->depth);
    glBindRenderbuffer(GL_RENDERBUFFER, drawnInto->depth);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT24, drawnInto->wide, drawnInto->high);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, drawnInto->depth);
}
// A software driver that has several batches of work under way keeps each one's textures long after they were deleted.
void Picture::endDrawing() {
    glFinish();
    glBindFramebuffer(GL_FRAMEBUFFER, Window::framebuffer());
    drawnInto = nullptr;
}

// The mean of four pixels, two channels at a time.
template <std::size_t Bytes> static void average(const std::uint8_t* first, std::size_t right, std::size_t below, std::uint8_t* into) {
    // Bytes 0 and 2 go into one sum, 1 and 3 into the other, each with 16 bits of space. Four
    // times 255 plus 2 is 1022, so no channel spills into the next. Adding 2 before dividing by 4
    // rounds: 10, 20, 30 and 41 give 103 / 4, thus 25.
    constexpr std::uint32_t EVERY_OTHER = 0x00ff00ff, ROUNDING = 0x00020002;
    std::uint32_t even = ROUNDING, odd = ROUNDING;
    const auto add = [&](const std::uint8_t* from) {
        std::uint32_t pixel = 0;
        std::memcpy(&pixel, from, Bytes);
        even += pixel & EVERY_OTHER;
        odd += pixel >> 8 & EVERY_OTHER;
    };
    add(first);
    add(first + right);
    add(first + below);
    add(first + right + below);
    const std::uint32_t mean = (even >> 2 & EVERY_OTHER) | (odd >> 2 & EVERY_OTHER) << 8;
    std::memcpy(into, &mean, Bytes);
}

// Half as wide and high each time, down to one pixel: the GPU would need ten times as long for it.
void Picture::makeSmaller() const {
    const auto depth = std::size_t(bytes());
    // Pixels beyond the first level mean that this was done before, as when readAhead() comes
    // before makeTexture(). A packed file brings its own smaller levels.
    if (packed || !(use & Shrunk) || pixels.size() > std::size_t(wide) * std::size_t(high) * depth)
        return;
    std::size_t from = 0, width = std::size_t(wide), height = std::size_t(high);
    pixels.reserve(pixels.size() * 4 / 3 + 64 * depth);
    while (width > 1 || height > 1) {
        // Halves are rounded down as GL does it, 5 x 3 to 2 x 1 to 1 x 1, and the odd last row or
        // column is left out.
        const std::size_t to = pixels.size(), line = width * depth, w = max(width / 2, std::size_t(1)), h = max(height / 2, std::size_t(1));
        pixels.resize(to + w * h * depth);
        // A side of one pixel has no neighbour, so the same pixel counts twice.
        const std::size_t right = width > 1 ? depth : 0, below = height > 1 ? line : 0;
        for (std::size_t y = 0; y < h; ++y) {
            // Taken after resize(), which may move all the pixels.
            const std::uint8_t* above = &pixels[from + y * 2 * below];
            std::uint8_t* into = &pixels[to + y * w * depth];
            for (std::size_t x = 0; x < w; ++x, above += 2 * right, into += depth)
                kind == RGBA ? average<4>(above, right, below, into) : average<2>(above, right, below, into);
        }
        from = to;
        width = w;
        height = h;
    }
}
// A software driver needs memory for the texture in the middle of a frame, and memory that was never touched is slow.
Picture* Picture::readAhead(const std::string& name) {
    Picture* const picture = fromFile(name);
    if (picture) {
        picture->makeSmaller();
        // resize() writes zeros and so touches the memory. makeTexture() frees it just before it
        // asks for the texture's storage.
        picture->room.resize(picture->memory() + picture->memory() / 32);
    }
    return picture;
}
void Picture::makeTexture() const {
    Allocations::noteUnsteady();
    if (released())
        readAgain();
    makeSmaller();
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    std::vector<std::uint8_t>().swap(room);
    const int wrap = use & Repeat ? GL_REPEAT : GL_CLAMP_TO_EDGE;
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, use & Shrunk ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR);
    // llvmpipe has a fast way to draw, but only with textures in the order of the window's bytes.
    blueFirst = kind == RGBA && drawsInSoftware();
    if (blueFirst) {
        // glTexImage2D doesn't fix the number of levels as glTexStorage2D does, so it is stated
        // here.
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, levels() - 1);
        for (int level = 0; level < levels(); ++level)
            glTexImage2D(GL_TEXTURE_2D, level, GL_BGRA_EXT, max(wide >> level, 1), max(high >> level, 1), 0, GL_BGRA_EXT, GL_UNSIGNED_BYTE, nullptr);
    } else
        glTexStorage2D(GL_TEXTURE_2D, levels(), kind == RGBA ? GL_RGBA8 : GL_RG8, wide, high);
    sentLevel = sentRow = 0;
}
// Down to one pixel on the longer side: 256 x 64 has 9 levels. Without Shrunk there is one.
int Picture::levels() const {
    int count = 1;
    for (int size = max(wide, high); size > 1 && use & Shrunk; size /= 2)
        ++count;
    return count;
}
// It may swap the bytes in place, as nobody needs them any more.
void Picture::sendRows(int level, int firstRow, int rows, std::uint8_t* from) const {
    // Expects the texture to be bound and the alignment set by send(). Since the swap happens in
    // place, the same rows must not be sent twice from the same memory.
    const int width = max(wide >> level, 1);
    if (blueFirst)
        for (std::uint8_t *pixel = from, *end = from + std::size_t(width) * std::size_t(rows) * 4; pixel < end; pixel += 4)
            std::swap(pixel[0], pixel[2]);
    glTexSubImage2D(GL_TEXTURE_2D, level, 0, firstRow, width, rows, blueFirst ? GL_BGRA_EXT : kind == RGBA ? GL_RGBA : GL_RG, GL_UNSIGNED_BYTE, from);
}
// Whole rows of as many bytes; the rest of a texture that is new
void Picture::send(std::size_t most) const {
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    std::size_t from = 0;
    for (int level = 0; level < levels(); ++level) {
        const int width = max(wide >> level, 1), height = max(high >> level, 1);
        const std::size_t line = std::size_t(width * bytes());
        if (level == sentLevel) {
            // Always whole patches, except at the lower edge, because Patches::add() needs them. A
            // budget of 1 MB at 4096 bytes a row gives 256 / 4 + 1 = 65 patches, thus 260 rows.
            // The inner min() keeps the huge budget of upload() within an int.
            const int rows = min(height - sentRow, int(min(std::size_t(height), most / line) / Patches::SIDE + 1) * Patches::SIDE);
            if (packed)
                sendPacked(level, sentRow, rows);
            else
                sendRows(level, sentRow, rows, pixels.data() + from + std::size_t(sentRow) * line);
            most -= min(most, std::size_t(rows) * line);
            sentRow += rows;
            // The only place to stop is within a level. Even with nothing left of the budget, the
            // next level gets up to four rows, so the smallest ones go along in one call.
            if (sentRow < height)
                return;
            ++sentLevel;
            sentRow = 0;
        }
        // The levels lie in `pixels` one after another without gaps, as makeSmaller() appends
        // them.
        from += std::size_t(height) * line;
    }
}
// The file is read onwards from where the last call ended, so levels and rows must be asked for in
// order and without gaps.
void Picture::sendPacked(int level, int firstRow, int rows) const {
    const int width = max(wide >> level, 1);
    const std::size_t line = std::size_t(width * bytes());
    const int atOnce = (int(UNPACKED / line) / Patches::SIDE + 1) * Patches::SIDE;
    std::vector<std::uint8_t> part(std::size_t(min(atOnce, rows)) * line);
    for (int row = 0; row < rows; row += atOnce) {
        const int count = min(atOnce, rows - row);
        packed->read(part.data(), std::size_t(count) * line);
        // Before sendRows(), which may swap red and blue in this memory. Only the largest level
        // describes the picture.
        if (level == 0)
            known.add(part.data(), count);
        sendRows(level, firstRow + row, count, part.data());
    }
}
// Meant to be called repeatedly until it returns true. The first call only makes the texture; each
// later one sends about AHEAD bytes.
bool Picture::sendAhead() const {
    if (onGpu())
        return true;
    Allocations::noteUnsteady();
    glActiveTexture(GL_TEXTURE0);
    if (!texture) {
        makeTexture();
        return false;
    }
    glBindTexture(GL_TEXTURE_2D, texture);
    send(AHEAD);
    if (sentLevel == levels())
        upload();
    return onGpu();
}
void Picture::upload() const {
    if (!texture)
        makeTexture();
    if (packed || !pixels.empty())  // a page of letters has only what was written
        send(SIZE_MAX / 2);
    // Must come before the parts below, as put() binds the picture. They go through texture unit
    // 0, which stays the active one.
    sent = true;
    dropPixels();
    for (const Part& part : std::exchange(written, {}))
        put(part.x, part.y, part.width, part.height, part.pixels.data());
}
// On first use this loads and sends the whole picture, which can take long in the middle of a
// frame; sendAhead() beforehand avoids that.
void Picture::bind(int unit) const {
    wanted = true;
    glActiveTexture(GL_TEXTURE0 + unsigned(unit));
    glBindTexture(GL_TEXTURE_2D, texture);
    if (!onGpu())
        upload();
}
