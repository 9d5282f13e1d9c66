#pragma once
#include "game/core/Callback.h"
#include "game/sdk/RankManager.h"
#include "game/ui/GameScreen.h"
#include "game/ui/NimScroller.h"

class Button;
class RankSummary;
class RowList;

// The rank list of the endless run. It is fetched at each showing; only the rows in view exist.
class RankUIV2 : public GameScreen<RankUIV2>, public Scrollable {
public:
    static constexpr const char* Name = "RankUI";

    // On closing, the screen `fromName` is opened, if one is named, and then `onCloseEvt` is called.
    static void Show(const std::string& fromName, const CallBack_Void& onCloseEvt, int priority);
    void GetGameRank();
    void OnGetGameRank();
    void GetReward();
    void OnClickNickname();
    void OnClose() override;

    float getContainerSize() override;
    bool isHorizon() override { return false; }
    void onScroller(float panelSize) override;

    void setUp() override;
    void started() override;
    static void describe(Description<RankUIV2>& d);

private:
    void sayIfEmpty() { noRanks->setActive(infos.empty()); }

    Ref<NimScroller> mScroller;
    Ref<RowList> mItemContainer;
    Ref<RankSummary> summary;
    Ref<Node> spSlider, noRanks;
    Ref<Button> buttonReward;
    float sliderStartY = 220, sliderEndY = -220;
    std::vector<TarnellUserInfo> infos;
    std::string fromName;
    CallBack_Void onCloseEvt;
};
