#include "engine/sound/Mixer.h"
#include "engine/base/Fault.h"
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <algorithm>
#include <array>
#include <utility>

static constexpr int CHANNELS = 48;
static constexpr float MONO_GAIN = 1.679f;  // OpenAL sends each side 4.5 dB less of a mono sound than of a stereo one
static constexpr const char* RESAMPLER = "11th order Sinc";
static constexpr int SONG_PIECES = 4, PIECE = 4096;  // queued ahead, each of so many samples a side: 0.4 s together
static constexpr std::size_t STEP = 1024;            // of mixing, so that the song's queue never runs dry

static std::array<ALCint, 13> format(bool limited) {
    return {ALC_FORMAT_CHANNELS_SOFT,
            ALC_STEREO_SOFT,
            ALC_FORMAT_TYPE_SOFT,
            ALC_FLOAT_SOFT,
            ALC_FREQUENCY,
            Mixer::RATE,
            ALC_HRTF_SOFT,
            ALC_FALSE,
            ALC_MONO_SOURCES,
            CHANNELS,
            ALC_OUTPUT_LIMITER_SOFT,
            limited,
            0};
}
template <class Function> static Function function(const char* name) { return reinterpret_cast<Function>(alcGetProcAddress(nullptr, name)); }

static ALint resampler() {
    static const auto name = reinterpret_cast<LPALGETSTRINGISOFT>(alGetProcAddress("alGetStringiSOFT"));
    for (ALint i = 0; i < alGetInteger(AL_NUM_RESAMPLERS_SOFT); ++i)
        if (std::string_view(name(AL_RESAMPLER_NAME_SOFT, i)) == RESAMPLER)
            return i;
    return alGetInteger(AL_DEFAULT_RESAMPLER_SOFT);
}

Mixer::Mixer()
    : device(function<LPALCLOOPBACKOPENDEVICESOFT>("alcLoopbackOpenDeviceSOFT")(nullptr)), sources(CHANNELS), gains(CHANNELS),
      songPieces(SONG_PIECES), samples(2 * PIECE) {
    context = device ? alcCreateContext(device, format(true).data()) : nullptr;
    require(context && alcMakeContextCurrent(context), "OpenAL can't mix");
    alGenSources(CHANNELS, sources.data());
    alGenSources(1, &songSource);
    alGenBuffers(SONG_PIECES, songPieces.data());
    for (const ALuint source : sources)
        alSourcei(source, AL_SOURCE_RESAMPLER_SOFT, resampler());
    for (const ALuint source : sources)
        alSourcef(source, AL_MAX_GAIN, MONO_GAIN);
    alSourcef(songSource, AL_MAX_GAIN, MONO_GAIN);
}
Mixer::~Mixer() {
    playSong(nullptr, false);
    alDeleteSources(1, &songSource);
    alDeleteBuffers(SONG_PIECES, songPieces.data());
    alDeleteSources(CHANNELS, sources.data());
    alcMakeContextCurrent(nullptr);
    alcDestroyContext(context);
    alcCloseDevice(device);
}
void Mixer::setLimiter(bool on) {
    static const auto reset = function<LPALCRESETDEVICESOFT>("alcResetDeviceSOFT");
    reset(device, format(on).data());
}
void Mixer::mix(std::span<float> stereo) {
    static const auto render = function<LPALCRENDERSAMPLESSOFT>("alcRenderSamplesSOFT");
    while (!stereo.empty()) {
        const std::span<float> step = stereo.first(std::min(2 * STEP, stereo.size()));
        feedSong();
        render(device, step.data(), ALCsizei(step.size() / 2));
        stereo = stereo.subspan(step.size());
    }
}

// --- Short sounds ---

static void setBuffer(Mixer::Buffer buffer, std::span<const std::int16_t> samples, const OggReader& file) {
    alBufferData(buffer, file.channels() == 1 ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16, samples.data(), ALsizei(samples.size_bytes()), file.rate());
}
Mixer::Buffer Mixer::load(const std::string& path) {
    OggReader file(path);
    std::vector<std::int16_t> samples(file.length());
    samples.resize(file.read(samples));
    if (samples.empty())
        return 0;
    Buffer buffer;
    alGenBuffers(1, &buffer);
    setBuffer(buffer, samples, file);
    return buffer;
}
void Mixer::free(Buffer buffer) {
    for (const ALuint source : sources) {
        ALint played;
        alGetSourcei(source, AL_BUFFER, &played);
        if (Buffer(played) != buffer)
            continue;
        alSourceStop(source);
        alSourcei(source, AL_BUFFER, 0);
    }
    alDeleteBuffers(1, &buffer);
}

