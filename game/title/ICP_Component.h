#pragma once
#include "engine/scene/Component.h"
class Label;

// The game's filing number, where there is one. A touch shows where it can be looked up.
class ICP_Component : public Component {
public:
    void OnClickICP();
    void started() override;
    static void describe(Description<ICP_Component>& d);

private:
    Ref<Label> icpLabel;
};
