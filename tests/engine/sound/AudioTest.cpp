#include "engine/sound/Audio.h"
#include "engine/base/Fault.h"
#include "engine/base/Settings.h"
#include "engine/data/Files.h"
#include "engine/scene/Stage.h"
#include "engine/sound/AudioListener.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/Sound.h"
#include "tests/engine/Hearing.h"
#include "tests/engine/TestFolder.h"
#include <SDL.h>
#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstring>
#include <doctest/doctest.h>
#include <functional>
#include <random>
#include <set>
#include <span>
#include <unistd.h>

namespace {
// A tone of half a second, a stage, and frames that pass in no time.
struct Concert {
    Hearing log;
    TestFolder folder;
    Files files{{"", folder.path, folder.path}};
    Stage stage;
    Sounds sounds;
    Concert() {
        std::filesystem::create_directories(folder.path + "/sounds/hero");
        std::filesystem::create_directories(folder.path + "/sounds/talk");
        tone("hero/beep", "0.5", "440");
    }
    void tone(const std::string& name, const std::string& seconds, const std::string& pitch) {
        REQUIRE(std::system(("sox -n -r 22050 -c 1 " + folder.path + "/sounds/" + name + ".ogg synth " + seconds + " sine " + pitch).c_str()) == 0);
    }
    AudioSource& source(const char* clip, bool loop = false) {
        Node& node = *new Node("source");
        AudioSource& source = *node.add<AudioSource>();
        source.clip = sounds.find(clip);
        source.loop = loop;
        node.setParent(stage.root());
        return source;
    }
    void pass(double seconds) {
        for (int frame = 0; frame < std::lround(seconds * 100); ++frame) {
            stage.frame(0.01);
            Audio::current().pass(0.01);
        }
    }
};
}  // namespace

TEST_CASE_FIXTURE(Concert, "a clip ends after its length, also where nothing can be heard") {
    Audio audio(true);
    AudioSource& beep = source("hero/beep");
    CHECK(beep.clip.length() == doctest::Approx(0.5).epsilon(0.01));
    CHECK(!beep.isPlaying());
    beep.play();
    pass(0.4);
    CHECK(beep.isPlaying());
    stage.timeScale = 0;  // a paused game doesn't hold its sounds
    pass(0.2);
    CHECK(!beep.isPlaying());

    beep.play();
    pass(0.3);
    beep.pause();
    pass(1);
    CHECK(!beep.isPlaying());
    beep.play();
    CHECK(beep.time() == doctest::Approx(0.3));
    pass(0.1);
    CHECK(beep.isPlaying());
    beep.stop();
    beep.play();
    CHECK(beep.time() == 0);

    beep.loop = true;
    beep.play();
    pass(1.2);
    CHECK(beep.time() == doctest::Approx(0.2).epsilon(0.1));
    beep.node().setActive(false);
    CHECK(!beep.isPlaying());
    beep.play();
    CHECK(!beep.isPlaying());
    beep.node().setActive(true);
    CHECK(!beep.isPlaying());
}
TEST_CASE_FIXTURE(Concert, "a missing or damaged sound is silence and one line") {
    Audio audio(true);
    CHECK(sounds.find("Sound/hero/beep") == sounds.find("hero/beep"));
    AudioSource& none = source("hero/none");
    CHECK(!sounds.find("hero/none"));
    none.play();
    CHECK(!none.isPlaying());
    CHECK(log.lines == std::vector<std::string>{"art/sounds/hero/none.ogg is missing"});

    const std::string whole = folder.read("sounds/hero/beep.ogg");
    std::mt19937 chance(4);
    for (int round = 0; round < 2000; ++round) {
        std::string bytes = whole.substr(0, round % 2 ? whole.size() : chance() % whole.size());
        for (int i = 0; i < 5 && !bytes.empty(); ++i)
            bytes[chance() % std::min<std::size_t>(bytes.size(), 100)] = char(chance());
        const float length = oggLength(bytes);
        CHECK((length >= 0 && length < 3600));
    }
    CHECK(oggLength("OggS\x01vorbis") == 0);
}

static constexpr std::size_t RATE = 44100, WAV_HEADER = 46;

