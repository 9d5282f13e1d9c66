#pragma once
#include "game/track/traps/TrapUtil.h"

// Puts a trap on each of its points.
class Trap05Util : public TrapUtil {
public:
    Trap05Util() : TrapUtil(Choice::All) {}
    static void describe(Description<Trap05Util>& d);
};
