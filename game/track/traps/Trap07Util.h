#pragma once
#include "game/track/traps/TrapUtil.h"

// Puts a trap on each of its points.
class Trap07Util : public TrapUtil {
public:
    Trap07Util() : TrapUtil(Choice::All) {}
    static void describe(Description<Trap07Util>& d);
};