// How strong a pitch is in a piece of stereo sound: 1 for a tone at full scale.
static double strength(std::span<const float> stereo, double pitch) {
    double sine = 0, cosine = 0;
    for (std::size_t i = 0; i < stereo.size(); i += 2) {
        const double turn = 2 * M_PI * pitch * double(i / 2) / RATE;
        sine += double(stereo[i]) * std::sin(turn);
        cosine += double(stereo[i]) * std::cos(turn);
    }
    return 4 * std::hypot(sine, cosine) / double(stereo.size());
}

// What a player hears while `scene` goes on.
struct Audience : Concert {
    Audio audio{true};
    std::vector<float> heard;
    void hear(const std::function<void()>& scene, bool limited = true) {
        audio.record(folder.path + "/heard.wav", limited);
        scene();
        audio.endRecording();
        const std::string file = folder.read("heard.wav");
        heard.resize((file.size() - WAV_HEADER) / sizeof(float));
        std::memcpy(heard.data(), file.data() + WAV_HEADER, file.size() - WAV_HEADER);
    }
    double strengthAt(double second, double pitch) const {
        return strength(std::span(heard).subspan(2 * std::size_t(second * RATE), RATE / 5), pitch);
    }
};

TEST_CASE_FIXTURE(Audience, "sounds are heard beside one music") {
    tone("song", "20", "1500");  // long enough to be streamed
    tone("other", "20", "3000");
    tone("horn", "1", "700");
    AudioSource &beep = source("hero/beep", true), &horn = source("horn", true), &song = source("song", true), &other = source("other");
    struct Second {
        const char* what;
        std::function<void()> begin;
        std::set<int> pitches;
    };
    const Second seconds[] = {
        {"all begin", [&] { beep.play(), horn.play(), song.play(); }, {440, 700, 1500}},
        {"another music, and a silent sound", [&] { other.play(), beep.setVolume(0); }, {700, 3000}},
        {"the first music goes on", [&] { other.stop(), horn.pause(); }, {1500}},
        {"its source is gone", [&] { song.node().destroy(), horn.play(); }, {700}},
        {"a released sound is played again",
         [&] {
             beep.stop();
             sounds.releaseUnused();
             sounds.releaseUnused();  // The horn, which still sounds, is kept.
             beep.setVolume(1), beep.play();
         },
         {440, 700}},
    };
    hear([&] {
        for (const Second& second : seconds) {
            second.begin();
            pass(1);
        }
    });
    REQUIRE(heard.size() == 2 * RATE * std::size(seconds));
    for (std::size_t i = 0; i < std::size(seconds); ++i) {
        CAPTURE(seconds[i].what);
        for (const int pitch : {440, 700, 1500, 3000}) {
            CAPTURE(pitch);
            CHECK((strengthAt(double(i) + 0.7, pitch) > 0.3) == seconds[i].pitches.contains(pitch));
        }
    }
}
TEST_CASE_FIXTURE(Audience, "a song that follows another begins with its first beat, and none begins or goes on with a click") {
    tone("song", "20", "300 0 25 fade 0.05");  // at the top of its wave in each hundredth of a second
    tone("next", "0.3", "600 : synth 19.7 sine 900");
    tone("barrel", "1", "300 0 25");
    AudioSource &song = source("song", true), &next = source("next"), &barrel = source("barrel", true);
    hear([&] {
        song.play();
        pass(1.013);
        next.play();
        pass(1);
        next.stop();
        pass(1);
        song.stop();
        pass(1);
        barrel.play();
        pass(1);
    });
    CHECK(strengthAt(1.3, 600) > 0.3);
    CHECK(strengthAt(2.6, 300) > 0.3);
    CHECK(strengthAt(4.5, 300) > 0.3);
    float step = 0;
    for (std::size_t i = 2; i < heard.size(); ++i)
        step = std::max(step, std::abs(heard[i] - heard[i - 2]));
    CHECK(step < 0.2f);  // of a wave of 900 Hz: 0.13
}
TEST_CASE_FIXTURE(Audience, "a song of several parts goes on next to where it was stopped, and never begins alike twice running") {
    tone("land", "10", "300 : synth 10 sine 900 : synth 10 sine 2400");
    tone("boss", "20", "1500");
    AudioSource &land = source("land", true), &again = source("land", true), &boss = source("boss", true);
    land.parts = again.parts = 3;
    AudioSource *now = &land, *next = &again;
    now->play();
    struct Case {
        const char* what;
        double stays;
        int pitch;
    };
    for (const Case& c : {Case{"a long stay", 7, 900}, Case{"a short one", 0.5, 2400}, Case{"from the last to the first", 6, 300}}) {
        CAPTURE(c.what);
        pass(c.stays);
        hear([&] {
            boss.play();
            pass(1);
            now->stop();
            boss.stop();
            next->play();
            pass(1);
        });
        CHECK(strengthAt(1.45, c.pitch) > 0.3);
        std::swap(now, next);
    }
}
TEST_CASE_FIXTURE(Audience, "equal sounds that begin together are heard as one") {
    struct Case {
        std::string what;
        double apart;
        bool restarted;
        int heard;
    };
    hear([&] {
        source("hero/beep").play();
        pass(1);
    });
    const double one = strengthAt(0.2, 440);
    for (const Case& c : {Case{"two sources at once", 0, false, 1}, Case{"nearly at once", 0.05, false, 1},
                          Case{"one after the other", 0.1, false, 2}, Case{"a source that begins again isn't its own double", 0.05, true, 1}}) {
        CAPTURE(c.what);
        AudioSource &first = source("hero/beep"), &second = c.restarted ? first : source("hero/beep");
        hear(
            [&] {
                first.play();
                pass(c.apart);
                second.play();
                pass(1);
            },
            false);
        CHECK(strengthAt(0.2, 440) == doctest::Approx(c.heard * one).epsilon(0.05));
    }
}
TEST_CASE_FIXTURE(Audience, "a sound with several takes is never the same twice running") {
    const std::vector<int> pitches = {440, 700, 1500};
    tone("hit", "0.15", "440");
    tone("hit~2", "0.15", "700");
    tone("hit~3", "0.15", "1500");
    AudioSource& hit = source("hit");
    constexpr int BLOWS = 20;
    hear([&] {
        for (int i = 0; i < BLOWS; ++i) {
            hit.play();
            pass(0.2);
        }
    });
    std::vector<int> takes;
    for (int i = 0; i < BLOWS; ++i)
        takes.push_back(*std::ranges::max_element(pitches, {}, [&](int pitch) {
            double nearby = 0;  // each is a little higher or lower
            for (double detuned = 0.96; detuned <= 1.04; detuned += 0.01)
                nearby = std::max(nearby, strengthAt(0.2 * i, pitch * detuned));
            return nearby;
        }));
    CHECK(std::ranges::adjacent_find(takes) == takes.end());
    CHECK(std::set(takes.begin(), takes.end()).size() == pitches.size());
}
TEST_CASE_FIXTURE(Concert, "each take lasts as long as itself") {
    tone("greeting", "0.2", "440");
    tone("greeting~2", "1", "440");
    Audio audio(true);
    AudioSource& greeting = source("greeting");
    for (const bool longer : {true, false}) {
        greeting.play();
        pass(0.5);
        CHECK(greeting.isPlaying() == longer);
    }
}
TEST_CASE_FIXTURE(Audience, "all else steps back while somebody speaks") {
    tone("song", "20", "1500");
    tone("talk/line", "1", "700");
    tone("wheel", "1", "3000");
    audio.speech = {"talk/"};
    AudioSource &song = source("song"), &line = source("talk/line"), &beep = source("hero/beep"), &wheel = source("wheel", true);
    hear(
        [&] {
            song.play(), wheel.play();
            pass(1);
            line.play();
            beep.play();
            pass(2);
            beep.play();
            pass(1);
        },
        false);
    const double music = strengthAt(0.5, 1500), before = strengthAt(0.5, 3000);
    CHECK(strengthAt(1.2, 1500) == doctest::Approx(0.35 * music).epsilon(0.05));
    CHECK(strengthAt(2.6, 1500) == doctest::Approx(music).epsilon(0.05));
    CHECK(strengthAt(1.2, 440) == doctest::Approx(0.4 * strengthAt(3.2, 440)).epsilon(0.05));
    CHECK(strengthAt(1.2, 3000) == doctest::Approx(0.4 * before).epsilon(0.05));
    CHECK(strengthAt(2.6, 3000) == doctest::Approx(before).epsilon(0.05));
    CHECK(song.volume() == 1);
}
// The mixer may be ahead of the game's clock, as after a slow frame.
TEST_CASE_FIXTURE(Audience, "a sound that was heard to its end doesn't begin again after a pause") {
    Mixer mixer;
    const Mixer::Buffer buffer = mixer.load(folder.path + "/sounds/hero/beep.ogg");
    const int channel = mixer.play(buffer, {});
    heard.resize(2 * RATE);
    mixer.mix(heard);
    CHECK(strengthAt(0.2, 440) > 0.3);
    mixer.pause(channel, true);
    mixer.pause(channel, false);
    mixer.mix(heard);
    CHECK(strengthAt(0.2, 440) < 0.01);
}
TEST_CASE_FIXTURE(Audience, "a file that vanished after it was found is silence") {
    tone("song", "20", "1500");
    AudioSource &beep = source("hero/beep"), &song = source("song", true);
    std::filesystem::remove_all(folder.path + "/sounds");
    sounds.releaseUnused();
    sounds.releaseUnused();
    hear([&] {
        beep.play(), song.play();
        pass(1);
    });
    CHECK(std::ranges::all_of(heard, [](float sample) { return sample == 0; }));
}
TEST_CASE_FIXTURE(Audience, "many loud sounds are limited, unless their sum is asked for") {
    for (const int pitch : {500, 600, 700, 800}) {
        tone(std::to_string(pitch), "1", std::to_string(pitch));
        source(std::to_string(pitch).c_str(), true).play();
    }
    for (const bool limited : {true, false}) {
        hear([&] { pass(1); }, limited);
        CHECK((*std::ranges::max_element(heard) > 1.01f) == !limited);
    }
    CHECK_THROWS_AS(audio.record(folder.path + "/none/loud.wav"), Fault);
}

