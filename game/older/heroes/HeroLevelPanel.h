#pragma once
#include "game/older/OlderPrice.h"
#include "game/older/SlidePanel.h"

class CompareRow;
class LevelButtons;
class Sprite;

// What the two hero level-up panels share: the selected hero's level beside the next one, and the buttons that buy levels.
class HeroLevelPanel : public SlidePanel {
public:
    void FlushAll() override;
    void updateRoleAllProperty(int level, int nextLevel);  // fills the two columns
    void updateCurrentPropertyToNext();
    void updateCurrentPropertyToTop();
    static void describe(Description<HeroLevelPanel>& d);

protected:
    virtual void announce(int level, int hitPoints) = 0;  // the first two drifting words, after a grant

private:
    void buy(int levels, OlderPrice price);

    Ref<Sprite> portrait;
    Ref<CompareRow> currentLevels, currentHP, currentAttack, currentLucky, currentSkills;
    Ref<LevelButtons> buttons;
};
