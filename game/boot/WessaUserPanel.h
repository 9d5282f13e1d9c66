#pragma once
#include "engine/scene/Component.h"

// A notice for the customers of one phone carrier, in two parts. It can be confirmed once the first was read.
class WessaUserPanel : public Component {
public:
    static constexpr const char* Name = "WessaUserPanel";
    static void Show();
    void OnClickConfirm() { OnHide(); }
    void OnHide();
    void enabled() override;
    static void describe(Description<WessaUserPanel>& d);
private:
    Routine change();
    float m_ChangeTime = 3;            // seconds of the first part
    Ref<Node> objShowLabel1, objShowLabel2, objComfirmBtn;
};
