#include "engine/sound/OggReader.h"
#include <algorithm>
#include <bit>
#define OV_EXCLUDE_STATIC_CALLBACKS
#include <vorbis/vorbisfile.h>

static constexpr int BYTES = sizeof(std::int16_t), SIGNED = 1;  // of a sample

OggReader::OggReader(const std::string& path) : file(new OggVorbis_File) {
    const vorbis_info* info = ov_fopen(path.c_str(), file) == 0 ? ov_info(file, -1) : nullptr;
    if (info && info->channels <= 2) {
        channelCount = info->channels;
        sampleRate = int(info->rate);
    }
}
OggReader::~OggReader() {
    ov_clear(file);  // which is no error for a file that didn't open
    delete file;
}
std::size_t OggReader::length() const {
    return channelCount ? std::size_t(std::max<ogg_int64_t>(ov_pcm_total(file, -1), 0)) * std::size_t(channelCount) : 0;
}
std::size_t OggReader::read(std::span<std::int16_t> samples) {
    std::size_t filled = 0;
    while (channelCount && filled < samples.size()) {
        int section;
        const long bytes = ov_read(file, reinterpret_cast<char*>(&samples[filled]), int(samples.size() - filled) * BYTES,
                                   std::endian::native == std::endian::big, BYTES, SIGNED, &section);
        if (bytes == OV_HOLE)  // A damaged page is skipped.
            continue;
        if (bytes <= 0)
            break;
        filled += std::size_t(bytes) / BYTES;
    }
    return filled;
}
void OggReader::seek(double seconds) {
    if (channelCount)
        ov_time_seek(file, seconds);
}
