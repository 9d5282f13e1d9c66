#pragma once
#include "engine/scene/Component.h"

// Opens the activity centre on top of the older screens. It belongs above the button that does so.
class ActivityCenterTest : public Component {
public:
    void OnActivity();
    static void describe(Description<ActivityCenterTest>& d);
};
