#pragma once
#include "engine/scene/Component.h"

class Label;

// Keeps a coin label, and a diamond label if there is one, up to date: with the run's coins while a run's panels are
// shown, else with the wallet.
class UIDataConstruct : public Component {
public:
    void enabled() override { show(); }
    void lateStep(float) override { show(); }
    static void describe(Description<UIDataConstruct>& d);

private:
    void show();

    Ref<Label> coins, diamond;
    Ref<Node> ofRun;  // says so beside the coins
};
