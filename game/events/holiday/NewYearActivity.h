#pragma once
#include "engine/scene/Component.h"

// Shows the map's way to the holiday boss, its child "btnBoss", as long as the server keeps the activity open.
class NewYearActivity : public Component {
public:
    static bool isActivityOpen();
    static bool checkIfInNewYearDay();  // the days of the first holiday, by the local clock

    void enabled() override { enter->setActive(isActivityOpen()); }
    static void describe(Description<NewYearActivity>& d);

private:
    Ref<Node> enter;
};
