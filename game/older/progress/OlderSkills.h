#pragma once
#include "game/facade/UISkillType.h"

struct UISkillDataConstruct;

// The skills of the older screens. A slot saves a skill by its position in this order: none, the two common skills, two
// skills of each hero, and finally the two that belong to the slot's own hero.
struct OlderSkills {
    static constexpr int FIRST_OWN = 11;  // a position

    static UISkillType typeAt(int position);  // Skill_null for an invalid position
    static int positionOf(UISkillType type);
    static bool isOwn(UISkillType type) { return type == UISkillType::Specific_1 || type == UISkillType::Specific_2; }

    // A cell of UIconfig::skillIcon.
    struct Icon {
        int hero, column;  // columns 2 and 3 are the common skills, 4 is none
        const char* picture() const;
        bool common() const { return column == 2 || column == 3; }
        const UISkillDataConstruct* row(int level = 0) const;  // null if the table lacks it
    };
    static Icon iconOf(UISkillType type, int hero);  // in a slot of this hero
};
