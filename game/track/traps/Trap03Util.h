#pragma once
#include "game/track/traps/TrapUtil.h"

class SplinePath;

// Puts one trap on a path, and leads it to and fro by the clock.
class Trap03Util : public TrapUtil {
public:
    Ref<SplinePath> controller;
    float speed = 0.2f;  // paths a second
    Trap03Util() : TrapUtil(Choice::One) {}
    void Init(std::string_view tag, Node& parent) override;
    void fixedStep(float dt) override;
    static void describe(Description<Trap03Util>& d);
};
