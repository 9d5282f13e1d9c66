#pragma once
#include "game/facade/UISkillType.h"

struct UISkillDataConstruct;

// The icons and table rows of the older screens' skills.
struct OlderSkills {
    // A cell of UIconfig::skillIcon.
    struct Icon {
        int hero, column;  // columns 2 and 3 are the common skills, 4 is none
        const char* picture() const;
        bool common() const { return column == 2 || column == 3; }
        const UISkillDataConstruct* row(int level = 0) const;  // null if the table lacks it
    };
    static Icon iconOf(UISkillType type, int hero);  // in a slot of this hero
};
