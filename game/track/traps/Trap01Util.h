#pragma once
#include "game/track/traps/TrapUtil.h"

// Puts a bar on one of its points: a low or a high one.
class Trap01Util : public TrapUtil {
public:
    Trap01Util() : TrapUtil(Choice::OneBar) {}
    static void describe(Description<Trap01Util>& d);
};
