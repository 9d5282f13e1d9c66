/*
 * Keeps a window-sized frame and two further layers in textures, each with a framebuffer made on
 * demand by part(). A frame starts with begin(), which drops everything if the size has changed;
 * use() and copy() then draw into layers and move areas between them, and show() copies the
 * finished frame to the window.
 */
#include "engine/draw/KeptFrame.h"
#include "engine/base/Allocations.h"
#include "engine/base/Fault.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Screen.h"
#include "engine/draw/SoftwareDriver.h"
#include "engine/draw/Window.h"
#include "engine/draw/WindowTexture.h"
#include <algorithm>
#include <cmath>
#include <epoxy/gl.h>

KeptFrame::KeptFrame() : worthIt(drawsInSoftware()) {}
KeptFrame::~KeptFrame() { release(); }

// Each part is made when it is first used: a driver needs milliseconds to clear fresh memory.
unsigned KeptFrame::part(int number) {
    if (framebuffers[number])
        return framebuffers[number];
    Allocations::noteUnsteady();
    glGenFramebuffers(1, &framebuffers[number]);
    // TOP and DEEP share one texture: with three layers, part 2 and part 3 both get textures[2].
    // Whichever is made first creates it.
    unsigned& texture = textures[min(number, int(TOP))];
    if (!texture)
        texture = newWindowTexture(wide, high);
    bindToWindowTexture(framebuffers[number], texture);
    if (number == DEEP) {
        glGenRenderbuffers(1, &depth);
        glBindRenderbuffer(GL_RENDERBUFFER, depth);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT24, wide, high);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, depth);
    }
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
    // GL ignores the name 0, so parts that were never made do no harm here. The zeros written
    // afterwards let part() make them anew.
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
    // Nothing is made here. After a release the frame is missing until part(TOP) runs, hence the
    // false.
    return framebuffers[TOP];
}
// The driver would gather the work for each framebuffer in memory of its own, which keeps textures long after they were deleted.
void KeptFrame::use(int layer, bool withDepth) {
    glFinish();
    // With depth the layer number is not looked at: drawing goes to the frame's own texture.
    glBindFramebuffer(GL_FRAMEBUFFER, part(withDepth ? DEEP : layer));
}
void KeptFrame::copyPixels(unsigned from, unsigned to, const Area& pixels) {
    const int left = int(std::lround(pixels.low.x)), bottom = int(std::lround(pixels.low.y));
    const int right = int(std::lround(pixels.high.x)), top = int(std::lround(pixels.high.y));
    // A scissor left on would clip the copy. Source and target rectangles are equal, so nothing is
    // scaled and GL_NEAREST copies pixels exactly.
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
    glBlitFramebuffer(left, bottom, right, top, left, bottom, right, top, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}
void KeptFrame::copy(int from, int to, const std::vector<Area>& areas) {
    const Screen& screen = Screen::current();
    // This leaves different framebuffers bound for reading and drawing, so call use() or show()
    // before drawing again.
    for (const Area& area : areas)
        copyPixels(part(from), part(to), {screen.toPixel(area.low), screen.toPixel(area.high)});
}
void KeptFrame::show() {
    copyPixels(part(TOP), Window::framebuffer(), {{}, {float(wide), float(high)}});
    glBindFramebuffer(GL_FRAMEBUFFER, Window::framebuffer());
}
