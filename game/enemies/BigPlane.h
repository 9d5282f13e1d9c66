#pragma once
#include "engine/scene/Component.h"
#include "game/track/RoadData.h"
#include <span>

// The bomber: it overtakes the hero and drops bombs onto his lanes, drop by drop, then flies off. Whoever
// takes it from the pool sets its drops and shows it.
class BigPlane : public Component {
public:
    float moveSpeed = 60, exitSpeed = 200;                                      // faster than the hero: until its last drop, after it
    float maxDistance = 260;                                                    // so far ahead of him it begins
    float interval = 120;                                                       // between two drops
    float height = 45;                                                          // above the road; bombs fall so far
    void SetBombRange(std::span<const BombRange> drops) { bombRange = drops; }  // they stay with the piece of road

    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<BigPlane>& d);

private:
    float heroSpeed() const;
    void drop();
    std::span<const BombRange> bombRange;
    bool isCreate = false;  // it has begun
    std::size_t bombIndex = 0;
    Point prePosition;  // of the last drop
};
