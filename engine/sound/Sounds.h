#pragma once
#include "engine/base/Current.h"
#include <string>
#include <vector>

struct Kind;
struct Sound;

// A handle to a sound. A null one plays as silence. In a template it is written by name, clip="coin", and a list of them in
// one attribute, hurts="hit ouch".
class SoundClip {
public:
    SoundClip(const Sound* sound = nullptr) : sound(sound) {}
    explicit operator bool() const { return sound; }
    float length() const;  // seconds; 0 for a null clip
    const std::string& name() const;
    friend bool operator==(SoundClip, SoundClip) = default;

private:
    friend class Audio;
    const Sound* sound;
};
const Kind& kindOf(const SoundClip*);

// All sounds of the art folder: "hero/jump" is art/sounds/hero/jump.ogg, and "Sound/hero/jump" is the same one. Their lengths are
// known without a sound device.
//
// A sound that is heard again and again has further takes, "hero/jump~2" and so on. Whoever plays "hero/jump" gets any of them,
// never the same twice running, and each time a little higher or lower.
class Sounds : public Current<Sounds> {
public:
    Sounds();
    ~Sounds();
    SoundClip find(std::string_view name);  // null, and one log line, when it is missing or damaged
    // Frees the samples of every sound that is silent and wasn't looked up or played since the last call. Its clips stay
    // valid, and it is decoded again when it is next played.
    void releaseUnused();

private:
    Sound& entry(std::string_view name);
    void findTakes(Sound& sound);
    std::vector<Sound*> list;  // by name; missing ones too
};
