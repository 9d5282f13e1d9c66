#pragma once
#include "game/facade/NimUIInterface.h"
#include "game/facade/progress/UIReadData.h"

// What nearly every older screen needs. The older tables know four heroes and refer to them by index; any other selected
// hero counts as the first one.
struct Older {
    static constexpr int SLOTS = 2, EQUIPMENTS = 6, TOP_LEVEL = NimUIInterface::MaxLevel, TOP_SKILL_LEVEL = NimUIInterface::MaxSkillLevel;

    static NimUIInterface& ui() { return *NimUIInterface::instance; }
    static UIReadData& tables() { return UIReadData::get(); }

    static int hero() { return StoredProgress::selectedHero(); }
    static int heroItem();
    static int heroLevel();
    static void select(int hero);

    static void pause(bool paused);  // with one hold on the run that all older screens share

    static void dialogSound();
    static void heroVoice(int number);  // from 1
    static void menuMusic(bool plays);
};
