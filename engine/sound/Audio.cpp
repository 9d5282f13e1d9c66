#include "engine/sound/Audio.h"
#include "engine/base/Allocations.h"
#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include "engine/base/Settings.h"
#include "engine/base/Vec.h"
#include "engine/data/Files.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/Recording.h"
#include "engine/sound/Sound.h"
#include "engine/sound/SoundLoader.h"
#include <SDL.h>
#include <algorithm>
#include <cmath>
#include <optional>
#include <random>
#include <utility>

static constexpr int SAMPLES = 1024;                      // 23 ms from a call to the ear
static constexpr double FIRST_LOOK = 2, RAREST = 240;     // seconds until a missing device is sought, and at most between two looks
static constexpr std::string_view SOUND_CARD = "alsa";    // SDL's driver for it; the others that it may choose are servers
static constexpr float FADE = 0.25f, RISE = 0.15f;        // seconds of music going, and of music that goes on in its midst
static constexpr double LATEST = 0.2;                     // a sound that couldn't begin by then is left out
static constexpr double TOGETHER = 0.06;                  // seconds between equal sounds that the ear takes for one, only louder
static constexpr float DETUNED = 0.04;                    // at most, of a sound with several takes
static constexpr float UNDER_SPEECH = 0.33f;              // of the volume of all else, so that words stay clear in a fight (bench/mix.py)
static constexpr float STEP_BACK = 0.08f, RETURN = 0.4f;  // seconds that they take

// One clip being played, heard or not.
struct Audio::Voice {
    int id;
    Sound *sound, *take;
    bool loop, speaks, paused = false, begun = false;
    float volume;
    int sameAs = 0;             // an equal voice that began just before: while that one sounds, this one isn't heard
    double from = 0, time = 0;  // where it begins, and where it is
    int channel = -1;           // of the mixer, or −1 while it has none
    bool plays(const Sound& any) const { return sound == &any || take == &any; }
};

struct Audio::Inner {
    std::optional<Mixer> mixer;  // while somebody listens
    std::optional<SoundLoader> loader;
    SDL_AudioDeviceID device = 0;
    double untilSought = 0;  // seconds until a device is sought; 0: none was ever missed
    double lookEvery = 0;    // seconds, which grow with each look
    bool suspended = false;
    std::optional<Recording> recording;
    double recorded = 0;  // seconds that the recording lacks
    std::vector<float> samples;

    std::vector<Voice> voices;  // in the order of their start
    int lastId = 0;

    int musicId = 0;  // the voice whose song is played
    float musicVolume = 0, gain = 0;
    float hush = 0;           // 1: all that isn't speech has stepped back
    std::minstd_rand chance;  // not the game's, which must go on alike whether or not a sound is played

    Voice* find(int id) {
        for (Voice& voice : voices)
            if (voice.id == id)
                return &voice;
        return nullptr;
    }
    void openMixer();
    void closeMixer();
    bool openDevice();
    void loseDevice();
    void seekFrom(double seconds) { untilSought = lookEvery = seconds; }
    void seekDevice(double seconds);
    bool speaks() const {
        return std::ranges::any_of(voices, [](const Voice& voice) { return voice.speaks && !voice.paused; });
    }
    void passSpeech(float seconds);
    float heard(const Voice& voice) const { return voice.volume * (voice.speaks ? 1 : mix(1.0f, UNDER_SPEECH, hush)); }
    Sound* nextTake(Sound& sound);
    void begin(Voice& voice);
    void passMusic(float seconds);
    void beginMusic(Voice& voice);
    void endMusic();
    void passRecording(double seconds);
};

