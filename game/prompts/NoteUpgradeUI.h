#pragma once
#include "game/prompts/UpgradePage.h"
#include "game/ui/GameScreen.h"
class Button;
class Label;
class PriceTag;
class ReviveGuide;
class ReviveOffer;
class UpgradeCard;
class UpgradeStage;
struct ItemCountChangeEvent;
struct ItemUpgradeEvent;
struct PayLogInfo;
struct PetEquipeStatusChangeEvent;
struct PetModelDownloadEvent;

// The prompt that suggests one improvement: before a level, and with the offer to revive when the hero has fallen.
//
//     NoteUpgradeUI::Show(NoteUIType::Random, -1, true, [this] { start(); }, ShowReason::Game_Level);
//
// The left button goes on and calls the callback; closing the prompt doesn't, and after a fall it ends the run.
// The right button leads to the screen of the hero, weapon or pet and back. Only the school bus and the steps of
// a skill's page are sold on the spot.
//
// UpgradePage decides what is said, UpgradeStage and UpgradeCard show it, ReviveOffer brings the hero back.
class NoteUpgradeUI : public GameScreen<NoteUpgradeUI> {
public:
    static constexpr const char* Name = "NoteUpgradeUI";
    static inline const Ref<NoteUpgradeUI>& instace = instance;

    // Ignored while the prompt is shown, unless it shows the school bus. `param`: the words of the left button, for ReStart_Level.
    static void Show(NoteUIType type, int itemId, bool canBack, const CallBack_Void& callback, ShowReason reason, const std::string& param = {});
    static void ShowForDeath(NoteUIType type) { Show(type, -1, true, nullptr, ShowReason::Resurrect); }
    void OnLeft();
    void OnRight();
    void OnClose() override;
    void ClosePage();  // closes it without an answer
    const UpgradePage& shownPage() const { return page; }

    void setUp() override;
    void refresh() override;  // the prices of a skill's page
    void removed() override;
    static void describe(Description<NoteUpgradeUI>& d);

private:
    void ShowPage(const ResurrectParams& wanted, const std::string& param);
    void RefreshPage();
    void RefreshSkillPage();
    void showFigure();
    void showButtons(const UpgradePage::Look& look);
    void showSuggestion(UpgradePage::Look look);
    void celebrate(bool greatly);

    void OnResurrect();
    void dealStartGame();
    void dealContineuGame();
    void dealUpgradeRole();
    void dealUpgradeWeapon();
    void dealUpgradePet();
    void dealUpgradeSchoolBus();
    void dealUnLock();
    void dealUpgrade();
    void dealOneKeyUpgrade();
    void dealPay(WeaponDeal deal, WeaponId weapon, const PayLogInfo& intent);
    void prepareHeroes();
    void pushPack();
    void pushGiftBox();
    void OnLeftUpgrade();
    void OnRightUpgrade();
    void onBackEvt();
    void leave();
    WeaponId oneKeyWeapon() const;

    void OnItemAddEvent(ItemCountChangeEvent& event);
    void OnUpgradeEvent(ItemUpgradeEvent& event);
    void OnPetModelLoadedEvent(PetModelDownloadEvent& event);
    void OnPetEquipeEvent(PetEquipeStatusChangeEvent& event);

    ResurrectParams request;
    UpgradePage page;
    int curRandomNum = 0;  // percent of all players, the same in every line of a request
    std::string leftButtonMsg;

    Ref<Label> labTitle, labMsg, labRate, labUpgradeNums;
    Ref<Node> btnClose, left, right, rlUpgradeNums;
    Ref<Button> button1, button2;
    Ref<PriceTag> leftPrice, rightPrice;
    Vec3 leftButtonPos, rightButtonPos;  // when both are there; one alone stands between them
    Ref<UpgradeStage> stage;
    Ref<UpgradeCard> card;
    Ref<ReviveOffer> offer;
    Ref<ReviveGuide> guide;
};