static constexpr SDL_AudioDeviceID FIRST = 2;  // SDL's number for the device that a game opens

static SDL_Event deviceEvent(std::uint32_t type) {
    SDL_Event event{};
    event.type = type;
    event.adevice.which = type == SDL_AUDIODEVICEREMOVED ? FIRST : 0;
    return event;
}

// A sound server that writes into a file what it gets.
struct ServerFile : Concert {
    const std::string path = folder.path + "/device";
    Settings settings;
    ServerFile() {
        setenv("SDL_AUDIODRIVER", "disk", 1);
        setenv("SDL_DISKAUDIOFILE", path.c_str(), 1);
        setenv("SDL_DISKAUDIODELAY", "11", 1);  // milliseconds for 23 of sound: it hurries
        SDL_LogSetOutputFunction([](void*, int, SDL_LogPriority, const char*) {}, nullptr);
    }
    ~ServerFile() { unsetenv("SDL_AUDIODRIVER"); }
    bool getsTone() {
        for (int frame = 0; frame < 3000; ++frame) {
            pass(0.01);
            usleep(5000);
            std::vector<float> latest(10000);
            std::ifstream file(path, std::ios::binary);
            file.seekg(-std::streamoff(latest.size() * sizeof(float)), std::ios::end);
            file.read(reinterpret_cast<char*>(latest.data()), std::streamsize(latest.size() * sizeof(float)));
            if (strength(latest, 440) > 0.3)
                return true;
        }
        return false;
    }
};

