#include "engine/draw/KeptFrame.h"
#include "engine/base/Allocations.h"
#include "engine/base/Fault.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Screen.h"
#include "engine/draw/SoftwareDriver.h"
#include <algorithm>
#include <cmath>
#include <epoxy/gl.h>

KeptFrame::KeptFrame() : worthIt(drawsInSoftware()) {}
KeptFrame::~KeptFrame() { release(); }

static unsigned newTexture(int width, int height) {
    unsigned texture;
    glGenTextures(1, &texture);
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_BGRA_EXT, width, height, 0, GL_BGRA_EXT, GL_UNSIGNED_BYTE, nullptr);
    for (const unsigned filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
        glTexParameteri(GL_TEXTURE_2D, filter, GL_NEAREST);
    return texture;
}
// Each part is made when it is first used: a driver needs milliseconds to clear fresh memory.
unsigned KeptFrame::part(int number) {
    if (framebuffers[number])
        return framebuffers[number];
    Allocations::noteUnsteady();
    glGenFramebuffers(1, &framebuffers[number]);
    glBindFramebuffer(GL_FRAMEBUFFER, framebuffers[number]);
    unsigned& texture = textures[min(number, int(TOP))];
    if (!texture)
        texture = newTexture(wide, high);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
    if (number == DEEP) {
        glGenRenderbuffers(1, &depth);
        glBindRenderbuffer(GL_RENDERBUFFER, depth);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT24, wide, high);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, depth);
    }
    // The rows of a window start at the top. With the same order here, show() is a mere copy of memory.
    if (epoxy_has_gl_extension("GL_MESA_framebuffer_flip_y"))
        glFramebufferParameteriMESA(GL_FRAMEBUFFER, GL_FRAMEBUFFER_FLIP_Y_MESA, true);
    require(glCheckFramebufferStatus(GL_FRAMEBUFFER) == GL_FRAMEBUFFER_COMPLETE, "a texture for a window %g pixels wide", double(wide));
    if (number == TOP) {
        glDisable(GL_SCISSOR_TEST);
        glClearColor(0, 0, 0, 1);
        glClear(GL_COLOR_BUFFER_BIT);    // for bars beside the canvas
        Pictures::current().trimSoon();  // the driver now needs less for the world
    }
    return framebuffers[number];
}
void KeptFrame::release() {
    if (!framebuffers[TOP])
        return;
    glDeleteFramebuffers(PARTS, framebuffers);
    glDeleteRenderbuffers(1, &depth);
    glDeleteTextures(LAYERS, textures);
    std::fill(framebuffers, framebuffers + PARTS, 0u);
    std::fill(textures, textures + LAYERS, 0u);
    depth = 0;
    Pictures::current().trimSoon();
}

bool KeptFrame::begin(int width, int height) {
    if (width != wide || height != high)
        release();
    wide = width;
    high = height;
    return framebuffers[TOP];
}
// The driver would gather the work for each framebuffer in memory of its own, which keeps textures long after they were deleted.
void KeptFrame::use(int layer, bool withDepth) {
    glFinish();
    glBindFramebuffer(GL_FRAMEBUFFER, part(withDepth ? DEEP : layer));
}
void KeptFrame::copyPixels(unsigned from, unsigned to, const Area& pixels) {
    const int left = int(std::lround(pixels.low.x)), bottom = int(std::lround(pixels.low.y));
    const int right = int(std::lround(pixels.high.x)), top = int(std::lround(pixels.high.y));
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
    glBlitFramebuffer(left, bottom, right, top, left, bottom, right, top, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}
void KeptFrame::copy(int from, int to, const std::vector<Area>& areas) {
    const Screen& screen = Screen::current();
    for (const Area& area : areas)
        copyPixels(part(from), part(to), {screen.toPixel(area.low), screen.toPixel(area.high)});
}
void KeptFrame::show() {
    copyPixels(part(TOP), 0, {{}, {float(wide), float(high)}});
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
}
