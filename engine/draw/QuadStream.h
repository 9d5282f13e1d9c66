#pragma once
#include <cstddef>

// Streams quads that change each frame to the GPU and draws them. Internal to drawing.
class QuadStream {
public:
    struct Part {  // of a corner, places 0, 1, 2 …
        int count;
        enum { Floats, Bytes } kind;
        std::size_t offset;
    };
    QuadStream(std::size_t cornerSize, const Part* parts, int partCount);
    ~QuadStream();
    QuadStream(const QuadStream&) = delete;

    static constexpr int MOST = 16384;  // quads in one call
    void draw(const void* corners, int quads);

private:
    std::size_t cornerSize;
    unsigned array = 0, buffer = 0, indices = 0;
    int next = 0;  // the buffer is a ring, so that the GPU needn't wait
};
