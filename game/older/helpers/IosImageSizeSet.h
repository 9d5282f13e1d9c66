#pragma once
#include "engine/scene/Component.h"

// Gives a picture one scale and place on a tablet's screen, and another on all others.
class IosImageSizeSet : public Component {
public:
    void started() override {
        if (!Is_OnEnable)
            fit();
    }
    void enabled() override {
        if (Is_OnEnable)
            fit();
    }
    static void describe(Description<IosImageSizeSet>& d);

private:
    void fit();

    bool Is_SetPos = true;
    Ref<Node> rectImage;  // null: its own node
    Vec3 m_IPadScale{1, 1, 1}, m_IPadPos, m_NormalScale{1, 1, 1}, m_NormalPos;
    bool Is_OnEnable = false, Is_Horizontal = true;
};
