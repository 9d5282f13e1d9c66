#pragma once
#include <atomic>
#include <string>
#include <vector>

// What Sounds and Audio know of one sound.
struct Sound {
    std::string name, file;                              // "hero/jump", "art/sounds/hero/jump.ogg"
    float length = 0;                                    // seconds; 0: missing or damaged
    bool streamed() const { return length > 15; }        // long ones are read while they play
    bool decodedAhead() const { return length < 0.7f; }  // steps, coins, blows. Others may begin a frame late the first time
    bool prepared = false;                               // its decoding was requested
    bool wanted = false;                                 // looked up or played since sounds were last released
    std::vector<Sound*> takes;                           // itself and its other recordings
    std::size_t lastTake = 0;
    double stoppedAt = 0;              // seconds into it, when it was last stopped
    int beganWith = -1;                // of its parts
    std::atomic<unsigned> buffer = 0;  // of the mixer, once it is decoded
};

// Seconds of an Ogg Vorbis file, from its first and last page; 0 when it isn't one.
float oggLength(std::string_view bytes);
