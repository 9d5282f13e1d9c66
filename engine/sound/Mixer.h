#pragma once
#include "engine/sound/OggReader.h"
#include <AL/alc.h>
#include <memory>
#include <mutex>
#include <span>
#include <vector>

// Mixes short sounds and one song in memory, with OpenAL. What is too loud together is limited, not clipped. The sound device's
// thread may call mix() at any time.
class Mixer {
public:
    static constexpr int RATE = 44100;

    Mixer();
    ~Mixer();
    void setLimiter(bool on);  // Without it the sum may exceed 1.
    void mix(std::span<float> stereo);

    using Buffer = unsigned;  // the samples of a short sound; 0: it can't be read
    Buffer load(const std::string& path);
    void free(Buffer buffer);  // cuts off the channels that play it

    struct Playing {
        bool loop = false;
        float volume = 1, pitch = 1;
        double from = 0;  // seconds
    };
    int play(Buffer buffer, const Playing& how);  // returns a channel, or −1 when all are busy
    void stop(int channel);                       // without a click
    void pause(int channel, bool paused);
    void setVolume(int channel, float volume);  // 0 … 1

    void playSong(std::unique_ptr<OggReader> file, bool loop);  // in place of the last one; null: none
    void setSongVolume(float volume);

private:
    void feedSong();
    bool fill(Buffer buffer);

    ALCdevice* device;
    ALCcontext* context;
    std::vector<unsigned> sources;  // by channel
    std::vector<float> gains;       // of their present sounds at full volume
    std::size_t nextChannel = 0;

    unsigned songSource = 0;
    float songVolume = -1;
    std::mutex songMutex;  // guards what follows
    std::unique_ptr<OggReader> song;
    bool songLoops = false;
    std::vector<Buffer> songPieces, sparePieces;  // all, and those that aren't queued
    std::vector<std::int16_t> samples;            // of one piece
};
