#pragma once
#include "game/track/traps/TrapUtil.h"

// Puts clapping stones on one of its points: low or high ones.
class Trap08Util : public TrapUtil {
public:
    Trap08Util() : TrapUtil(Choice::OneBar) {}
    static void describe(Description<Trap08Util>& d);
};
