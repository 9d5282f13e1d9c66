#pragma once
#include "game/track/traps/TrapUtil.h"

// Puts a trap beside each of its points, left and right by turns: a slalom.
class Trap11Util : public TrapUtil {
public:
    float shiftLength = 0;
    Trap11Util() : TrapUtil(Choice::All) {}
    void Init(std::string_view tag, Node& parent) override;
    static void describe(Description<Trap11Util>& d);
};
