#include "game/events/anniversary/UIActivityTwoYears.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Label.h"
#include "game/battle_screens/UIPVESelect.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/Ids.h"
#include "game/core/Tips.h"
#include "game/events/anniversary/UIActivityAbout.h"
#include "game/events/anniversary/UIActivityBoxTwoYears.h"
#include "game/events/anniversary/UINetworkingTwoYears.h"
#include "game/events/anniversary/UIRegisteredTwoYears.h"
#include "game/events/rules/UIDataSever.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/sdk/CompetitionManager.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/gifts/PackagePushManage.h"

static constexpr const char* UNKNOWN = "--";
static constexpr const char* NOBODY = "---";

void UIActivityTwoYears::Show() {
    if (!TarnellSDK::IsHaveInternet())
        UINetworkingTwoYears::Show(&Show1);
    else if (!TarnellSDK::isServed())
        Show1(false);
    else if (UIDataSever::s_firstName().empty())
        UIRegisteredTwoYears::Show(&Show1);
    else
        Show1(true);
}
void UIActivityTwoYears::Show1(bool online) {
    if (open())
        instance->init(online);
}

void UIActivityTwoYears::setUp() { GameEventDispatcher::addListener(this, &UIActivityTwoYears::onNewDay); }
void UIActivityTwoYears::onNewDay(NewDayEvent&) {
    if (inPlay())
        init(m_isInternet);
}
void UIActivityTwoYears::init(bool online) {
    m_isInternet = online;
    Refresh();
    UIDataSever::initData({this, &UIActivityTwoYears::RefreshGet}, DataController::instance ? DataController::instance->testData : "");
}

void UIActivityTwoYears::RefreshGet() {
    if (UIDataSever::isGetReward()) {
        UIDataSever::SetReward();
        if (const std::string tip = UIDataSever::grantRankReward(UIDataSever::s_rankOld()); !tip.empty())
            Tips::show(tip);
    }
    Refresh();
}

void UIActivityTwoYears::Refresh() {
    const CompetitionData* data = UIDataSever::s_data();
    const bool hasRanks = data && !data->otherRankInfos.empty();
    offline->setActive(!m_isInternet);
    online->setActive(m_isInternet && hasRanks);
    m_objectNoRank->setActive(m_isInternet && !hasRanks);
    showPlayer(m_isInternet ? data : nullptr);
    if (m_isInternet && hasRanks)
        showRanks(*data);
    endRoutines("countDown");
    run(countDown(data ? data->overTime : 0));
}

static int fightValue() {
    if (UIPVESelect::s_fighting() > 0)
        return int(UIPVESelect::s_fighting());
    return int(NimUIInterface::gameInterface->GetFightById(HeroId(GameDataManager::getCurrentRoleId()), PetId(GameDataManager::getCurrentPetId())));
}

void UIActivityTwoYears::showPlayer(const CompetitionData* data) {
    m_labelName->setText(textOf(m_stringName, data ? UIDataSever::s_firstName() : UNKNOWN));
    refresh();
    m_labelScore->setText(textOf(m_stringScore, data && data->mRankInfo ? data->mRankInfo->score : UNKNOWN));
}

void UIActivityTwoYears::refresh() { m_labelFighting->setText(textOf(m_stringFighting, m_isInternet ? std::to_string(fightValue()) : UNKNOWN)); }

void UIActivityTwoYears::showRanks(const CompetitionData& data) {
    const std::vector<int>& fightValues = UIDataSever::s_listRankFingting();
    std::size_t i = 0;
    for (const Node& row : rows->children()) {
        const bool taken = i < data.otherRankInfos.size();
        row.child("name")->component<Label>()->setText(taken ? data.otherRankInfos[i].nickName : NOBODY);
        row.child("score")->component<Label>()->setText(taken ? data.otherRankInfos[i].score : NOBODY);
        row.child("fighting")->component<Label>()->setText(i < fightValues.size() ? std::to_string(fightValues[i]) : NOBODY);
        ++i;
    }
}

Routine UIActivityTwoYears::countDown(int left) {
    for (std::string words; left > 0; --left) {
        setText(words, m_stringTime, textOf("{}:{}:{}", left / 3600 % 60, left / 60 % 60, left % 60));
        m_labelTime->setText(words);
        AWAIT(seconds(1));
    }
    m_labelTime->setText(textOf(m_stringTime, NOBODY));
}

void UIActivityTwoYears::OnClickSure() {
    close();
    UIPVESelect::Show();
}
void UIActivityTwoYears::OnClickAbout() { UIActivityAbout::Show(); }
void UIActivityTwoYears::OnClickBuyRoleGift() { PackagePushManage::ShowRandomPackage(); }
void UIActivityTwoYears::OnClickBox0() { UIActivityBoxTwoYears::Show(0); }
void UIActivityTwoYears::OnClickBox1() { UIActivityBoxTwoYears::Show(1); }
void UIActivityTwoYears::OnClickBox2() { UIActivityBoxTwoYears::Show(2); }

void UIActivityTwoYears::describe(Description<UIActivityTwoYears>& d) {
    CHILDREN(d, online, offline, m_objectNoRank, rows, m_labelName, m_labelFighting, m_labelScore, m_labelTime);
    FIELDS(d, m_stringName, m_stringFighting, m_stringScore, m_stringTime);
    MESSAGES(d, OnClickSure, OnClickAbout, OnClickBuyRoleGift, OnClickBox0, OnClickBox1, OnClickBox2);
}
