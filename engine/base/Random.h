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

    int range(int low, int above);       // low … above − 1; low when there is nothing between
    float range(float low, float high);  // both ends can come up
    bool chance(float ofOne) { return range(0.0f, 1.0f) < ofOne; }
    Vec3 inBall();                            // of radius 1, evenly spread
    std::vector<int> permutation(int count);  // 0 … count − 1, each order equally likely
    // Any element, each equally likely. It throws if the list is empty.
    template <class List> auto& pick(List& list) { return list.at(std::size_t(range(0, int(list.size())))); }
    template <class List> void shuffle(List& list) {
        for (int i = int(list.size()) - 1; i > 0; --i) {
            using std::swap;
            swap(list[std::size_t(i)], list[std::size_t(range(0, i + 1))]);
        }
    }
    std::uint64_t bits();

private:
    std::uint64_t state[4];
};
