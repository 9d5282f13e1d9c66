#include "engine/draw/Picture.h"
#include "engine/base/Fault.h"
#include "engine/base/Vec.h"
#include <cstring>
#include <epoxy/gl.h>

Picture::Picture(int width, int height, Format format, std::vector<std::uint8_t> given, int use)
    : wide(width), high(height), use(use), kind(format), pixels(std::move(given)) {
    require(width > 0 && height > 0, "a picture has a size");
    const std::size_t size = std::size_t(width) * std::size_t(height) * std::size_t(bytes());
    require(pixels.empty() || pixels.size() == size, "pixels for the whole picture");
    pixels.resize(size);
    lastDirty = high;
    // Multiplied by alpha here, once: then colours at soft edges don't bleed, and adding light is the
    // same blending as covering.
    if (kind == RGBA)
        for (std::size_t i = 0; i < size; i += 4)
            if (const int a = pixels[i + 3]; a < 255)
                for (std::size_t k = i; k < i + 3; ++k) pixels[k] = std::uint8_t((pixels[k] * a + 127) / 255);
}
Picture::~Picture() {
    if (texture) glDeleteTextures(1, &texture);
    if (!canvas) return;
    glDeleteFramebuffers(1, &canvas);
    glDeleteRenderbuffers(1, &depth);
}

void Picture::write(int x, int y, int width, int height, const std::uint8_t* from) {
    require(!(use & Shrunk) && kind == Glyphs, "a picture that may be written to");
    require(x >= 0 && y >= 0 && width > 0 && height > 0 && x + width <= wide && y + height <= high, "a rectangle inside the picture");
    const auto line = std::size_t(width * bytes());
    for (int row = 0; row < height; ++row)
        std::memcpy(&pixels[std::size_t((y + row) * wide + x) * std::size_t(bytes())], from + std::size_t(row) * line, line);
    firstDirty = firstDirty == lastDirty ? y : min(firstDirty, y);
    lastDirty = max(lastDirty, y + height);
}
void Picture::become(int width, int height, std::vector<std::uint8_t> given) {
    Picture other(width, height, kind, std::move(given), use);
    std::swap(wide, other.wide);
    std::swap(high, other.high);
    pixels.swap(other.pixels);
    std::swap(texture, other.texture);
    firstDirty = 0;
    lastDirty = high;
}

void Picture::beginDrawing() {
    require(kind == RGBA && !(use & Shrunk), "a picture that can be drawn into");
    if (!canvas) {
        bind(0);
        glGenFramebuffers(1, &canvas);
        glGenRenderbuffers(1, &depth);
        glBindRenderbuffer(GL_RENDERBUFFER, depth);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT24, wide, high);
        glBindFramebuffer(GL_FRAMEBUFFER, canvas);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, depth);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, canvas);
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
}
void Picture::endDrawing() { glBindFramebuffer(GL_FRAMEBUFFER, 0); }

void Picture::upload() const {
    const unsigned format = kind == RGBA ? GL_RGBA : GL_RG;
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    if (texture) {
        const std::uint8_t* rows = &pixels[std::size_t(firstDirty * wide * bytes())];
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, firstDirty, wide, lastDirty - firstDirty, format, GL_UNSIGNED_BYTE, rows);
    } else {
        glGenTextures(1, &texture);
        glBindTexture(GL_TEXTURE_2D, texture);
        glTexImage2D(GL_TEXTURE_2D, 0, kind == RGBA ? GL_RGBA8 : GL_RG8, wide, high, 0, format, GL_UNSIGNED_BYTE, pixels.data());
        const int wrap = use & Repeat ? GL_REPEAT : GL_CLAMP_TO_EDGE;
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, use & Shrunk ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR);
        if (use & Shrunk) glGenerateMipmap(GL_TEXTURE_2D);
    }
    firstDirty = lastDirty = 0;
    if (kind == RGBA) std::vector<std::uint8_t>().swap(pixels);
}
void Picture::bind(int unit) const {
    glActiveTexture(GL_TEXTURE0 + unsigned(unit));
    glBindTexture(GL_TEXTURE_2D, texture);
    if (firstDirty != lastDirty) upload();
}
