/*
 * Works out what a clip says at a given moment: joint tracks go into a pose, a node track into up
 * to four numbers. Both find the two keys around the time and blend them, and outside the keys the
 * first or last one holds. Nothing is remembered between calls, so several players can read the
 * same clip.
 */
#include "engine/draw/Clip.h"
#include <algorithm>
#include <cmath>

// The key before `time`, and how far on the way to the next it is.
static int keyBefore(const float* times, int count, float time, float& share) {
    const int next = int(std::upper_bound(times, times + count, time) - times);
    share = 0;
    if (next == 0)
        return 0;
    if (next == count)
        return count - 1;
    // With keys at 0, 1 and 3 and time 2, `next` is 2, so the result is key 1 with a share of (2 -
    // 1) / (3 - 1) = 0.5.
    share = (time - times[next - 1]) / (times[next] - times[next - 1]);
    return next - 1;
}

static Vec3 vector(const float* v) { return {v[0], v[1], v[2]}; }
static Turn turnOf(const float* v) { return {v[0], v[1], v[2], v[3]}; }

void Clip::pose(float time, const int* places, JointPose* pose) const {
    int last = -1, key = 0;
    float share = 0;
    for (const JointTrack& track : jointTracks) {
        const int place = places[track.joint];
        if (place < 0)
            continue;
        if (track.times != last)  // most tracks share their times
            key = keyBefore(&times[std::size_t(last = track.times)], track.count, time, share);
        const int width = track.path == JointTrack::Turned ? 4 : 3;
        // On the last key the share is 0 and nothing follows, so `b` must stay on `a`.
        const float *a = &values[std::size_t(track.values + key * width)], *b = share > 0 ? a + width : a;
        JointPose& joint = pose[place];
        if (track.path == JointTrack::Turned)
            joint.turn = mix(turnOf(a), turnOf(b), share);
        else if (track.path == JointTrack::At)
            joint.at = joint.at + mix(vector(a), vector(b), share);
        else
            joint.scale = mix(vector(a), vector(b), share);
    }
}

// Shares of the way between two keys
static float eased(Clip::Key::Way way, float t) {
    static constexpr float OVERSHOOT = 1.70158f;  // 10 % beyond the key, then back
    const float left = 1 - t;
    switch (way) {
    case Clip::Key::In: return t * t;
    case Clip::Key::Out: return 1 - left * left;
    case Clip::Key::Back: return 1 - left * left * ((OVERSHOOT + 1) * left - OVERSHOOT);
    // The old value stays until the key's own time, when read() takes that key as `a`.
    case Clip::Key::Jump: return 0;
    default: return t;
    }
}
void Clip::NodeTrack::read(float time, float (&value)[4]) const {
    const auto next = std::find_if(keys.begin(), keys.end(), [time](const Key& key) { return key.time > time; });
    if (next == keys.begin() || next == keys.end()) {
        std::copy_n(next == keys.begin() ? next->value : keys.back().value, 4, value);
        return;
    }
    const Key &a = next[-1], &b = *next;
    const float seconds = b.time - a.time, t = (time - a.time) / seconds;
    if (b.way != Key::Smooth) {
        const float share = eased(b.way, t);
        for (int i = 0; i < width; ++i)
            value[i] = mix(a.value[i], b.value[i], share);
        return;
    }
    // Slopes are per second, hence the factor. Halfway through 2 seconds `u` is 0.5, `leaving`
    // 0.25 and `coming` -0.25.
    const float u = t * t * (3 - 2 * t), leaving = t * (1 - t) * (1 - t) * seconds, coming = -t * t * (1 - t) * seconds;
    for (int i = 0; i < width; ++i)
        value[i] = mix(a.value[i], b.value[i], u) + a.slope[i] * leaving + b.slope[i] * coming;
}
