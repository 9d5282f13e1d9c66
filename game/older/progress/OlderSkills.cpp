#include "game/older/progress/OlderSkills.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/OlderRows.h"
#include "game/facade/progress/UIReadData.h"
#include "game/older/Older.h"

using enum UISkillType;

static constexpr int FIRST_COMMON = 2, NONE = 4;  // columns

OlderSkills::Icon OlderSkills::iconOf(UISkillType type, int hero) {
    if (type == Skill_null)
        return {hero, NONE};
    if (isOwnSkill(type))
        return {hero, int(type) - int(Specific_1)};
    if (type < Whirl_Wind)
        return {hero, FIRST_COMMON + int(type) - int(Lightning_Storm)};
    const int number = int(type) - int(Whirl_Wind);
    return {number / Older::SLOTS, number % Older::SLOTS};
}
const char* OlderSkills::Icon::picture() const { return UIconfig::skillIcon[hero][column]; }

// The table numbers heroes from 1, with −1 for the common skills, and skills through all heroes.
const UISkillDataConstruct* OlderSkills::Icon::row(int level) const {
    if (column == NONE)
        return nullptr;
    return common() ? Older::tables().getCurSkillData(-1, column - FIRST_COMMON, 1)
                    : Older::tables().getCurSkillData(hero + 1, column + Older::SLOTS * (hero + 1), level + 1);
}
