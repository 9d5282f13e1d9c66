#include "game/events/anniversary/UIGameOverTwoYears.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/battle_screens/UIPVEGameRun.h"
#include "game/battle_screens/UIPVEGiftPush.h"
#include "game/events/rules/UIDataSever.h"
#include "game/loading/LoadingInGame.h"
#include "game/sdk/CompetitionManager.h"
#include "game/sdk/RankManager.h"
#include "game/shop/gifts/PackagePushManage.h"
#include <cstdlib>

// The arrow is drawn pointing down, and flipped when the player has improved.
static void showChange(Label& label, Node& arrow, long long better) {
    label.setText(textOf("{}", std::abs(better)));
    arrow.setLocalScale({1, better > 0 ? -1.0f : 1.0f, 1});
    arrow.component<Sprite>()->setPicture(better > 0 ? "arrow_better" : better == 0 ? "arrow_even" : "arrow_down");
}

void UIGameOverTwoYears::Show() {
    if (open())
        instance->init();
}
void UIGameOverTwoYears::Refresh_Rank() {
    if (instance)
        instance->init();
}

void UIGameOverTwoYears::init() {
    const CompetitionData* data = UIDataSever::s_data();
    const bool m_isInternet = data && data->mRankInfo && data->mRankInfo->rank > 0;
    ranked->setActive(m_isInternet);
    unranked->setActive(!m_isInternet);
    if (!m_isInternet)
        return;
    const TarnellUserInfo& own = *data->mRankInfo;
    m_labelRank->setText(textOf("{}{}", m_stringRank, own.rank));
    m_labelScore->setText(m_stringScore + own.score);
    const bool compared = UIDataSever::m_preRank() >= 1;
    showChange(*m_labelRankPre, *m_objectArrowRank, compared ? UIDataSever::m_preRank() - own.rank : 0);
    showChange(*m_labelScorePre, *m_objectArrowScore, compared ? intOf(own.score) - UIDataSever::m_preScore() : 0);
}

void UIGameOverTwoYears::OnClickPackage() { PackagePushManage::ShowRandomPackage(); }

void UIGameOverTwoYears::OnClose() {
    UIPVEGiftPush::hide();
    close();
    UIPVEGameRun::isBackSelectRole = true;
    LoadingInGame::Show(LoadingInGame::Menu);
}

void UIGameOverTwoYears::describe(Description<UIGameOverTwoYears>& d) {
    CHILDREN(d, ranked, unranked, m_objectArrowRank, m_objectArrowScore, m_labelRank, m_labelScore, m_labelRankPre, m_labelScorePre);
    FIELDS(d, m_stringRank, m_stringScore);
    MESSAGES(d, OnClickPackage);
}
