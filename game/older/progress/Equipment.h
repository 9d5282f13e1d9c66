#pragma once
#include "game/facade/progress/OlderRows.h"
#include <vector>

// One of a hero's six pieces of equipment: its mission with two conditions, and its rewards. The panels, the reward box
// and the card all use this class, so that a cost is paid once and a reward is granted once.
struct Equipment {
    int hero, index;  // both from 0

    const char* name() const;
    const char* picture() const;
    const UIMissonConstruct& condition(int number) const;  // 0 or 1
    std::vector<UIEquipConstruct::Reward> rewards() const;

    bool complete() const;
    bool marked(int number) const;  // that condition has been met
    int progress(int number) const;
    void mark(int number) const;  // records it as met and pays its cost

    // The saved claim mark, which is always set together with the flag of RewardManager.
    static bool getEquipOnAdded(int hero, int index);
    static void setEquipOnAdded(int hero, int index, bool added);
    bool claimed() const;
    bool claim() const;          // false if it was claimed before
    void GetAllRewards() const;  // marks it claimed and applies the rewards, also a second time

    // Completes every mission of the hero whose conditions are met. Returns the last one, or −1.
    static int advance(int hero);
};
