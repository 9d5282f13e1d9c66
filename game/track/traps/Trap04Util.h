#pragma once
#include "game/track/traps/TrapUtil.h"

// Puts a trap on each of its points.
class Trap04Util : public TrapUtil {
public:
    Trap04Util() : TrapUtil(Choice::All) {}
    static void describe(Description<Trap04Util>& d);
};
