#include "game/older/heroes/HeroLevelPanel.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include "game/facade/progress/OlderRows.h"
#include "game/facade/progress/UIReadData.h"
#include "game/older/Older.h"
#include "game/older/heroes/CompareRow.h"
#include "game/older/heroes/LevelButtons.h"

static constexpr OlderPrice TO_THE_TOP{OlderPrice::Yuan, 6};

static OlderPrice priceFrom(int level) {
    if (level == 1)
        return {OlderPrice::Diamonds, 20};
    return level >= 2 && level <= Older::TOP_LEVEL ? OlderPrice{OlderPrice::Yuan, 2} : OlderPrice{OlderPrice::Coins, 5000};
}
// "first,second" with `between` for the comma.
static std::string skillsOf(const UIRoleDataConstruct& row, const char* between, const char* ifNone) {
    const std::size_t comma = row.Open_Skill.find(',');
    const std::string first = row.Open_Skill.substr(0, comma), second = comma == std::string::npos ? "" : row.Open_Skill.substr(comma + 1);
    return (first.empty() ? ifNone : first) + (second.empty() ? "" : between + second);
}

void HeroLevelPanel::FlushAll() {
    const int level = Older::heroLevel();
    const bool atTop = level >= Older::TOP_LEVEL;
    portrait->setPicture(textOf("hero{}_large", Older::heroItem()));
    buttons->show(atTop, priceFrom(level), TO_THE_TOP);
    updateRoleAllProperty(level, atTop ? level : level + 1);
}
void HeroLevelPanel::updateRoleAllProperty(int level, int nextLevel) {
    level = min(level, nextLevel);
    const UIRoleDataConstruct &now = Older::tables().role(Older::hero(), level), &next = Older::tables().role(Older::hero(), nextLevel);
    currentLevels->show(textOf("LV{}", level + 1), textOf("LV{}", nextLevel + 1));
    currentHP->show(now.RoleMaxHp, next.RoleMaxHp);
    currentAttack->show(now.RoleAttack, next.RoleAttack);
    currentLucky->show(now.RoleLucky, next.RoleLucky, "%");
    currentSkills->show(skillsOf(now, "\n", "无"), skillsOf(next, "\n", ""));
    if (!Older::ui().CheckNeedDriftWords())
        return;
    announce(level, now.RoleMaxHp);
    drift(2, textOf("攻击:{}", now.RoleAttack));
    drift(3, textOf("幸运值:{}", now.RoleLucky));
    drift(4, "技能:" + skillsOf(now, " ", "无"));
}

void HeroLevelPanel::updateCurrentPropertyToNext() { buy(1, priceFrom(Older::heroLevel())); }
void HeroLevelPanel::updateCurrentPropertyToTop() { buy(Older::TOP_LEVEL - Older::heroLevel(), TO_THE_TOP); }
void HeroLevelPanel::buy(int levels, OlderPrice price) {
    if (Older::heroLevel() >= Older::TOP_LEVEL)
        logDetail("已经满级咯~~~~");
    else if (rests() && price.pay())
        Older::ui().PlayerUpdateLevel(levels);
}

void HeroLevelPanel::describe(Description<HeroLevelPanel>& d) {
    d.child("tp/portrait", &HeroLevelPanel::portrait).child("tp/buttons", &HeroLevelPanel::buttons);
    d.child("tp/level", &HeroLevelPanel::currentLevels)
        .child("tp/life", &HeroLevelPanel::currentHP)
        .child("tp/attack", &HeroLevelPanel::currentAttack);
    d.child("tp/luck", &HeroLevelPanel::currentLucky).child("tp/skills", &HeroLevelPanel::currentSkills);
    MESSAGES(d, updateCurrentPropertyToNext, updateCurrentPropertyToTop);
}
