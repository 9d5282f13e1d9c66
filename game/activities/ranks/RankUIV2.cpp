#include "game/activities/ranks/RankUIV2.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "game/activities/ranks/RankItemUISc.h"
#include "game/activities/ranks/RankSummary.h"
#include "game/activities/ranks/UpdateNicknameUI.h"
#include "game/dialogs/NoticeUI.h"
#include "game/sdk/TarnellSDK.h"
#include "game/ui/Depth.h"
#include "game/ui/UIManager.h"
#include "game/ui/kit/RowList.h"

static constexpr int NICKNAME_DEPTH = 1000;
static constexpr float PATIENCE = 1.5f;  // seconds

void RankUIV2::Show(const std::string& fromName, const CallBack_Void& onCloseEvt, int priority) {
    if (!open(priority))
        return;
    instance->fromName = fromName;
    instance->onCloseEvt = onCloseEvt;
}

void RankUIV2::setUp() {
    mScroller->setTarget(this);
    if (TarnellSDK::IsFeldra()) {
        buttonReward->setText("");
        buttonReward->setEnabled(false);
    }
}

void RankUIV2::started() {
    if (RankSummary::takeFirstOpening())
        OnClickNickname();
    else
        GetGameRank();
}

void RankUIV2::OnClickNickname() { UpdateNicknameUI::open(max(NICKNAME_DEPTH, Depth::onTop(10))); }
void RankUIV2::GetGameRank() {
    after(PATIENCE, &RankUIV2::sayIfEmpty);  // without a service or a network no answer comes
    RankManager::instance->GetGameRank({this, &RankUIV2::OnGetGameRank});
}

void RankUIV2::OnGetGameRank() {
    NoticeUI::hide();
    const RankManager& ranks = *RankManager::instance;
    infos = ranks.rankUsersInfo;
    mItemContainer->show<RankItemUISc>(int(infos.size()), [this](RankItemUISc& row, int index) { row.BindInfo(infos.at(std::size_t(index))); });
    summary->show(ranks);
    sayIfEmpty();
}

float RankUIV2::getContainerSize() { return mScroller->content().size().y; }
void RankUIV2::onScroller(float panelSize) {
    const float way = getContainerSize() - panelSize;
    spSlider->setLocalPosition({0, mix(sliderStartY, sliderEndY, way > 0 ? clamp(mScroller->progress().y, 0.0f, 1.0f) : 0), 0});
}

void RankUIV2::GetReward() { TarnellSDK::openOldRank("", "dailyRank"); }

void RankUIV2::OnClose() {
    close();
    if (!fromName.empty())
        UIManager::instance->ShowPanel(fromName);
    onCloseEvt();
}

void RankUIV2::describe(Description<RankUIV2>& d) {
    CHILDREN(d, mScroller, mItemContainer, summary, spSlider, noRanks, buttonReward);
    FIELDS(d, sliderStartY, sliderEndY);
    MESSAGES(d, GetGameRank, GetReward, OnClickNickname);
}
