#pragma once
#include "engine/scene/Component.h"
class Button;
class Label;

// The shop's strip for the privilege, a week of daily gifts that has nothing to do with VIP levels.
class VipUI : public Component {
public:
    void reset();  // shows the price and sells it, or shows the days that are left
    void tryShow();
    static void describe(Description<VipUI>& d);

private:
    Ref<Button> button;
    Ref<Label> labTitle;
};
