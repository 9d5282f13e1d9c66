#include "engine/draw/SmoothSurface.h"
#include "engine/base/Fault.h"
#include "engine/draw/Window.h"
#include <epoxy/gl.h>

static constexpr int SAMPLES[] = {4, 0};  // a pixel, while it is drawn and when it is read

SmoothSurface::SmoothSurface(int width, int height) : width(width), height(height) {
    glGenFramebuffers(2, surfaces);
    glGenRenderbuffers(2, colours);
    glGenRenderbuffers(1, &depth);
    for (int i = Read; i >= Drawn; --i) {
        glBindFramebuffer(GL_FRAMEBUFFER, surfaces[i]);
        glBindRenderbuffer(GL_RENDERBUFFER, colours[i]);
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, SAMPLES[i], GL_RGBA8, width, height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, colours[i]);
    }
    glBindRenderbuffer(GL_RENDERBUFFER, depth);
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, SAMPLES[Drawn], GL_DEPTH_COMPONENT24, width, height);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, depth);
    require(glCheckFramebufferStatus(GL_FRAMEBUFFER) == GL_FRAMEBUFFER_COMPLETE, "a surface for a picture %g pixels wide", double(width));
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
}
SmoothSurface::~SmoothSurface() {
    glBindFramebuffer(GL_FRAMEBUFFER, Window::framebuffer());
    glDeleteFramebuffers(2, surfaces);
    glDeleteRenderbuffers(2, colours);
    glDeleteRenderbuffers(1, &depth);
}
void SmoothSurface::finish() {
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, surfaces[Read]);
    glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    glBindFramebuffer(GL_FRAMEBUFFER, surfaces[Read]);
}
