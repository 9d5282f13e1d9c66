#include "engine/draw/KeptFrame.h"
#include "engine/base/Allocations.h"
#include "engine/base/Fault.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/SoftwareDriver.h"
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
void KeptFrame::make() {
    Allocations::noteUnsteady();
    frame = newTexture(wide, high);
    ground = newTexture(wide, high);
    glGenRenderbuffers(1, &depth);
    glBindRenderbuffer(GL_RENDERBUFFER, depth);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT24, wide, high);
    glGenFramebuffers(PARTS, framebuffers);
    // The rows of a window start at the top. With the same order here, show() is a mere copy of memory.
    const bool likeWindow = epoxy_has_gl_extension("GL_MESA_framebuffer_flip_y");
    for (int part = 0; part < PARTS; ++part) {
        glBindFramebuffer(GL_FRAMEBUFFER, framebuffers[part]);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, part == Ground ? ground : frame, 0);
        if (part == Deep)
            glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, depth);
        if (likeWindow)
            glFramebufferParameteriMESA(GL_FRAMEBUFFER, GL_FRAMEBUFFER_FLIP_Y_MESA, true);
        require(glCheckFramebufferStatus(GL_FRAMEBUFFER) == GL_FRAMEBUFFER_COMPLETE, "a texture for a window %g pixels wide", double(wide));
        glDisable(GL_SCISSOR_TEST);
        glClearColor(0, 0, 0, 1);
        glClear(GL_COLOR_BUFFER_BIT);  // for bars beside the canvas
    }
}
void KeptFrame::release() {
    if (!frame)
        return;
    glDeleteFramebuffers(PARTS, framebuffers);
    glDeleteRenderbuffers(1, &depth);
    for (unsigned* texture : {&frame, &ground}) {
        glDeleteTextures(1, texture);
        *texture = 0;
    }
    Pictures::current().trimSoon();
}

bool KeptFrame::begin(int width, int height) {
    if (width != wide || height != high)
        release();
    wide = width;
    high = height;
    const bool kept = frame;
    if (!kept)
        make();
    return kept;
}
// The driver would gather the work for each framebuffer in memory of its own, which keeps textures long after they were deleted.
void KeptFrame::use(Part part) {
    glFinish();
    glBindFramebuffer(GL_FRAMEBUFFER, framebuffers[part]);
}
void KeptFrame::copy(unsigned from, unsigned to, Vec2 low, Vec2 high) const {
    const int left = int(std::lround(low.x)), bottom = int(std::lround(low.y)), right = int(std::lround(high.x)), top = int(std::lround(high.y));
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
    glBlitFramebuffer(left, bottom, right, top, left, bottom, right, top, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}
void KeptFrame::restoreGround(Vec2 low, Vec2 high) { copy(framebuffers[Ground], framebuffers[Flat], low, high); }
void KeptFrame::show() {
    copy(framebuffers[Flat], 0, {}, {float(wide), float(high)});
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
}
