/*
 * Draws a frame into a texture and then copies that to the window. Two framebuffers share the
 * texture, and one of them has a depth buffer too. The static methods act on the surface in
 * `serving`: the outermost begin() makes what is lacking, use() picks a framebuffer, and the
 * matching end() copies. resize() must have set the size before that, since make() builds with it.
 */
#include "engine/draw/DepthSurface.h"
#include "engine/base/Allocations.h"
#include "engine/base/Fault.h"
#include "engine/draw/Program.h"
#include <epoxy/gl.h>
#include <utility>

// Two triangles with the corners in this order are what llvmpipe takes for an upright rectangle, and copies fast.
static const char* const VERTICES = R"(
out vec2 spot;
void main() {
    int corner = gl_VertexID < 3 ? gl_VertexID : gl_VertexID == 3 ? 0 : gl_VertexID - 2;
    spot = vec2(corner == 1 || corner == 2, corner > 1);
    gl_Position = vec4(spot * 2.0 - 1.0, 0, 1);
})";
static const char* const PIXELS = R"(
in vec2 spot;
uniform sampler2D picture0;
out vec4 pixel;
void main() { pixel = texture(picture0, spot); }
)";

// Not owned; whoever calls serve() keeps the surface alive while it is set.
static DepthSurface* serving = nullptr;

DepthSurface* DepthSurface::serve(DepthSurface* surface) { return std::exchange(serving, surface); }

void DepthSurface::resize(int width, int height) {
    // With a new size the old textures go, and the next outermost begin() makes others.
    if (width != wide || height != high)
        release();
    wide = width;
    high = height;
    began = 0;
}
void DepthSurface::release() {
    const unsigned framebuffers[] = {std::exchange(flat, 0), std::exchange(deep, 0)};
    // Everything is made together, so one name of zero means that there is nothing to delete, and
    // a second call does nothing.
    if (!framebuffers[0])
        return;
    delete std::exchange(program, nullptr);
    glDeleteFramebuffers(2, framebuffers);
    glDeleteRenderbuffers(1, &depth);
    glDeleteTextures(1, &colours);
}
void DepthSurface::make() {
    Allocations::noteUnsteady();
    program = new Program("surface", VERTICES, PIXELS);
    glGenTextures(1, &colours);
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, colours);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_BGRA_EXT, wide, high, 0, GL_BGRA_EXT, GL_UNSIGNED_BYTE, nullptr);
    // The texture has a single level, and the usual shrinking filter would expect smaller ones as
    // well.
    for (const unsigned filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
        glTexParameteri(GL_TEXTURE_2D, filter, GL_NEAREST);
    for (const unsigned wrap : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
        glTexParameteri(GL_TEXTURE_2D, wrap, GL_CLAMP_TO_EDGE);
    glGenRenderbuffers(1, &depth);
    glBindRenderbuffer(GL_RENDERBUFFER, depth);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH_COMPONENT24, wide, high);
    for (unsigned* framebuffer : {&flat, &deep}) {
        glGenFramebuffers(1, framebuffer);
        glBindFramebuffer(GL_FRAMEBUFFER, *framebuffer);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, colours, 0);
    }
    // The loop leaves `deep` bound, so only that one gets the depth buffer. The order of the two
    // in the loop matters.
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, depth);
    require(glCheckFramebufferStatus(GL_FRAMEBUFFER) == GL_FRAMEBUFFER_COMPLETE, "textures for a window %g pixels wide", double(wide));
}

void DepthSurface::begin() {
    // Counts nested calls; only the outermost goes on.
    if (!serving || serving->began++ > 0)
        return;
    if (!serving->flat)
        serving->make();
    serving->empty = true;
}
void DepthSurface::use(bool forMeshes) {
    if (!serving)
        return;
    glBindFramebuffer(GL_FRAMEBUFFER, forMeshes ? serving->deep : serving->flat);
    // The first use() after begin() clears, and later ones only switch framebuffers.
    if (!std::exchange(serving->empty, false))
        return;
    // A scissor left on would limit the clearing to its rectangle.
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 1);
    glClear(forMeshes ? GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT : GL_COLOR_BUFFER_BIT);
}
void DepthSurface::end() {
    if (!serving || --serving->began > 0)
        return;
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    serving->copyToWindow();
}
void DepthSurface::copyToWindow() const {
    // Left on, these could cut, mix or drop the rectangle that carries the picture.
    for (const unsigned state : {GL_SCISSOR_TEST, GL_BLEND, GL_CULL_FACE})
        glDisable(state);
    glViewport(0, 0, wide, high);
    program->use();
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, colours);
    glBindVertexArray(0);
    // Needs no vertex buffer: the shader turns the numbers 0 to 5 into corners 0 1 2 0 2 3.
    glDrawArrays(GL_TRIANGLES, 0, 6);
}
