#pragma once
#include "engine/scene/Component.h"

// Shows a lesson's key. It hides from players who use a touch screen, for they may have no keys.
class KeyTip : public Component {
public:
    void enabled() override;
    static void describe(Description<KeyTip>& d);
};
