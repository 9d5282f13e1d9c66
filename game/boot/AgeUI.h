#pragma once
#include "engine/scene/Component.h"

// For which age the game is made, and why. AgeUI::Show()
class AgeUI : public Component {
public:
    static constexpr const char* c_name = "AgeUI";
    static void Show();
    void OnClickClose();
    static void describe(Description<AgeUI>& d);
};
