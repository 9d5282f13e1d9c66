#pragma once
#include "engine/scene/Component.h"
#include "game/shop/gifts/PackagePushManage.h"

// Asks for a pack push a moment after its screen is shown: <PackagePushHelper m_type="pets"/> on the screen's root.
class PackagePushHelper : public Component {
public:
    void enabled() override;
    void disabled() override { cancel(&PackagePushHelper::push); }
    static void describe(Description<PackagePushHelper>& d);

private:
    void push() { PackagePushManage::Show(m_type); }
    TypePos m_type = TypePos::None;
};
