#include "engine/sound/Audio.h"
#include "engine/base/Allocations.h"
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/base/Vec.h"
#include "engine/data/Files.h"
#include "engine/sound/Limiter.h"
#include "engine/sound/Sound.h"
#include <SDL.h>
#include <SDL_mixer.h>
#include <algorithm>
#include <cmath>
#include <condition_variable>
#include <mutex>
#include <thread>

static constexpr int RATE = 44100, CHANNELS = 32, SAMPLES = 1024;  // 23 ms from a call to the ear
static constexpr float FADE = 0.4f, STOP_MS = 20;                  // seconds of music going; a cut without a click
static constexpr double LATEST = 0.2;                              // a sound that couldn't begin by then is left out

static int mixerVolume(float volume) { return int(std::ceil(volume * Limiter::HEADROOM * MIX_MAX_VOLUME)); }

static void limit(void* limiter, Uint8* bytes, int count) {
    static_cast<Limiter*>(limiter)->apply({reinterpret_cast<std::int16_t*>(bytes), std::size_t(count) / sizeof(std::int16_t)});
}

// One clip being played, heard or not.
struct Audio::Voice {
    int id;
    Sound* sound;
    bool loop, paused;
    float volume;
    double time;
    int channel;  // of the mixer, or −1 while it has none
};

struct Audio::Inner {
    bool device = false;
    std::vector<Voice> voices;  // in the order of their start
    int lastId = 0;
    Limiter limiter;  // only the device's thread uses it

    Mix_Music* music = nullptr;  // the streamed one
    int musicId = 0;
    float musicVolume = 0, gain = 0;

    struct Job {
        Sound* sound;
        std::string path;
    };
    std::vector<Sound*> decoded;  // these four are shared with the thread
    std::vector<Job> jobs;
    Sound* working = nullptr;
    bool ending = false;
    std::mutex mutex;
    std::condition_variable changed;
    std::thread thread;  // begins with the first sound

    Voice* find(int id) {
        for (Voice& voice : voices)
            if (voice.id == id)
                return &voice;
        return nullptr;
    }
    void begin(Voice& voice);
    void halt(Voice& voice);
    void passMusic(float seconds);
    void beginMusic(const Voice& voice);
    void endMusic();
    void decode();
};

Audio::Audio(bool silent) : inner(new Inner) {
    inner->voices.reserve(64);
    if (silent || (Settings::present() && !Settings::current().flag("sound")))
        return;
    inner->device = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 && Mix_OpenAudioDevice(RATE, AUDIO_S16SYS, 2, SAMPLES, nullptr, 0) == 0;
    if (!inner->device) {
        logInfo("no sound device: {}", SDL_GetError());
        return;
    }
    Mix_Init(MIX_INIT_OGG);
    Mix_AllocateChannels(CHANNELS);
    Mix_Volume(-1, mixerVolume(1));
    Mix_VolumeMusic(mixerVolume(1));
    Mix_SetPostMix(limit, &inner->limiter);
    // SDL chooses its converters at their first use, without a lock: when a sound and the music begin together, one stays mute.
    SDL_AudioCVT first;
    SDL_BuildAudioCVT(&first, AUDIO_S16SYS, 1, RATE / 2, AUDIO_S16SYS, 2, RATE);
}
Audio::~Audio() {
    if (inner->thread.joinable()) {
        {
            std::lock_guard lock(inner->mutex);
            inner->ending = true;
        }
        inner->changed.notify_all();
        inner->thread.join();
    }
    if (inner->device) {
        inner->endMusic();
        Mix_HaltChannel(-1);
        for (Sound* sound : inner->decoded)
            Mix_FreeChunk(sound->chunk.exchange(nullptr));
        Mix_SetPostMix(nullptr, nullptr);
        Mix_CloseAudio();
        Mix_Quit();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
    }
    delete inner;
}

// Decoding

void Audio::prepare(Sound& sound) {
    if (!inner->device || sound.prepared || sound.streamed())
        return;
    sound.prepared = true;
    Allocations::noteUnsteady();
    {
        std::lock_guard lock(inner->mutex);
        inner->jobs.push_back({&sound, Files::current().path(sound.file)});
    }
    if (!inner->thread.joinable())
        inner->thread = std::thread([this] { inner->decode(); });
    inner->changed.notify_all();
}
void Audio::Inner::decode() {
    std::unique_lock lock(mutex);
    for (;;) {
        changed.wait(lock, [this] { return ending || !jobs.empty(); });
        if (ending)
            return;
        const Job job = std::move(jobs.front());
        jobs.erase(jobs.begin());
        working = job.sound;
        lock.unlock();
        Mix_Chunk* chunk = Mix_LoadWAV(job.path.c_str());
        lock.lock();
        if (chunk)
            decoded.push_back(job.sound);
        job.sound->chunk = chunk;
        working = nullptr;
        changed.notify_all();
    }
}
void Audio::forget(Sound& sound) {
    for (std::size_t i = inner->voices.size(); i-- > 0;)
        if (inner->voices[i].sound == &sound)
            stop(inner->voices[i].id);
    std::unique_lock lock(inner->mutex);
    std::erase_if(inner->jobs, [&](const Inner::Job& job) { return job.sound == &sound; });
    inner->changed.wait(lock, [&] { return inner->working != &sound; });
    std::erase(inner->decoded, &sound);
    if (Mix_Chunk* chunk = sound.chunk.exchange(nullptr))
        Mix_FreeChunk(chunk);  // which ends the channels that play it
    sound.prepared = false;
}
bool Audio::hasVoice(const Sound& sound) const { return std::ranges::count(inner->voices, &sound, &Voice::sound) > 0; }

