#pragma once
#include "game/facade/NimUIInterface.h"

class UIReadData;

// Shared helpers of the older screens. Their tables know four heroes and go by index; any other selected hero counts as
// the first one.
struct Older {
    static constexpr int SLOTS = 2, EQUIPMENTS = 6, TOP_LEVEL = NimUIInterface::MaxLevel, TOP_SKILL_LEVEL = NimUIInterface::MaxSkillLevel;

    static bool chosen();  // the setting menus=older
    static NimUIInterface& ui() { return *NimUIInterface::instance; }
    static UIReadData& tables();

    static int hero();  // the index of the selected hero
    static int heroItem();
    static int heroLevel();
    static void select(int hero);

    static void pause(bool paused);  // the run; all older screens share this one pause

    static void dialogSound();
    static void heroVoice(int number);  // from 1
    static void menuMusic(bool plays);
};
