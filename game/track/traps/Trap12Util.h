#pragma once
#include "game/track/traps/TrapUtil.h"

// Puts a trap on one of its points.
class Trap12Util : public TrapUtil {
public:
    Trap12Util() : TrapUtil(Choice::One) {}
    static void describe(Description<Trap12Util>& d);
};
