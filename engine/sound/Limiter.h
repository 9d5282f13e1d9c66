#pragma once
#include <cstdint>
#include <span>

// Keeps many loud sounds at once from clipping. The mixer adds its channels at HEADROOM times their volume, and this
// brings the sum back to full level. Where the sum wouldn't fit, the gain drops at once and recovers in a fraction of a second.
class Limiter {
public:
    static constexpr float HEADROOM = 0.5f;

    void apply(std::span<std::int16_t> stereo);  // interleaved; call it on consecutive buffers

private:
    float gain = 1 / HEADROOM;
};
