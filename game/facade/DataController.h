#pragma once
#include "engine/scene/Component.h"

// What the menus remember while scenes come and go. One for the whole program; it hangs in the boot scene.
class DataController : public Component {
public:
    static Ref<DataController> instance;
    int isGoGame = 0;                  // where the loading screen leads: one of LoadingInGame's flags
    bool IsNextLevel = false;          // the level map follows, not the title

    void created() override { instance = this; }
    static void describe(Description<DataController>& d);
};
