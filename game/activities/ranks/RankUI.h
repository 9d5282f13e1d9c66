#pragma once
#include "game/sdk/RankManager.h"
#include "game/ui/GameScreen.h"

class RankSummary;
class RowList;

// The rank list of the older menus, which keep track of their screens by the facade's state.
class RankUI : public GameScreen<RankUI> {
public:
    static constexpr const char* Name = "UIRankPanel";

    void GetGameRank();
    void OnGetGameRank();
    void GetReward();
    void OnClose() override;  // only in the state GS_GAME_RANK, which showing it sets

    void enabled() override;
    void started() override;
    static void describe(Description<RankUI>& d);

private:
    void showRow(Node& row, int index) const;
    void sayIfEmpty() { noRanks->setActive(infos.empty()); }

    Ref<RowList> grid;
    Ref<RankSummary> summary;
    Ref<Node> rewardBtn, noRanks;
    std::vector<TarnellUserInfo> infos;
};
