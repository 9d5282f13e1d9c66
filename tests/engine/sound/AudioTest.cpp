#include "engine/sound/Audio.h"
#include "engine/data/Files.h"
#include "engine/scene/Stage.h"
#include "engine/sound/AudioListener.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/Sound.h"
#include "tests/engine/Hearing.h"
#include "tests/engine/TestFolder.h"
#include <SDL.h>
#include <cmath>
#include <cstring>
#include <doctest/doctest.h>
#include <random>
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
    beep.playOnShow = true;
    beep.node().setActive(true);
    CHECK(beep.isPlaying());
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

// The strength of one pitch in what the device was given.
static double strength(const std::vector<short>& samples, double pitch) {
    double sine = 0, cosine = 0;
    for (std::size_t i = 0; i < samples.size(); i += 2) {
        const double turn = 2 * 3.141592653589793 * pitch * double(i / 2) / 44100;
        sine += samples[i] * std::sin(turn);
        cosine += samples[i] * std::cos(turn);
    }
    return std::hypot(sine, cosine) / double(samples.size() / 2 + 1);
}
TEST_CASE_FIXTURE(Concert, "the device gets what is played: sounds beside one music") {
    tone("song", "20", "1500");  // long enough to be streamed
    tone("other", "20", "3000");
    tone("horn", "1", "700");  // long enough to be decoded only when it is played
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", (folder.path + "/heard").c_str(), 1);
    setenv("SDL_DISKAUDIODELAY", "11", 1);  // milliseconds for 23 of sound: it hurries
    SDL_LogSetOutputFunction([](void*, int, SDL_LogPriority, const char*) {}, nullptr);
    // So many seconds of frames pass, and until the device has taken as much; answers the end of it.
    auto taken = [&] {
        std::error_code none;
        return std::size_t(std::filesystem::file_size(folder.path + "/heard", none));
    };
    auto listen = [&](double seconds) {
        const std::size_t start = taken(), count = std::size_t(seconds * 44100) * 4;
        for (int frame = 0; frame < seconds * 100 || (frame < 3000 && taken() < start + count); ++frame) {
            pass(0.01);
            usleep(5000);
        }
        REQUIRE(taken() >= start + count);
        std::vector<short> samples(count / 2);
        std::ifstream file(folder.path + "/heard", std::ios::binary);
        file.seekg(std::streamoff(taken() / 4 * 4 - count));
        file.read(reinterpret_cast<char*>(samples.data()), std::streamsize(count));
        return samples;
    };
    {
        Audio audio;
        AudioSource &beep = source("hero/beep", true), &song = source("song", true), &other = source("other");
        beep.play();
        song.play();
        source("horn", true).play();
        listen(0.2);
        std::vector<short> now = listen(0.3);
        CHECK(strength(now, 440) > 500);
        CHECK(strength(now, 700) > 500);
        CHECK(strength(now, 1500) > 500);
        CHECK(strength(now, 3000) < 100);
        other.play();
        beep.setVolume(0);
        listen(0.6);
        now = listen(0.3);
        CHECK(strength(now, 440) < 100);
        CHECK(strength(now, 1500) < 100);
        CHECK(strength(now, 3000) > 500);
        other.stop();
        listen(0.6);
        CHECK(strength(listen(0.3), 1500) > 500);  // goes on
        song.node().destroy();
        listen(0.6);
        CHECK(strength(listen(0.3), 1500) < 100);

        beep.stop();
        sounds.releaseUnused();
        sounds.releaseUnused();  // frees the beep, but not the horn, which still sounds
        beep.setVolume(1);
        beep.play();
        listen(0.2);
        now = listen(0.3);
        CHECK(strength(now, 440) > 500);
        CHECK(strength(now, 700) > 500);
    }
    setenv("SDL_AUDIODRIVER", "dummy", 1);
}
TEST_CASE_FIXTURE(Concert, "a source with a reach is softer far from the listener") {
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    Audio audio;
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