Audio::Audio(bool silent) : inner(new Inner) {
    inner->voices.reserve(64);
    if (silent || (Settings::present() && !Settings::current().flag("sound")))
        return;
    bool opened = false;
    guarded(nullptr, [&] { opened = inner->openDevice(); });
    if (opened)
        return;
    logInfo("no sound device: {}", SDL_GetError());
    inner->seekFrom(FIRST_LOOK);
}
// Ended once too often, SDL's sound takes SDL's events along, and the game would no longer hear keys and mouse.
static void endSound() {
    if (SDL_WasInit(SDL_INIT_AUDIO))
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
}
Audio::~Audio() {
    endRecording();
    if (inner->device)
        SDL_CloseAudioDevice(inner->device);
    endSound();
    inner->closeMixer();
    delete inner;
}

// --- Who listens ---

// ALSA would print a page of errors where there is no sound card.
static void ignoreError(const char*, int, const char*, int, const char*, ...) {}
static void silenceAlsa() {
    void* library = SDL_LoadObject("libasound.so.2");
    if (void* setter = library ? SDL_LoadFunction(library, "snd_lib_error_set_handler") : nullptr)
        reinterpret_cast<int (*)(decltype(&ignoreError))>(setter)(ignoreError);
}
static void hear(void* mixer, Uint8* bytes, int count) {
    static_cast<Mixer*>(mixer)->mix({reinterpret_cast<float*>(bytes), std::size_t(count) / sizeof(float)});
}
// Without a device SDL's sound goes on, since it tells when one appears.
bool Audio::Inner::openDevice() {
    silenceAlsa();
    if (!SDL_WasInit(SDL_INIT_AUDIO) && SDL_InitSubSystem(SDL_INIT_AUDIO) != 0)
        return false;
    openMixer();
    SDL_AudioSpec wanted{};
    wanted.freq = Mixer::RATE;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = SAMPLES;
    wanted.callback = hear;
    wanted.userdata = &*mixer;
    device = SDL_OpenAudioDevice(nullptr, false, &wanted, nullptr, 0);
    if (!device) {
        closeMixer();
        return false;
    }
    SDL_PauseAudioDevice(device, suspended);
    return true;
}
void Audio::take(const SDL_Event& event) {
    if (event.type == SDL_AUDIODEVICEREMOVED && inner->device && event.adevice.which == inner->device)
        inner->loseDevice();
    else if (event.type == SDL_AUDIODEVICEADDED && !event.adevice.iscapture && SDL_WasInit(SDL_INIT_AUDIO) && !inner->device && !inner->recording)
        guarded(nullptr, [this] { inner->openDevice(); });
}
void Audio::Inner::loseDevice() {
    SDL_CloseAudioDevice(std::exchange(device, 0));
    if (!recording)
        closeMixer();
    seekFrom(FIRST_LOOK);
}
// A sound server tells neither that it has started after the game, nor that it is back: only a new connection finds it. To end the last one may
// hold a frame for a tenth of a second, so a machine without sound looks ever more rarely.
//
// SDL still lists the devices of a server that is away. It must stay with that one: the sound card itself would shut the server out. An empty list
// means that the server lives and will tell of a new device. SDL crashes when it connects to a server without any.
void Audio::Inner::seekDevice(double seconds) {
    if (device || recording || untilSought == 0)
        return;
    untilSought -= seconds;
    if (untilSought > 0)
        return;
    untilSought = lookEvery = min(2 * lookEvery, RAREST);
    const char* driver = SDL_GetCurrentAudioDriver();
    if (driver && driver != SOUND_CARD) {
        if (SDL_GetNumAudioDevices(false) == 0)
            return;
        SDL_SetHint(SDL_HINT_AUDIODRIVER, driver);
    }
    endSound();
    openDevice();
}
void Audio::Inner::openMixer() {
    mixer.emplace();
    loader.emplace(*mixer);
}
void Audio::Inner::closeMixer() {
    for (Voice& voice : voices)
        voice.channel = -1;
    endMusic();
    loader.reset();
    mixer.reset();
}
void Audio::suspend(bool suspended) {
    inner->suspended = suspended;
    if (inner->device && !inner->recording)
        SDL_PauseAudioDevice(inner->device, suspended);
    if (!suspended && inner->untilSought > 0) {  // Whoever has mended his sound comes back from another window.
        inner->seekFrom(FIRST_LOOK);
        guarded(nullptr, [this] { inner->seekDevice(FIRST_LOOK); });
    }
}

