#pragma once
#include "game/track/traps/TrapUtil.h"

// Puts traps on about half of its points.
class Trap15Util : public TrapUtil {
public:
    Trap15Util() : TrapUtil(Choice::Half) {}
    static void describe(Description<Trap15Util>& d);
};
