#pragma once
#include "engine/scene/Component.h"

// Stands above a button that opens the activity centre over the older screens.
class ActivityCenterTest : public Component {
public:
    void OnActivity();
    static void describe(Description<ActivityCenterTest>& d);
};
