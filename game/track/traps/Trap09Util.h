#pragma once
#include "game/track/traps/TrapUtil.h"

// Puts a trap of the kind `trapTag` on one of its points; the `tag` of Init is ignored.
class Trap09Util : public TrapUtil {
public:
    std::string trapTag = "trap 09";
    Trap09Util() : TrapUtil(Choice::One) {}
    void Init(std::string_view, Node& parent) override { TrapUtil::Init(trapTag, parent); }
    static void describe(Description<Trap09Util>& d);
};