void Audio::record(const std::string& path, bool limited) {
    endRecording();
    inner->recording.emplace(path, Mixer::RATE);
    if (inner->device)
        SDL_PauseAudioDevice(inner->device, true);
    else
        try {
            inner->openMixer();
        } catch (...) {
            inner->recording.reset();  // nobody would mix for it
            throw;
        }
    inner->mixer->setLimiter(limited);
}
void Audio::endRecording() {
    if (!inner->recording)
        return;
    inner->recording.reset();
    inner->mixer->setLimiter(true);
    if (inner->device)
        SDL_PauseAudioDevice(inner->device, inner->suspended);
    else
        inner->closeMixer();
}
void Audio::Inner::passRecording(double seconds) {
    recorded += seconds * Mixer::RATE;
    const double whole = std::floor(recorded);
    recorded -= whole;
    samples.resize(2 * std::size_t(whole));
    mixer->mix(samples);
    recording->write(samples);
}

// --- Voices ---

void Audio::prepare(Sound& sound) {
    if (inner->loader && !sound.streamed())
        inner->loader->request(sound);
}
void Audio::forget(Sound& sound) {
    for (std::size_t i = inner->voices.size(); i-- > 0;)
        if (inner->voices[i].plays(sound))
            stop(inner->voices[i].id);
    if (inner->loader)
        inner->loader->free(sound);
}
bool Audio::hasVoice(const Sound& sound) const {
    return std::ranges::any_of(inner->voices, [&](const Voice& voice) { return voice.plays(sound); });
}

