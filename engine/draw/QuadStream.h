#pragma once
#include <cstddef>

// Sends four-cornered pictures that are new in each frame to the graphics card and draws them.
// Internal to drawing.
class QuadStream {
public:
    struct Part {
        int count;
        enum { Floats, Bytes } kind;
        std::size_t offset;
    };  // of a corner, places 0, 1, 2 …
    QuadStream(std::size_t cornerSize, const Part* parts, int partCount);
    ~QuadStream();
    QuadStream(const QuadStream&) = delete;

    static constexpr int MOST = 16384;  // quads in one call
    void draw(const void* corners, int quads);

private:
    std::size_t cornerSize;
    unsigned array = 0, buffer = 0, indices = 0;
    int next = 0;  // quads go round a buffer, so that the card needn't wait
};
