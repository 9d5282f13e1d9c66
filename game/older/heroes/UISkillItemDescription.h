#pragma once
#include "engine/scene/Routine.h"
#include "game/facade/UIPanelNames.h"
#include "game/facade/UISkillType.h"
#include "game/older/SlidePanel.h"
#include "game/older/progress/OlderSkills.h"
#include "game/ui/GameScreen.h"
#include <array>
#include <string_view>
#include <vector>

class Label;
class ProgressBar;
class Sprite;
class UISlotMachine;

// Describes a skill that isn't the hero's own, and lets the player draw another for its slot. After a few draws an own
// skill is certain. The draw is saved at once; the reel and the flight only show it.
class UISkillItemDescription : public GameScreen<UISkillItemDescription, SlidePanel> {
public:
    static constexpr const char* Name = UIPanelNames::SkillClickToPanel;

    void showSlot(int slot) {
        clicktoskillIndex = slot;
        FlushAll();
    }
    void FlushAll() override;
    void onSkillRefresh();  // pays for a draw
    void PaymentFlush();    // draws

    static UISkillType UnlockSkillLogic(int hero, int slot);  // counts the draw; Skill_null: he has both own skills
    static int percentAfter(int draws);
    static const char* getSkillIconNameByType(UISkillType type);                    // in a slot of the selected hero
    static const UISkillDataConstruct* getCurrentSkillData(std::string_view name);  // its first row, or null
    static std::vector<std::array<std::string, 2>> GetCurRolesSkilHave();           // the icons in each hero's slots

    static void describe(Description<UISkillItemDescription>& d);

private:
    bool mayClose() const override { return !isrefresh; }
    void closed() override { backToHeroScreen(); }
    OlderSkills::Icon skill() const;
    Routine StartRefreshScrollSkill();

    int clicktoskillIndex = 0;
    bool isrefresh = false;
    Ref<Sprite> scrollSkill, flyer;
    Ref<UISlotMachine> reel;
    Ref<Label> skillName, skillzhuanshu, skilldesc, refreshProbilityValue;
    Ref<ProgressBar> refreshSlider;
    Ref<Node> refreshPlane, skilldescTips, SucceedCost, skillRefreshBtn;
};
