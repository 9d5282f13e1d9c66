#pragma once
#include "engine/scene/Component.h"

// A zone that the fleeing boss drags behind it. When the hero enters the near one it pulls away, and when he
// enters the far one it falls back.
class ReverseTrigger : public Component {
public:
    enum SideType { TYPE_NEAR, TYPE_FAR };
    SideType sideType = TYPE_NEAR;

    Routine ShowYiJiBiSha();  // after a while the display brings in the one-hit kill
    void volumeEntered(Volume& other) override;
    static void describe(Description<ReverseTrigger>& d);
};
constexpr const char* namesOf(ReverseTrigger::SideType) { return "near far"; }
