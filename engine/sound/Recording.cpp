#include "engine/sound/Recording.h"
#include "engine/base/Fault.h"
#include <bit>
#include <cstdint>

namespace {
#pragma pack(push, 2)
struct Header {
    char riff[4] = {'R', 'I', 'F', 'F'};
    std::uint32_t rest;
    char wave[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
    std::uint32_t formatSize = 18;
    std::uint16_t floats = 3, channels = 2;
    std::uint32_t rate, bytesPerSecond;
    std::uint16_t bytesPerFrame = 2 * sizeof(float), bits = 8 * sizeof(float), extension = 0;
    char data[4] = {'d', 'a', 't', 'a'};
    std::uint32_t bytes;
};
#pragma pack(pop)
static_assert(sizeof(Header) == 46 && std::endian::native == std::endian::little);
}  // namespace

Recording::Recording(const std::string& path, int rate) : file(std::fopen(path.c_str(), "wb")), rate(rate) {
    require(file, "%s can't be written", path.c_str());
    writeHeader();
}
Recording::~Recording() {
    std::rewind(file);
    writeHeader();
    std::fclose(file);
}
void Recording::writeHeader() {
    Header header;
    header.rest = std::uint32_t(sizeof header) - 8 + bytes;
    header.rate = std::uint32_t(rate);
    header.bytesPerSecond = header.rate * header.bytesPerFrame;
    header.bytes = bytes;
    std::fwrite(&header, sizeof header, 1, file);
}
void Recording::write(std::span<const float> stereo) { bytes += std::uint32_t(std::fwrite(stereo.data(), 1, stereo.size_bytes(), file)); }
