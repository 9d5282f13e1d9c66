#include "game/events/rules/UIDataSever.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/SDKUtils.h"
#include "game/sdk/ServiceBridge.h"

static constexpr const char* KEY_NAME = "UIRegisteredTwoYears_isGetNetLink";
static constexpr const char* KEY_RANK = "UIDataSever_pre_rank";
static constexpr const char* KEY_SCORE = "UIDataServer_pre_fighting";
static constexpr int FEWEST_DIAMONDS = 5;
static constexpr struct {
    int lastRank, mostDiamonds, doubleAttacks, oneHitKills, coins;
    const char* tip;  // after the diamonds
} RANK_REWARDS[] = {
    {1, 20, 10, 5, 5000, "\n双倍攻击x10\n一击必杀x5\n金币x5000"},
    {2, 10, 5, 5, 3000, "\n双倍攻击x5\n一击必杀x5\n金币x3000"},
    {3, 0, 5, 2, 2000, "金币x2000\n双倍攻击x5\n一击必杀x2\n"},
    {20, 0, 0, 0, 3000, "金币x3000"},
    {100, 0, 0, 0, 2000, "金币x2000"},
};

UIDataSever::UIDataSever() {
    GameEventDispatcher::addListener(this, &UIDataSever::onNewDay);
    GameEventDispatcher::addListener(this, &UIDataSever::onAccountCancelled);
}
UIDataSever::~UIDataSever() {
    GameEventDispatcher::removeListener(this, &UIDataSever::onNewDay);
    GameEventDispatcher::removeListener(this, &UIDataSever::onAccountCancelled);
}

const CompetitionData* UIDataSever::s_data() { return current().data ? &*current().data : nullptr; }
const std::vector<int>& UIDataSever::s_listRankFingting() { return current().fightValues; }

// --- Requests ---

static void onRecord(const CompetitionData* record) { UIDataSever::getData(record); }

void UIDataSever::initData(CallBack_Void callback, const std::string& testText) {
    current().callback = std::move(callback);
    if (Platform::isTestMode())
        getData(testText);
    else
        CompetitionManager::Instance().getCompetitionData(&onRecord);
}
void UIDataSever::AddData(CallBack_Void callback, const Json& values) {
    current().callback = std::move(callback);
    CompetitionManager::Instance().addCompetitionData(&onRecord, 0, 0, 0, values);
}

// A new period may have begun. Compared with the rank of the one before, its first battle would read as a loss.
void UIDataSever::onNewDay(NewDayEvent&) {
    if (!callback)
        initData({});
}

void UIDataSever::getData(const CompetitionData* record) { getData(record ? record->serverData : ""); }
void UIDataSever::getData(const std::string& text) {
    UIDataSever& self = current();
    self.parseCompetitionData(text);
    if (self.data && self.data->mRankInfo)
        self.data->mRankInfo->nickName = s_firstName();
    self.id = self.data ? self.data->id : "";
    UseCallback();
}
void UIDataSever::UseCallback() { std::exchange(current().callback, {})(); }

void UIDataSever::parseCompetitionData(const std::string& text) {
    Json reply;
    if (!Json::read(text, reply) || reply["status"].text() != "1" || !reply["data"])
        return;
    if (!data)
        data.emplace();
    const Json& given = reply["data"];
    if (!given["myrank"] || !given["rank"] || !data->readHead(given))
        return;
    if (const Json& date = given["date"])
        s_stringKey = date.kind == Json::Text ? date.text() : "";
    rankOld = intOf(given["oldrank"].text());
    fightValues.clear();
    for (int i = 0; i < given["score"].size(); ++i)
        if (const Json& value = given["score"][i]; SDKUtils::isWhole(value))
            fightValues.push_back(intOf(value.text()));
    data->readRanks(given);
}

// --- What is saved ---

std::string UIDataSever::s_firstName() { return PlayerUtils::GetString(KEY_NAME); }
void UIDataSever::setFirstName(const std::string& name) { PlayerUtils::Save(KEY_NAME, name); }
int UIDataSever::m_preRank() { return PlayerUtils::GetInt(KEY_RANK, -1); }
void UIDataSever::setPreRank(int rank) { PlayerUtils::Save(KEY_RANK, rank); }
int UIDataSever::m_preScore() { return PlayerUtils::GetInt(KEY_SCORE); }
void UIDataSever::setPreScore(int score) { PlayerUtils::Save(KEY_SCORE, score); }

void UIDataSever::onAccountCancelled(AccountCancelledEvent&) {
    for (const char* key : {KEY_NAME, KEY_RANK, KEY_SCORE})
        PlayerUtils::Delete(key);
    data.reset();
    fightValues.clear();
    rankOld = 0;
}

// --- The rank reward ---

bool UIDataSever::isGetReward() { return !current().s_stringKey.empty() && PlayerUtils::GetInt(current().s_stringKey) == 0; }
void UIDataSever::SetReward() { PlayerUtils::Save(current().s_stringKey, 1); }

std::string UIDataSever::grantRankReward(int rank) {
    if (rank < 1)
        return "";
    std::string tip = "恭喜您获得:";
    for (const auto& reward : RANK_REWARDS) {
        if (rank > reward.lastRank)
            continue;
        const int diamonds = reward.mostDiamonds ? Random::current().range(FEWEST_DIAMONDS, reward.mostDiamonds + 1) : 0;
        const ItemStack goods[] = {{ItemID::Diamond, diamonds},
                                   {ItemID::DoubleAttack, reward.doubleAttacks},
                                   {ItemID::YiJiBiSha, reward.oneHitKills},
                                   {ItemID::Coin, reward.coins}};
        for (const ItemStack& stack : goods)
            if (stack.count > 0)
                ItemManager::instance->AddItem(stack.itemId, stack.count);
        return tip + (diamonds ? textOf("钻石x{}", diamonds) : "") + reward.tip;
    }
    return tip;
}