int Audio::start(SoundClip clip, bool loop, float volume, int parts) {
    if (!clip)
        return 0;
    Sound& sound = const_cast<Sound&>(*clip.sound);
    for (Sound* take : sound.takes)
        take->wanted = true;
    Voice voice{.id = ++inner->lastId, .sound = &sound, .take = inner->nextTake(sound), .loop = loop, .volume = volume};
    if (parts > 1) {
        const double part = double(sound.length) / parts;
        const int next = int(std::lround(sound.stoppedAt / part)) % parts;
        sound.beganWith = next == sound.beganWith ? (next + 1) % parts : next;
        voice.time = voice.from = max(sound.beganWith * part - double(RISE), 0.0);  // Its first beat is heard in full.
    }
    voice.speaks = std::ranges::any_of(speech, [&](const std::string& folder) { return sound.name.starts_with(folder); });
    for (const Voice& other : inner->voices)
        if (other.sound == &sound && other.time < TOGETHER && !other.sameAs && other.volume >= volume)
            voice.sameAs = other.id;
    inner->voices.push_back(voice);
    inner->begin(inner->voices.back());
    return voice.id;
}
Sound* Audio::Inner::nextTake(Sound& sound) {
    if (const std::size_t others = sound.takes.size() - 1)
        sound.lastTake = (sound.lastTake + 1 + chance() % others) % sound.takes.size();
    return sound.takes[sound.lastTake];
}
void Audio::Inner::begin(Voice& voice) {
    if (!mixer || voice.sound->streamed() || voice.channel >= 0 || voice.paused || (!voice.loop && voice.time > LATEST) || find(voice.sameAs))
        return;
    loader->request(*voice.take);
    if (recording)  // frames may pass faster than sounds are decoded
        loader->wait(*voice.take);
    if (!voice.take->buffer)
        return;
    const float detuned = voice.sound->takes.size() > 1 ? std::uniform_real_distribution(-DETUNED, DETUNED)(chance) : 0;
    const int channel = mixer->play(voice.take->buffer, {voice.loop, heard(voice), 1 + detuned, voice.loop ? voice.time : 0});
    for (Voice& other : voices)
        if (other.channel == channel)  // it had come to its end
            other.channel = -1;
    voice.channel = channel;
}
void Audio::stop(int id) {
    if (Voice* voice = inner->find(id)) {
        if (voice->channel >= 0)
            inner->mixer->stop(voice->channel);
        voice->sound->stoppedAt = voice->time;
        inner->voices.erase(inner->voices.begin() + (voice - inner->voices.data()));
    }
}
void Audio::pause(int id, bool paused) {
    Voice* voice = inner->find(id);
    if (!voice || voice->paused == paused)
        return;
    voice->paused = paused;
    if (voice->channel >= 0)
        inner->mixer->pause(voice->channel, paused);
}
void Audio::setVolume(int id, float volume) {
    Voice* voice = inner->find(id);
    if (!voice || voice->volume == volume)
        return;
    voice->volume = volume;
    if (voice->channel >= 0)
        inner->mixer->setVolume(voice->channel, inner->heard(*voice));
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
std::vector<Audio::Playing> Audio::playing() const {
    std::vector<Playing> list;
    for (const Voice& voice : inner->voices)
        if (!voice.paused)
            list.push_back({voice.sound, voice.loop, float(voice.time)});
    return list;
}

void Audio::pass(double seconds) {
    guarded(nullptr, [&] { inner->seekDevice(seconds); });
    for (std::size_t i = 0; i < inner->voices.size();) {
        Voice& voice = inner->voices[i];
        const double length = double(voice.take->length);
        if (!voice.paused)
            voice.time += seconds;
        if (voice.time >= length && !voice.loop) {  // what the device still has of it may sound on
            inner->voices.erase(inner->voices.begin() + std::ptrdiff_t(i));
            continue;
        }
        if (voice.time >= length)
            voice.time = std::fmod(voice.time, length);
        inner->begin(voice);  // it may have been decoded by now
        ++i;
    }
    if (inner->mixer) {
        inner->passSpeech(float(seconds));
        inner->passMusic(float(seconds));
    }
    if (inner->recording)
        inner->passRecording(seconds);
}

void Audio::Inner::passSpeech(float seconds) {
    const float next = speaks() ? min(hush + seconds / STEP_BACK, 1.0f) : max(hush - seconds / RETURN, 0.0f);
    if (std::exchange(hush, next) == next)
        return;
    for (const Voice& voice : voices)
        if (voice.channel >= 0)
            mixer->setVolume(voice.channel, heard(voice));
}

// --- Music ---

void Audio::Inner::passMusic(float seconds) {
    Voice* wanted = nullptr;
    for (Voice& voice : voices)
        if (voice.sound->streamed() && !voice.paused)
            wanted = &voice;
    if (!wanted || wanted->id != musicId) {
        gain -= seconds / FADE;
        if (!musicId || gain <= 0) {
            endMusic();
            if (wanted)
                beginMusic(*wanted);
        }
    } else {
        musicVolume = wanted->volume;
        gain = min(gain + seconds / RISE, 1.0f);
    }
    if (musicId)
        mixer->setSongVolume(musicVolume * gain * mix(1.0f, UNDER_SPEECH, hush));
}
void Audio::Inner::beginMusic(Voice& voice) {
    Allocations::noteUnsteady();
    if (!std::exchange(voice.begun, true) && voice.time < voice.from + double(FADE) + LATEST)  // it has only waited until the last one was gone
        voice.time = voice.from;
    musicId = voice.id;
    musicVolume = voice.volume;
    gain = voice.time > LATEST ? 0 : 1;
    auto song = std::make_unique<OggReader>(Files::current().path(voice.sound->file));
    if (voice.time > LATEST)
        song->seek(voice.time);
    mixer->playSong(std::move(song), voice.loop);
}
void Audio::Inner::endMusic() {
    if (std::exchange(musicId, 0))
        mixer->playSong(nullptr, false);
    gain = 0;
}
