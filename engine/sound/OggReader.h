#pragma once
#include <cstdint>
#include <span>
#include <string>

struct OggVorbis_File;

// Decodes an Ogg Vorbis file piece by piece. A missing or damaged one has no samples.
class OggReader {
public:
    explicit OggReader(const std::string& path);
    ~OggReader();
    OggReader(const OggReader&) = delete;
    int channels() const { return channelCount; }  // 0: it can't be read
    int rate() const { return sampleRate; }
    std::size_t length() const;                         // samples of all channels
    std::size_t read(std::span<std::int16_t> samples);  // Returns how many it filled, which is less only at the end.
    void seek(double seconds);

private:
    OggVorbis_File* file;
    int channelCount = 0, sampleRate = 0;
};
