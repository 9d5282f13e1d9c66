#pragma once
#include <cstdint>
#include <cstdio>
#include <span>
#include <string>

// A WAV file that grows while the game goes on: 32-bit floats in stereo, so that levels above 1 are kept.
class Recording {
public:
    Recording(const std::string& path, int rate);  // throws Fault when it can't be written
    ~Recording();
    Recording(const Recording&) = delete;
    void write(std::span<const float> stereo);

private:
    void writeHeader();
    std::FILE* file;
    int rate;
    std::uint32_t bytes = 0;  // of samples
};
