#include "game/activities/ranks/RankUI.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/activities/ranks/RankSummary.h"
#include "game/activities/ranks/UpdateNicknameUI.h"
#include "game/facade/NimUIInterface.h"
#include "game/facade/UIPanelNames.h"
#include "game/facade/UIconfig.h"
#include "game/sdk/TarnellSDK.h"
#include "game/ui/Depth.h"
#include "game/ui/UIManager.h"
#include "game/ui/kit/RowList.h"

static constexpr int NICKNAME_DEPTH = 1210;
static constexpr float PATIENCE = 1.5f;  // seconds
static constexpr const char* MEDALS[] = {"gold", "silver", "bronze"};

void RankUI::enabled() {
    rewardBtn->setActive(!TarnellSDK::IsFeldra());
    if (NimUIInterface::instance->getState() != GS_GAME_RANK)
        NimUIInterface::instance->setState(GS_GAME_RANK);
}

// The state stays as it is while the nickname is asked for: nothing would set it back, and the screen could not be closed.
void RankUI::started() {
    if (RankSummary::takeFirstOpening())
        UpdateNicknameUI::open(max(NICKNAME_DEPTH, Depth::onTop(10)));
    else
        GetGameRank();
}

void RankUI::GetGameRank() {
    after(PATIENCE, &RankUI::sayIfEmpty);  // without a service or a network no answer comes
    RankManager::instance->GetGameRank({this, &RankUI::OnGetGameRank});
}

void RankUI::OnGetGameRank() {
    infos = RankManager::instance->rankUsersInfo;
    logDetail("infos_length:{}", infos.size());
    grid->showNodes(int(infos.size()), [this](Node& row, int index) { showRow(row, index); });
    summary->show(*RankManager::instance);
    sayIfEmpty();
}

void RankUI::showRow(Node& row, int index) const {
    const TarnellUserInfo& info = infos.at(std::size_t(index));
    const bool medal = info.rank >= 1 && info.rank <= int(std::size(MEDALS));
    row.child("all/rank1")->component<Sprite>()->setPicture(medal ? MEDALS[info.rank - 1] : "");
    row.child("all/Label")->component<Label>()->setText(medal ? "" : textOf("{}.", info.rank));
    row.child("all/score")->component<Label>()->setText(info.score);
    row.child("all/name")->component<Label>()->setText(info.nickName);
    row.child("background")->setActive(index + 1 < int(infos.size()));
}

void RankUI::GetReward() {
    logDetail("Get Reward");
    TarnellSDK::openOldRank("", "dailyRank");
}

void RankUI::OnClose() {
    NimUIInterface& facade = *NimUIInterface::instance;
    if (facade.getState() != GS_GAME_RANK)
        return;
    close();
    if (facade.getPreState() == GS_GAME_OVER_ACCOUNT) {
        UIManager::instance->ShowPanel(UIPanelNames::GameAccountPanel);
        facade.setState(GS_GAME_OVER_ACCOUNT);
    }
}

void RankUI::describe(Description<RankUI>& d) {
    CHILDREN(d, grid, summary, rewardBtn, noRanks);
    MESSAGES(d, GetGameRank, GetReward);
}
