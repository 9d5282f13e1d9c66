#pragma once
#include "engine/scene/Routine.h"
#include "game/facade/RunDisplay.h"
#include "game/facade/UIPanelNames.h"
#include "game/ui/GameScreen.h"
#include <vector>

class Label;
class ProgressBar;
class Sprite;

// The older display of a run: kills, hit points, the energy for two skills, and four tools that slide out when the run
// offers them. Its node also carries UIGameTools and RunMissions, and the node "effects" below it UIgameEffect.
class UIGameRun : public GameScreen<UIGameRun> {
public:
    static constexpr const char* Name = UIPanelNames::GameRunPanel;
    static constexpr int TOOLS = 4, FULL_ENERGY = 100;
    static UICurrencyType toolOf(int slot) { return UICurrencyType(int(UICurrencyType::Tools1_Protect) + slot); }

    static void Show();
    static void resume();  // after a pause, a shop or a revival

    void FlushAll();
    void skillBgSet(int hero, int slot);  // shows the icon of his skill there, or hides the button
    void addMp(int delta);
    int energy() const { return MpValue; }
    void CheckMPUpdate();
    static Routine skillFlute(Ref<Sprite> sprite, Ref<ProgressBar> bar);  // animates a bar to empty
    void ResetDatas();                                                    // withdraws all offered tools
    void SetToolsVisible(bool visible);
    void showTools(bool shown);  // doesn't change isToolsShow, as dialogues hide them only for a while
    bool isToolsShow = true;

    void onpause();
    void OnClose() override { onpause(); }
    void onClickToToolsShop();
    void OnClickTools_Protect() { useTool(UICurrencyType::Tools1_Protect); }
    void OnClickTools_DoubleAttack() { useTool(UICurrencyType::Tools3_DoubleAttack); }
    void OnClickTools_HpRecovery() { useTool(UICurrencyType::Tools4_HpRecovery); }
    void OnClickTools_YiJiBiSha() { useTool(UICurrencyType::Tools5_YijiBisha); }
    void OnClickTools_Wudi() { useTool(UICurrencyType::Tools2_WudiChange); }
    void onClickItemTool1() { useSkill(0); }
    void onClickItemTool2() { useSkill(1); }

    void enabled() override;
    void frameStep(float dt) override;
    static void describe(Description<UIGameRun>& d);

private:
    enum ToolState { Parked = -1, Requested, SlidingOut, Out, SlidingBack };

    void useTool(UICurrencyType tool);
    void useSkill(int slot);
    void CheckToolsBtn();
    void slideTool(int slot, bool out);
    Routine offerTool(int slot);
    Routine parkTool(int slot);
    void showLife();
    void showEnergy();
    void CheckSkillReserve();

    Ref<Sprite> herohead;
    Ref<Label> KillEnemyNum, hpLabel, mpLabel;
    Ref<ProgressBar> HP, MP;
    Ref<Node> tools;
    std::vector<Ref<Node>> skillbtn, ToolsBtn, ToolsBtn_bgs;
    int MpValue = 0, shownHp = -1;
    float comeoutTime = 0.15f, getoutTime = 0.15f, scaleTime = RunDisplay::OFFER_TIME;
};
