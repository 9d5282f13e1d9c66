#include "game/shop/gifts/DoubleGiftBoxManager.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/ServerData.h"
#include "game/shop/gifts/DoubleGiftBoxUI.h"
#include "game/shop/rules/MoneyOffer.h"
#include <algorithm>

static constexpr int TWO_FREE_PACKS = 1;

void DoubleGiftBoxManager::readConfigs() {
    const std::string text = ServerData::GetStringParam("DoubleGiftBox", "");
    for (const std::string_view entry : Parts(text, ',')) {
        const std::vector<int> fields = Parts(entry, '_').ints();
        if (fields.size() < 4) {
            if (!entry.empty())
                logWarning("DoubleGiftBox: \"{}\" should have four fields", entry);
            continue;
        }
        std::erase_if(configs, [&](const Page& page) { return page.config.pageId == fields[1]; });
        configs.push_back({{.pageId = fields[1], .giftType = fields[0], .showRate = fields[2], .showTime = fields[3]}});
    }
}

void DoubleGiftBoxManager::TryShow(GiftPushPageId pageId) {
    if (configs.empty())
        readConfigs();
    if (MoneyOffer::yuan(MoneyOffer::WarriorGift) <= 0 || PlayerUtils::GetInt(giftTag) != 0)
        return;
    const auto page = std::ranges::find(configs, int(pageId), [](const Page& known) { return known.config.pageId; });
    if (page == configs.end() || page->alreadyShowTimes >= page->config.showTime)
        return;
    ++page->alreadyShowTimes;
    if (Random::current().happens(page->config.showRate))
        DoubleGiftBoxUI::Show(pageId, page->config.giftType != TWO_FREE_PACKS, true, false);
}
