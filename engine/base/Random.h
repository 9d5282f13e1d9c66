#pragma once
#include "engine/base/Current.h"
#include "engine/base/Vec.h"
#include <cstdint>
#include <vector>

// The only source of random numbers: the same seed gives the same game.
class Random : public Current<Random> {
public:
    explicit Random(std::uint64_t seed) { setSeed(seed); }
    void setSeed(std::uint64_t seed);
    // The seed of a separate stream, which is the same whatever was drawn from this one meanwhile. As long as a Random with that
    // seed lives, it is the current one:
    //     Random roadNumbers(Random::current().nextStream());
    std::uint64_t nextStream();

    int range(int low, int above);       // low … above − 1; low if the range is empty
    float range(float low, float high);  // both ends included
    bool chance(float ofOne) { return range(0.0f, 1.0f) < ofOne; }
    bool happens(int percent) { return range(0, 100) < percent; }
    Vec3 inBall();                            // uniformly distributed in a ball of radius 1
    std::vector<int> permutation(int count);  // 0 … count − 1 in random order
    // A random element. Throws if the list is empty.
    template <class List> auto& pick(List& list) { return list.at(std::size_t(range(0, int(list.size())))); }
    template <class List> void shuffle(List& list) {
        for (int i = int(list.size()) - 1; i > 0; --i) {
            using std::swap;
            swap(list[std::size_t(i)], list[std::size_t(range(0, i + 1))]);
        }
    }
    std::uint64_t bits();

private:
    std::uint64_t state[4], streams;
};
