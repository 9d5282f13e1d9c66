#pragma once
#include "engine/base/Current.h"

// Two flags that several modules ask: ConstClass::current().isGameRun. NimUIInterface holds them.
struct ConstClass : Current<ConstClass> {
    bool isGameRun = false;         // the run's display exists; it sets and clears this
    bool showLevelInSelect = true;  // the title screen still has to prepare the level map
    ConstClass() = default;
};