// Voices

int Audio::start(SoundClip clip, bool loop, float volume) {
    if (!clip)
        return 0;
    inner->voices.push_back({++inner->lastId, const_cast<Sound*>(clip.sound), loop, false, volume, 0, -1});
    inner->voices.back().sound->wanted = true;
    prepare(*inner->voices.back().sound);
    inner->begin(inner->voices.back());
    return inner->lastId;
}
void Audio::Inner::begin(Voice& voice) {
    Mix_Chunk* chunk = voice.sound->chunk;
    if (!chunk || voice.channel >= 0 || voice.paused || (!voice.loop && voice.time > LATEST))
        return;
    const int channel = Mix_PlayChannel(-1, chunk, voice.loop ? -1 : 0);
    for (Voice& other : voices)
        if (other.channel == channel)  // it had come to its end
            other.channel = -1;
    voice.channel = channel;
    if (channel >= 0)
        Mix_Volume(channel, mixerVolume(voice.volume));
}
void Audio::Inner::halt(Voice& voice) {
    if (voice.channel >= 0) {
        Mix_Resume(voice.channel);
        Mix_FadeOutChannel(voice.channel, int(STOP_MS));
    }
}
void Audio::stop(int id) {
    if (Voice* voice = inner->find(id)) {
        inner->halt(*voice);
        inner->voices.erase(inner->voices.begin() + (voice - inner->voices.data()));
    }
}
void Audio::pause(int id, bool paused) {
    Voice* voice = inner->find(id);
    if (!voice || voice->paused == paused)
        return;
    voice->paused = paused;
    if (voice->channel >= 0)
        paused ? Mix_Pause(voice->channel) : Mix_Resume(voice->channel);
}
void Audio::setVolume(int id, float volume) {
    Voice* voice = inner->find(id);
    if (!voice || voice->volume == volume)
        return;
    voice->volume = volume;
    if (voice->channel >= 0)
        Mix_Volume(voice->channel, mixerVolume(volume));
}
bool Audio::isPlaying(int id) const {
    const Voice* voice = inner->find(id);
    return voice && !voice->paused;
}
float Audio::time(int id) const {
    const Voice* voice = inner->find(id);
    return voice ? float(voice->time) : 0;
}

float Audio::volume(int id) const {
    const Voice* voice = inner->find(id);
    return voice ? voice->volume : 0;
}

void Audio::suspend(bool suspended) {
    if (!inner->device)
        return;
    suspended ? Mix_PauseMusic() : Mix_ResumeMusic();
    suspended ? Mix_Pause(-1) : Mix_Resume(-1);
    for (const Voice& voice : inner->voices)
        if (voice.paused && voice.channel >= 0)
            Mix_Pause(voice.channel);
}

void Audio::pass(double seconds) {
    for (std::size_t i = 0; i < inner->voices.size();) {
        Voice& voice = inner->voices[i];
        const double length = double(voice.sound->length);
        if (!voice.paused)
            voice.time += seconds;
        if (voice.time >= length && !voice.loop) {  // what the device still has of it may sound on
            inner->voices.erase(inner->voices.begin() + std::ptrdiff_t(i));
            continue;
        }
        if (voice.time >= length)
            voice.time = std::fmod(voice.time, length);
        if (inner->device)
            inner->begin(voice);  // it may have been decoded by now
        ++i;
    }
    if (inner->device)
        inner->passMusic(float(seconds));
}

// Music

void Audio::Inner::passMusic(float seconds) {
    const Voice* wanted = nullptr;
    for (const Voice& voice : voices)
        if (voice.sound->streamed() && !voice.paused)
            wanted = &voice;
    if (!wanted || wanted->id != musicId) {
        gain -= seconds / FADE;
        if (!music || gain <= 0) {
            endMusic();
            if (wanted)
                beginMusic(*wanted);
        }
    } else {
        musicVolume = wanted->volume;
        gain = 1;
    }
    if (music)
        Mix_VolumeMusic(mixerVolume(musicVolume * gain));
}
void Audio::Inner::beginMusic(const Voice& voice) {
    Allocations::noteUnsteady();
    musicId = voice.id;
    musicVolume = voice.volume;
    gain = 1;
    music = Mix_LoadMUS(Files::current().path(voice.sound->file).c_str());
    if (music && Mix_PlayMusic(music, voice.loop ? -1 : 0) == 0 && voice.time > LATEST)
        Mix_SetMusicPosition(voice.time);
}
void Audio::Inner::endMusic() {
    if (music)
        Mix_FreeMusic(music);
    music = nullptr;
    musicId = 0;
    gain = 0;
}
