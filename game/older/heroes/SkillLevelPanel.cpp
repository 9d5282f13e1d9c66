#include "game/older/heroes/SkillLevelPanel.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/facade/progress/OlderRows.h"
#include "game/older/Older.h"
#include "game/older/heroes/CompareRow.h"
#include "game/older/heroes/LevelButtons.h"
#include "game/older/progress/OlderSkills.h"

static constexpr OlderPrice ONE_LEVEL{OlderPrice::Yuan, 2}, TO_THE_TOP{OlderPrice::Yuan, 4};

int SkillLevelPanel::level() const { return Older::ui().getHeroSkillLevel(Older::hero(), skillUpdateIndex); }

void SkillLevelPanel::FlushAll() {
    Older::ui().shownSkillSlot = skillUpdateIndex;
    buttons->show(level() >= Older::TOP_SKILL_LEVEL, ONE_LEVEL, TO_THE_TOP);
    updateSkillAllProperty(level(), Older::ui().getHeroNextSkillLevel(Older::hero(), skillUpdateIndex));
}
void SkillLevelPanel::updateSkillAllProperty(int skillLevel, int nextLevel) {
    skillLevel = min(skillLevel, nextLevel);
    const OlderSkills::Icon skill = OlderSkills::iconOf(Older::ui().getHeroSkillType(Older::hero(), skillUpdateIndex), Older::hero());
    const UISkillDataConstruct *now = skill.row(skillLevel), *next = skill.row(nextLevel);
    if (!now || !next)
        return;
    const std::size_t comma = now->property_desc.find(',');
    const std::string property = now->property_desc.substr(0, comma), unit = comma == std::string::npos ? "" : now->property_desc.substr(comma + 1);
    icon->setPicture(skill.picture());
    skillName->setText(now->SkillName);
    propertylevel->show(textOf("{}", skillLevel + 1), textOf("{}", nextLevel + 1));
    propertySkill_value->setTitle(property);
    propertySkill_value->show(now->property_value_exclusive, next->property_value_exclusive, unit);
    propertySkillCost->show(now->SkillCost, next->SkillCost);
    driftIfGranted(0, "等级+1");
    driftIfGranted(1, textOf("{}{}", property, now->property_value_exclusive));
    driftIfGranted(2, textOf("技能消耗：{}%", now->SkillCost));
}

void SkillLevelPanel::updateSkillToNext() { buy(1, ONE_LEVEL); }
void SkillLevelPanel::updateSkillToTop() { buy(Older::TOP_SKILL_LEVEL, TO_THE_TOP); }
void SkillLevelPanel::buy(int levels, OlderPrice price) {
    if (level() >= Older::TOP_SKILL_LEVEL)
        logDetail("已经满级咯~~~~");
    else if (rests() && level() >= 0 && price.pay())
        Older::ui().PlayerUpdateSkillLevel(levels);
}

void SkillLevelPanel::describe(Description<SkillLevelPanel>& d) {
    d.child("tp/icon", &SkillLevelPanel::icon).child("tp/skillName", &SkillLevelPanel::skillName).child("tp/buttons", &SkillLevelPanel::buttons);
    d.child("tp/level", &SkillLevelPanel::propertylevel)
        .child("tp/value", &SkillLevelPanel::propertySkill_value)
        .child("tp/energy", &SkillLevelPanel::propertySkillCost);
    MESSAGES(d, updateSkillToNext, updateSkillToTop);
}
