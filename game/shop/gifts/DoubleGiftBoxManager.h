#pragma once
#include "engine/base/Current.h"
#include <vector>

enum class GiftPushPageId { 无, 主界面, 选人界面, 选关界面, 复活界面, 结算界面 };

// One entry of the server's "DoubleGiftBox": giftType_pageId_showRate_showTime.
struct DoubleGiftBoxItem {
    int pageId = 0;
    int giftType = 0;  // 1: two free packs; anything else: a free pack, then the warrior gift
    int showRate = 0;  // percent
    int showTime = 0;  // tries until the game is started again
};

// Opens the double gift box by chance, on the pages that the server names.
//
//     DoubleGiftBoxManager::Instance().TryShow(GiftPushPageId::主界面);
class DoubleGiftBoxManager : public Current<DoubleGiftBoxManager> {
public:
    static constexpr const char* giftTag = "DoubleGiftBox.HadBuyWarriorGift";  // saved: 1 once the box has sold the warrior gift

    static DoubleGiftBoxManager& Instance() { return current(); }
    void TryShow(GiftPushPageId pageId);

private:
    struct Page {
        DoubleGiftBoxItem config;
        int alreadyShowTimes = 0;
    };
    void readConfigs();
    std::vector<Page> configs;
};