TEST_CASE_FIXTURE(ServerFile, "the device gets what is played, unless sound is off, and again when its server has ended and is back") {
    settings.set("sound=off");
    {
        const Audio none;
        pass(0.01);
        CHECK(!std::filesystem::exists(path));
    }
    settings.set("sound=on");
    Audio audio;
    source("hero/beep", true).play();
    CHECK(getsTone());
    audio.take(deviceEvent(SDL_AUDIODEVICEREMOVED));
    std::filesystem::remove(path);
    pass(1);
    CHECK(!std::filesystem::exists(path));
    CHECK(getsTone());
}
TEST_CASE_FIXTURE(ServerFile, "a sound server that starts after the game is found") {
    setenv("ALSA_CONFIG_PATH", "/dev/null", 1);  // no sound card either
    struct Case {
        const char* what;
        int looks;     // in vain
        double waits;  // seconds
        bool returns;  // from another window
    };
    for (const Case& c : {Case{"soon", 1, 0, false}, Case{"hours later", 12, 240, false}, Case{"by who has just started it", 12, 0, true}}) {
        CAPTURE(c.what);
        std::filesystem::remove(path);
        setenv("SDL_AUDIODRIVER", "alsa", 1);
        Audio audio;
        AudioSource& beep = source("hero/beep", true);
        beep.play();
        for (int look = 0; look < c.looks; ++look)
            audio.pass(1000);
        setenv("SDL_AUDIODRIVER", "disk", 1);
        audio.pass(c.waits);
        if (c.returns)
            audio.suspend(false);
        CHECK(getsTone());
        beep.node().destroy();
    }
    unsetenv("ALSA_CONFIG_PATH");
}
TEST_CASE_FIXTURE(ServerFile, "while the sound server stays away, the game still hears keys and mouse") {
    SDL_InitSubSystem(SDL_INIT_EVENTS);
    Audio audio;
    audio.take(deviceEvent(SDL_AUDIODEVICEREMOVED));
    setenv("SDL_AUDIODRIVER", "none such", 1);
    for (int look = 0; look < 5; ++look)
        audio.pass(1000);
    CHECK(SDL_WasInit(SDL_INIT_EVENTS));
    SDL_QuitSubSystem(SDL_INIT_EVENTS);
}
TEST_CASE_FIXTURE(Concert, "a device that appears, or comes back, is opened, but not while sound is off") {
    const std::string sound = folder.path + "/asound.conf";
    setenv("SDL_AUDIODRIVER", "alsa", 1);
    setenv("ALSA_CONFIG_PATH", sound.c_str(), 1);
    Settings settings;
    int minutes = 0;
    const auto plug = [&](const char* device) {
        folder.write("asound.conf", device);
        std::filesystem::last_write_time(sound, std::filesystem::file_time_type::clock::now()
                                                    + std::chrono::minutes(++minutes));  // else ALSA doesn't read it again
    };
    for (const bool on : {false, true}) {
        const SDL_AudioStatus opened = on ? SDL_AUDIO_PLAYING : SDL_AUDIO_STOPPED;
        plug("");
        settings.set(on ? "sound=on" : "sound=off");
        Audio audio;
        audio.take(deviceEvent(SDL_AUDIODEVICEADDED));
        CHECK(SDL_GetAudioDeviceStatus(FIRST) == SDL_AUDIO_STOPPED);
        plug("pcm.!default { type null }");
        audio.take(deviceEvent(SDL_AUDIODEVICEADDED));
        CHECK(SDL_GetAudioDeviceStatus(FIRST) == opened);
        plug("");
        audio.take(deviceEvent(SDL_AUDIODEVICEREMOVED));
        pass(5);
        CHECK(SDL_GetAudioDeviceStatus(FIRST) == SDL_AUDIO_STOPPED);
        plug("pcm.!default { type null }");
        audio.take(deviceEvent(SDL_AUDIODEVICEADDED));
        CHECK(SDL_GetAudioDeviceStatus(FIRST) == opened);
    }
    unsetenv("ALSA_CONFIG_PATH");
    unsetenv("SDL_AUDIODRIVER");
}
TEST_CASE_FIXTURE(Concert, "a source with a reach is softer far from the listener") {
    Audio audio(true);
    AudioSource& beep = source("hero/beep", true);
    beep.reach = 100;
    Node& ear = *new Node("ear");
    ear.add<AudioListener>();
    ear.setParent(stage.root());
    beep.play();
    for (const float away : {0.0f, 50.0f, 200.0f}) {
        ear.setLocalPosition({away, 0, 0});
        pass(0.02);
        CHECK(audio.volume(1) == doctest::Approx(max(0.0f, 1 - away / 100)));
    }
}
