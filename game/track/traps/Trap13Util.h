#pragma once
#include "game/track/traps/TrapUtil.h"

// Puts a trap on one of its points.
class Trap13Util : public TrapUtil {
public:
    Trap13Util() : TrapUtil(Choice::One) {}
    static void describe(Description<Trap13Util>& d);
};
