#pragma once
#include "engine/base/Current.h"

// Two flags that several modules read: ConstClass::current().isGameRun. NimUIInterface owns them.
struct ConstClass : Current<ConstClass> {
    bool isGameRun = false;         // the display of a run exists
    bool showLevelInSelect = true;  // the title screen still has to prepare the level map
    ConstClass() = default;
};
