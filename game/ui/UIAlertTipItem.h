#pragma once
#include "engine/scene/Component.h"

// A short tip on the label of its own node: it pops up, stays, rises away and destroys the node. The panel manager uses
// it with UseCustomTipAni="true" AlertTip="screens/kit/brief_tip".
class UIAlertTipItem : public Component {
public:
    void showTip(const std::string& tips);
    void animationStep(float dt) override;
    static void describe(Description<UIAlertTipItem>& d);

private:
    enum class Phase { Idle, Up, Leaving } phase = Phase::Idle;
    float left = 0;  // seconds until the next phase
};
