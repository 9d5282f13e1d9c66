#include "engine/base/Random.h"

static std::uint64_t splitmix64(std::uint64_t& seed) {
    seed += 0x9e3779b97f4a7c15;
    std::uint64_t mixed = (seed ^ seed >> 30) * 0xbf58476d1ce4e5b9;
    mixed = (mixed ^ mixed >> 27) * 0x94d049bb133111eb;
    return mixed ^ mixed >> 31;
}

// xoshiro256**, seeded through splitmix64 as its authors advise.
void Random::setSeed(std::uint64_t seed) {
    for (std::uint64_t& word : state)
        word = splitmix64(seed);
    streams = splitmix64(seed);
}
std::uint64_t Random::nextStream() { return splitmix64(streams); }

static std::uint64_t turnedLeft(std::uint64_t word, int by) { return word << by | word >> (64 - by); }
std::uint64_t Random::bits() {
    const std::uint64_t result = turnedLeft(state[1] * 5, 7) * 9, shifted = state[1] << 17;
    state[2] ^= state[0];
    state[3] ^= state[1];
    state[1] ^= state[2];
    state[0] ^= state[3];
    state[2] ^= shifted;
    state[3] = turnedLeft(state[3], 45);
    return result;
}

int Random::range(int low, int above) {
    if (above <= low)
        return low;
    const std::uint64_t count = std::uint64_t(std::int64_t(above) - low);
    return int(low + std::int64_t((bits() >> 32) * count >> 32));  // off by less than one in a billion
}
float Random::range(float low, float high) {
    constexpr std::uint64_t MOST = (1 << 24) - 1;  // as many steps as a float can tell apart
    const float part = float(bits() >> 40) / float(MOST);
    return part == 1 ? high : low + (high - low) * part;
}
Vec3 Random::inBall() {
    for (;;) {
        const Vec3 point{range(-1.0f, 1.0f), range(-1.0f, 1.0f), range(-1.0f, 1.0f)};
        if (dot(point, point) <= 1)
            return point;
    }
}
std::vector<int> Random::permutation(int count) {
    std::vector<int> order;
    for (int i = 0; i < count; ++i)
        order.push_back(i);
    shuffle(order);
    return order;
}
