#pragma once
#include "game/track/traps/TrapUtil.h"

// Puts a trap on each of its points.
class Trap02Util : public TrapUtil {
public:
    Trap02Util() : TrapUtil(Choice::All) {}
    static void describe(Description<Trap02Util>& d);
};
