/*
 * Keeps a queue of fight events of which one runs at a time. start() hands out the front one but
 * leaves it in the list, and finish() drops it and lets the next one start.
 */
#include "game/battle/rules/FightEventList.h"

void FightEventList::insert(std::string_view event, int index) {
    // An index outside the list appends: with two events, -1 and 3 both mean the end.
    list.emplace(index < 0 || index > int(list.size()) ? list.end() : list.begin() + index, event);
}

int FightEventList::placeForSkill() const {
    if (list.empty())
        return 0;
    // A skill goes right behind the front event, unless that one is the boss's.
    return list.front().find("Boss") == std::string::npos ? 1 : REFUSED;
}

void FightEventList::remove(std::string_view event) { std::erase(list, event); }

void FightEventList::clear() {
    list.clear();
    isListEventActive = false;
}

std::string FightEventList::start() {
    // An empty text tells the caller that there is nothing to start now.
    if (isListEventActive || list.empty())
        return {};
    isListEventActive = true;
    return list.front();
}

void FightEventList::finish() {
    if (!list.empty())
        list.erase(list.begin());
    isListEventActive = false;
}
