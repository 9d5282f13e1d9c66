#pragma once
#include "engine/widgets/ProgressBar.h"
#include "game/core/Ids.h"
#include "game/core/UpdateInfo.h"
#include "game/ui/GameScreen.h"

class Button;
class ClipPlayer;
class Label;
class Sprite;
struct GameEvent;
struct PetUpgradeEvent;

// The twenty achievement cups on four pages. It hands out each reward as soon as enough cups are won, and an
// unfinished cup with a goal of its own offers the purchase that completes it.
class PrizeCupMainPanel : public GameScreen<PrizeCupMainPanel> {
public:
    static constexpr const char* Name = "UIPrizeCupMainPanel";
    static constexpr int nPageSize = 4, CUP_MAX = 20;

    static void Show();
    void UpdateBtnText();
    void UpdateTopInfo();
    void UpdateItems();
    void UpdateItem(int index);                   // from 0; with a bounce and the sound of a won cup
    void ShowProgressBar(bool bShowProgressBar);  // true: animated
    void GetReward();
    void RspGetRealGift(bool ret);
    void RspPetEvolve();

    // All refused while the bar moves
    void OnClickItem(Button& cup);
    void OnClickPrev() { turnPage(-1); }
    void OnClickNext() { turnPage(1); }
    void OnClickShopBuy();
    void OnClose() override;

    void OnClickTest();  // for testers: one more login day

    void setUp() override;
    void enabled() override;
    void refresh() override { UpdateBtnText(); }
    void frameStep(float) override;
    static void describe(Description<PrizeCupMainPanel>& d);

private:
    Node& cupObject(int index) const;
    ClipPlayer& page(int index) const;
    void showCup(int index);
    void showPaging();
    void turnPage(int way);
    void recount();
    Routine fillBar(float target);
    void OnItemCountChangeListener(GameEvent&) { stale = true; }
    void OnPetUpgraded(PetUpgradeEvent& event);

    Ref<Node> pages, dots, tiers, BtnPrev, BtnNext;
    Ref<Sprite> ProgressBar;
    Ref<Label> labCount;
    int nCurPage = 0;
    bool isPlayingAnim = false;
    bool stale = false;  // something was bought: a pack raises many events, and the cups are counted once a frame
    PetId curEvolvePetId;
};
