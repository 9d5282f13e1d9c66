#pragma once
#include "engine/scene/Component.h"

// Narrows its node on screens that are more slender than the canvas.
class UIScaleSet : public Component {
public:
    void started() override;
    static void describe(Description<UIScaleSet>& d);

private:
    Vec3 m_UISize{0.9f, 1, 1};
};