static bool isBusy(ALuint source) {
    ALint state;
    alGetSourcei(source, AL_SOURCE_STATE, &state);
    return state == AL_PLAYING || state == AL_PAUSED;
}
int Mixer::play(Buffer buffer, const Playing& how) {
    for (int tried = 0; tried < CHANNELS; ++tried) {
        const std::size_t channel = nextChannel++ % CHANNELS;
        const ALuint source = sources[channel];
        if (isBusy(source))
            continue;
        ALint sides;
        alGetBufferi(buffer, AL_CHANNELS, &sides);
        gains[channel] = sides == 1 ? MONO_GAIN : 1;
        alSourcei(source, AL_BUFFER, ALint(buffer));
        alSourcei(source, AL_LOOPING, how.loop);
        alSourcef(source, AL_PITCH, how.pitch);
        // A loop has no silent start. OpenAL fades in what begins behind its first sample.
        alSourcef(source, AL_SEC_OFFSET, float(how.loop ? std::max(how.from, 0.001) : how.from));
        setVolume(int(channel), how.volume);
        alSourcePlay(source);
        return int(channel);
    }
    return -1;
}
void Mixer::stop(int channel) {
    const ALuint source = sources[std::size_t(channel)];
    ALint state;
    alGetSourcei(source, AL_SOURCE_STATE, &state);
    if (state == AL_PAUSED)
        return alSourceStop(source);
    // OpenAL cuts a sound off with a click but changes its volume smoothly, so the rest of it plays silently.
    alSourcei(source, AL_LOOPING, false);
    alSourcef(source, AL_GAIN, 0);
}
void Mixer::pause(int channel, bool paused) {
    const ALuint source = sources[std::size_t(channel)];
    ALint state;
    alGetSourcei(source, AL_SOURCE_STATE, &state);
    if (paused)
        alSourcePause(source);
    else if (state == AL_PAUSED)  // One that had come to its end would begin again.
        alSourcePlay(source);
}
void Mixer::setVolume(int channel, float volume) { alSourcef(sources[std::size_t(channel)], AL_GAIN, volume * gains[std::size_t(channel)]); }

// --- The song ---

void Mixer::playSong(std::unique_ptr<OggReader> file, bool loop) {
    const std::lock_guard lock(songMutex);
    song = std::move(file);
    songLoops = loop;
    songVolume = -1;  // as yet unknown
    alSourceStop(songSource);
    alSourcei(songSource, AL_BUFFER, 0);  // takes all pieces out of its queue
    sparePieces = songPieces;
}
void Mixer::setSongVolume(float volume) {
    if (std::exchange(songVolume, volume) != volume)
        alSourcef(songSource, AL_GAIN, song && song->channels() == 1 ? volume * MONO_GAIN : volume);
}

void Mixer::feedSong() {
    const std::lock_guard lock(songMutex);
    if (!song)
        return;
    ALint played;
    alGetSourcei(songSource, AL_BUFFERS_PROCESSED, &played);
    for (; played > 0; --played)
        alSourceUnqueueBuffers(songSource, 1, &sparePieces.emplace_back());
    for (; !sparePieces.empty() && fill(sparePieces.back()); sparePieces.pop_back())
        alSourceQueueBuffers(songSource, 1, &sparePieces.back());
    if (!isBusy(songSource))
        alSourcePlay(songSource);
}
bool Mixer::fill(Buffer buffer) {
    std::size_t count = song->read(samples);
    if (count < samples.size() && songLoops) {  // The end and the start are one piece, so that no gap is heard.
        song->seek(0);
        count += song->read(std::span(samples).subspan(count));
    }
    if (count > 0)
        setBuffer(buffer, std::span(samples).first(count), *song);
    return count > 0;
}
