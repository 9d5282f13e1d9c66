#pragma once
#include "engine/data/Table.h"
#include "game/battle/rules/BattleSetup.h"
#include "game/battle_screens/lobby/PVEItem.h"
#include "game/battle_screens/lobby/UIPrefabInfoShow.h"
#include "game/ui/GameScreen.h"
class Effect;
class Label;
class LobbySlot;
class LobbyStage;
class Panel;
class RowList;
struct ItemCountChangeEvent;
struct PayConfigItem;
struct RoleModelDownloadEvent;

// The battle lobby. The player adds an assisting hero and pet to the current ones, from two lists of cards on which
// both can also be bought, and starts the battle. Until the teaching battle has been fought, a guide leads to a hero
// and a pet that are lent for nothing. The screen is hidden, never destroyed, so the team stays for the next battle.
class UIPVESelect : public GameScreen<UIPVESelect>, TableListener {
public:
    static constexpr const char* Name = "UIPVESelect";

    static void Show();
    static float s_fighting() { return BattleSetup::fighting(); }             // of the team that was shown last; -1 before the first visit
    static bool isTeachFristEnterPVEUI() { return BattleSetup::isTaught(); }  // true: the guide is over

    void OnClose() override;  // an open list is closed first
    void OnClickBuy();
    void OnClickEnterGame();

    void OnClickShowAllHero() { openList(PveUIPrefabType::HERO); }
    void OnClickShowAllPet() { openList(PveUIPrefabType::PET); }
    void OnClickCloseHero() { closeList(PveUIPrefabType::HERO); }
    void OnClickClosePet() { closeList(PveUIPrefabType::PET); }

    // For the cards. One that is owned joins the team; any other is bought, and joins at the next tap.
    void OnClickUnlockHero(int item);
    void OnClickUnlockPet(int item);
    void OnClickTeachHero(int roleId);
    void OnClickTeachPet(int petId);
    PVEItem itemOf(int id) const;  // without a row in the table, it is made from the item
    static Row<PayConfigItem> unlockPriceOf(PveUIPrefabType type, int id);
    int TeachHeroId = 0;  // whom the guide lends

    void DownFinishToHelp();  // a model has arrived: the hero and the pet that were tapped last join the team

    void setUp() override;
    void enabled() override;
    void refresh() override;
    void disabled() override;
    static void describe(Description<UIPVESelect>& d);

private:
    enum class GuideStep { Hero, Pet, Challenge, Over };
    void reloaded(AnyTable&) override;
    void OnItemCountChange(ItemCountChangeEvent&) { FightShow(); }
    void OnRoleModelDownload(RoleModelDownloadEvent&) { DownFinishToHelp(); }

    void formTeam();
    void ShowPage();
    void UpdateUIInfo();
    void FightShow();
    void showGuide();
    void OnSureEnter();

    void openList(PveUIPrefabType type);
    void closeList(PveUIPrefabType type);
    void GeneratePrefabByType(PveUIPrefabType type);
    UIPrefabInfoShow cardOf(PveUIPrefabType type, int id) const;

    void OnClickSureHero(int roleId);
    void OnClickSurePet(int petId);
    void dealUnlockRole(HeroId hero);
    void dealPay(PetId pet);

    int roleId1 = -1, roleId2 = -1, petId1 = -1, petId2 = -1;  // 1: the main ones, 2: the assisting ones
    int UnlockRole = 0, UnlockPet = 0;                         // tapped last; 0: none
    GuideStep step = GuideStep::Over;

    static const std::vector<PVEItem> NO_ROWS;
    Table<PVEItem> PVEItemList{"PVEItemList", NO_ROWS};

    Ref<LobbyStage> stage;
    Ref<LobbySlot> HeroInfo, PetInfo;
    Ref<Label> TotalFight, growthValue;
    Ref<Effect> growth;  // shows by how much the team has become stronger
    Ref<Node> PanelHero, PanelPet, FingerHero, FingerPet, FingerChallenge;
    Ref<RowList> heroCards, petCards;
    Ref<Panel> TeachMask, MaskRoleBt, MaskPetBt, MaskChallengeBt;
};
