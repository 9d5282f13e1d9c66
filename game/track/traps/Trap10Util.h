#pragma once
#include "game/track/traps/TrapUtil.h"

// Puts a trap on one of its points, in a size of its own.
class Trap10Util : public TrapUtil {
public:
    Vec3 localScale{1, 1, 1};
    Trap10Util() : TrapUtil(Choice::One) {}
    void Init(std::string_view tag, Node& parent) override;
    static void describe(Description<Trap10Util>& d);
};
