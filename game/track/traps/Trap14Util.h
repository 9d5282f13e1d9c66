#pragma once
#include "game/track/traps/TrapUtil.h"

// Puts traps on about half of its points.
class Trap14Util : public TrapUtil {
public:
    Trap14Util() : TrapUtil(Choice::Half) {}
    static void describe(Description<Trap14Util>& d);
};
