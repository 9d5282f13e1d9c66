#pragma once

// Skills, as the older screens name them.
enum class UISkillType {
    Skill_null,
    Specific_1,
    Specific_2,
    Lightning_Storm,
    Fire_Storm,
    Whirl_Wind,
    Shadow_Step,
    Frost_Nova,
    Magic_Shield,
    Snow_Ball,
    Nature_help,
    Evil_change,
    Evil_skill
};
constexpr bool isOwnSkill(UISkillType type) { return type == UISkillType::Specific_1 || type == UISkillType::Specific_2; }
