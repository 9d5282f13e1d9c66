#include "engine/draw/QuadStream.h"
#include "engine/base/Fault.h"
#include "engine/draw/Presenter.h"
#include <cstdint>
#include <cstring>
#include <epoxy/gl.h>
#include <vector>

QuadStream::QuadStream(std::size_t cornerSize, const Part* parts, int partCount) : cornerSize(cornerSize) {
    glGenVertexArrays(1, &array);
    glGenBuffers(1, &buffer);
    glGenBuffers(1, &indices);
    glBindVertexArray(array);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(cornerSize * 4 * MOST), nullptr, GL_STREAM_DRAW);
    for (int i = 0; i < partCount; ++i) {
        const bool floats = parts[i].kind == Part::Floats;
        glEnableVertexAttribArray(unsigned(i));
        glVertexAttribPointer(unsigned(i), parts[i].count, floats ? GL_FLOAT : GL_UNSIGNED_BYTE, !floats, int(cornerSize),
                              reinterpret_cast<const void*>(parts[i].offset));
    }
    std::vector<std::uint16_t> order;
    for (int quad = 0; quad < MOST; ++quad)
        for (int corner : {0, 1, 2, 0, 2, 3})
            order.push_back(std::uint16_t(quad * 4 + corner));
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(order.size() * 2), order.data(), GL_STATIC_DRAW);
}
QuadStream::~QuadStream() {
    glDeleteVertexArrays(1, &array);
    glDeleteBuffers(1, &buffer);
    glDeleteBuffers(1, &indices);
}
void QuadStream::draw(const void* corners, int quads) {
    if (quads <= 0)
        return;
    require(quads <= MOST, "at most 16384 quads in one call, not %g", quads);
    const bool full = next + quads > MOST;
    if (full)
        next = 0;
    Presenter::takeTurn();
    glBindVertexArray(array);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    // The GPU may still need the quads before these. With glBufferSubData some drivers would then copy the whole buffer, and those of
    // tile-based GPUs would end the render pass. So each part of the buffer is written only once, and a full one gets new memory.
    const std::size_t quadSize = cornerSize * 4, size = quadSize * std::size_t(quads);
    void* const memory = glMapBufferRange(GL_ARRAY_BUFFER, GLintptr(quadSize * std::size_t(next)), GLsizeiptr(size),
                                          GL_MAP_WRITE_BIT | (full ? GL_MAP_INVALIDATE_BUFFER_BIT : GL_MAP_UNSYNCHRONIZED_BIT));
    require(memory, "memory for %g quads", quads);
    std::memcpy(memory, corners, size);
    glUnmapBuffer(GL_ARRAY_BUFFER);
    glDrawElements(GL_TRIANGLES, quads * 6, GL_UNSIGNED_SHORT, reinterpret_cast<const void*>(std::size_t(next) * 12));
    next += quads;
}
