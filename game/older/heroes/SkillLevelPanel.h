#pragma once
#include "game/older/OlderPrice.h"
#include "game/older/SlidePanel.h"

class CompareRow;
class Label;
class LevelButtons;
class Sprite;

// What the two skill level-up panels share: one slot's level beside the next one, and the buttons that buy levels.
class SkillLevelPanel : public SlidePanel {
public:
    int skillUpdateIndex = 0;  // the slot

    void showSlot(int slot) {
        skillUpdateIndex = slot;
        FlushAll();
    }
    void FlushAll() override;
    void updateSkillAllProperty(int skillLevel, int nextLevel);  // fills the two columns, unless the slot is still closed
    void updateSkillToNext();
    void updateSkillToTop();
    static void describe(Description<SkillLevelPanel>& d);

private:
    int level() const;
    void buy(int levels, OlderPrice price);

    Ref<Sprite> icon;
    Ref<Label> skillName;
    Ref<CompareRow> propertylevel, propertySkill_value, propertySkillCost;
    Ref<LevelButtons> buttons;
};
