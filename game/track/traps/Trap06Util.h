#pragma once
#include "game/track/traps/TrapUtil.h"

// Puts a trap on one of its points.
class Trap06Util : public TrapUtil {
public:
    Trap06Util() : TrapUtil(Choice::One) {}
    static void describe(Description<Trap06Util>& d);
};
