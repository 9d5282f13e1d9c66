#pragma once
#include <string>
#include <vector>

// The order of a battle: named events that are played one at a time. The first is the one in progress, and it stays
// in the list until its performer calls finish().
class FightEventList {
public:
    static constexpr const char *TURN[] = {"Player0", "Player1"}, *BOSS_ATTACK = "BossAttack", *TEACH_SKILL = "BossTeachSkill";
    static constexpr const char *SKILL_70 = "BossSkill_70", *SKILL_50 = "BossSkill_50", *SKILL_25 = "BossSkill_25";
    static constexpr int END = -1, REFUSED = -1;

    void insert(std::string_view event, int index = END);
    int placeForSkill() const;  // where a skill of the player may enter; REFUSED while it is the boss's move
    void remove(std::string_view event);
    void clear();

    // Marks the first event as in progress and returns it. Empty if one is in progress already, or if none waits.
    std::string start();
    // Removes whichever event is first. If a skill ends during a hero's turn, it removes the turn's entry, and the turn later
    // removes the skill's. That does no harm, because only the number of entries matters.
    void finish();

    const std::vector<std::string>& events() const { return list; }

private:
    std::vector<std::string> list;
    bool isListEventActive = false;
};
