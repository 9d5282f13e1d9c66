#include "game/activities/promotion/PromotionManager.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "engine/data/Preferences.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "game/ads/publishing/OrrinSDK.h"
#include "game/core/Tips.h"
#include "game/sdk/ServiceBridge.h"

static constexpr const char* KEY_SHOWN = "Is_ShowPromotion";
static constexpr std::size_t TEST_ENTRIES = 2;
static constexpr const char* POSITIONS[] = {"NONE", "PK选人界面", "选人界面", "关卡界面"};

bool PromotionManager::Is_ShowPromotion() { return Preferences::current().getInt(KEY_SHOWN) == 1; }
void PromotionManager::setShowPromotion(bool show) { Preferences::current().setInt(KEY_SHOWN, show); }

void PromotionManager::LoadData() {
    if (Platform::isTestMode())
        return loadTestData();
    OrrinSDK::GetGamePromotionData(true, 0, {this, &PromotionManager::LoadDataCallback});
}

void PromotionManager::InitializeAll() {
    if (!Is_ShowPromotion() || std::exchange(isLoadData, true))
        return;
    if (Platform::isTestMode())
        return loadTestData();
    OrrinSDK::GetGamePromotionData(false, 1, [this](const std::vector<GameShowData>* list) {
        isLoadData = list;
        if (!list)
            return;
        logDetail("Initilize All! _list.Count = {}", list->size());
        LoadDataCallback(list);
    });
}

void PromotionManager::LoadDataCallback(const std::vector<GameShowData>* list) {
    if (!list || list->empty())
        return logDetail("wrong");
    data.clear();
    for (const GameShowData& game : *list)
        data.push_back(PromotionDataVO::of(game));
    endRoutines();
    run(downloadAll(data));
}

void PromotionManager::loadTestData() {
    Json list;
    Json::read(testData, list);
    std::vector<GameShowData> games;
    for (int i = 0; list.kind == Json::List && i < list.size(); ++i) {
        const auto text = [&](const char* key) { return list[i][key].text(); };
        games.push_back(
            {list[i]["id"].integer(), text("title"), text("description"), text("download_link"), text("icon"), text("img"), text("banner"), {}});
    }
    if (games.empty())
        return logInfo("内推数据为空");
    while (games.size() > TEST_ENTRIES)
        games.erase(games.begin() + Random::current().range(0, int(games.size())));
    LoadDataCallback(&games);
}

Routine PromotionManager::downloadAll(std::vector<Promotion> entries) {
    for (const Promotion& entry : entries)
        AWAIT(PromotionDataVO::download(entry, {}));
}

void PromotionManager::StartDownImg(Promotion tempData, CallBack_Void callback) {
    data.clear();
    run(PromotionDataVO::download(std::move(tempData), std::move(callback)));
}

Promotion PromotionManager::GetPromontion(PromotionType type, bool hasDetail) const {
    std::vector<Promotion> ready;
    for (const Promotion& entry : data)
        if (entry->isDone && !(type == PromotionType::BANNER ? entry->bannerTexture : entry->iconTexture).empty()
            && (!hasDetail || !entry->imgTexture.empty()))
            ready.push_back(entry);
    return ready.empty() ? nullptr : Random::current().pick(ready);
}

void PromotionManager::OpenUrl(PromotionPos pos, const Promotion& vo) {
    if (Platform::isTestMode())
        Tips::show(textOf("测试内推打开: {}", POSITIONS[int(pos)]));
    if (vo)
        vo->clickEvent(int(pos));
}

void PromotionManager::describe(Description<PromotionManager>& d) { FIELDS(d, testData); }
