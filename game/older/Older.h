#pragma once
#include "game/facade/NimUIInterface.h"

class UIReadData;

// What nearly every older screen asks for. The older tables know four heroes and go by their index; a selection
// beyond them counts as the first hero.
struct Older {
    static constexpr int SLOTS = 2, EQUIPMENTS = 6, TOP_LEVEL = NimUIInterface::MaxLevel, TOP_SKILL_LEVEL = NimUIInterface::MaxSkillLevel;

    static bool chosen();  // the setting menus=older
    static NimUIInterface& ui() { return *NimUIInterface::instance; }
    static UIReadData& tables();

    static int hero();  // the index of the selected hero
    static int heroItem();
    static int heroLevel();
    static void select(int hero);

    static void pause(bool paused);  // the family's one hold on the run

    static void dialogSound();
    static void heroVoice(int number);  // from 1
    static void menuMusic(bool plays);
};
