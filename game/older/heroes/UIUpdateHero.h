#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/facade/UISkillType.h"
#include "game/older/progress/Equipment.h"
#include "game/ui/GameScreen.h"
#include <vector>

class Button;
class HeroView;
class Label;
class Sprite;

// The older hero screen: one hero with his values, six equipments and two skills. From here the player improves him,
// visits the shop and sets out.
class UIUpdateHero : public GameScreen<UIUpdateHero> {
public:
    static constexpr const char* Name = UIPanelNames::UpdateHeroPanel;
    static void Show();  // also when it is shown already: it is redrawn

    void FlushAll();
    void FlushHeroUNlock();  // hides the price tag and redraws the equipment
    Ref<HeroView> GetAnim() const { return roles; }
    void updateItemClick(int hero);
    void onItem1Click() { pickHead(0); }
    void onItem2Click() { pickHead(1); }
    void onItem3Click() { pickHead(2); }
    void onItem4Click() { pickHead(3); }
    void PreRole() { turn(-1); }
    void NextRole() { turn(1); }
    void onClickPlayLeft() { PreRole(); }
    void onClickPlayRight() { NextRole(); }

    void onClickToRoleUpdate();
    void onSkill1() { openSkill(0); }
    void onSkill2() { openSkill(1); }
    void onClickToItemPanel(Button& equipment);
    void onClickShop();
    void onPlayGame();
    void onBackToMenu();
    void OnClose() override { onBackToMenu(); }
    static bool IsAnotherPanelShow();

    // The mark that points at the next useful upgrade.
    enum class Hint { None = -1, Unchanged, HeroLevel, Skill, Equipment };
    void ConditionToGantanhao();
    void setGantanhao(Hint type, int index);
    void hideGlow();

    int roleShengjiPre = 0, roleShengji = 0;  // the level before and after the level-up panel; a rise is celebrated
    void setShengjiLevel(int level) { roleShengjiPre = roleShengji = level; }
    Point skillPlace(int slot) const;
    static UISkillType getCurrentSkillType(int code);  // of the role table

    static void setRoleSoundsLoaded(int hero, bool loaded);
    static bool getRoleSoundsIsLoaded();

    // For developers, with the setting older_money.
    void onClickAddMoney();
    void onClickAddDiamont();

    void setUp() override;
    static void describe(Description<UIUpdateHero>& d);

private:
    void pickHead(int hero);
    void turn(int by);
    void speak(int voice);
    void unlockVoice() { lockitemClick = false; }
    bool refusesLocked();
    void openSkill(int slot);
    void showSelection();

    void showValues();
    void showSkills();
    void CheckSkill_effect();
    void onFinishTweenPosition();

    std::vector<Ref<Node>> heroHeadsbtn, ItemAll, skillbtn;
    Ref<HeroView> roles;
    Ref<Button> start_buyhero;
    Ref<Sprite> roleIcon, levelMore, role_hp;
    Ref<Label> bottom_RoleName, attackCur, attackAdd, skillTimeCur, role_MaxHp, role_MaxHpAdd, price;
    Ref<Node> heroPrice, roleLife, roleLock, roleAdd, rolegantanhao, Roleguangxiao, shengjiTeXiao, manjiTeXiao, developer;
    int heromusicid = 0;
    bool lockitemClick = false;  // that voice is playing
};
