#pragma once
#include "engine/scene/Component.h"
class Label;

// Shows the number under which the game is registered with the authorities, if it has one. A tap opens the web
// site where it can be looked up.
class ICP_Component : public Component {
public:
    void OnClickICP();
    void started() override;
    static void describe(Description<ICP_Component>& d);

private:
    Ref<Label> icpLabel;
};
