#pragma once
#include "game/facade/UI_Game_Interface.h"

// Passes on what the screens ask of the running game to the hero, his counters and the managers of the run. While
// there is no run, it answers with neutral values.
class Interface_connector : public UI_Game_Interface {
public:
    Interface_connector();  // the screens reach it from now on

    void StartAnimation() override;
    void StartRun() override;
    void Revive() override;
    void ChangePlayer() override;
    void BacktoMenu() override;
    bool PauseGame() override;
    void OnGamePauseUI(bool isShow) override;
    bool ShowFailDialog() override;
    float Getprogress() override;

    float CurCoin() override;
    void AddCoin() override;
    int CurHp() override;
    int Armor() override;
    float CurDistance() override;
    std::string CurLevel() override;
    int WolfCount() override;
    int ShiguiCount() override;
    int ShuguaiCount() override;
    void CalcScore() override;

    void RotateIn() override;
    bool UseSkill(int skillId, int count, float time, float duration) override;
    static bool checkSkillMech();
    bool UseSkillMech() override;
    bool CheckWingSkill() override;
    float GetItemValue(UICurrencyType type) override;
    bool UseItem(int type, float time) override;
    bool CheckUseItem(UICurrencyType type) override;
    void OnUpgrade(int type) override;
    void ResetHollinDungeonsSave() override;
    void ControllBossAct(bool isTeach) override;
    void SetBossStop(bool isStop) override;
    int BackInsertIndex() override;
    void InsertEventList(const std::string& eve, int index) override;
    float GetFightById(HeroId id, PetId petId) override;
    void PVEBuyCallHelpToRelive() override;
    bool isPVEPlayerDeadByIndex(int index) override;

    Ref<Node> createMechByRoleID(Node& parent, HeroId hero, bool isShowRole) override;
};
