#pragma once
#include "engine/scene/Component.h"

// The title's button for the activities of the distribution channel.
class ActivityButtonsMain : public Component {
public:
    static inline Ref<ActivityButtonsMain> instance;

    void RefreshButtons() {}
    void created() override { instance = this; }
    static void describe(Description<ActivityButtonsMain>& d);
};
