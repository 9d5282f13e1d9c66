#include "game/events/rules/NewYearPurchaseMessage.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/ItemID.h"
#include "game/core/ItemManager.h"
#include "game/core/Tips.h"
#include "game/sdk/LogSender.h"

static constexpr int FIRECRACKER_LOG = 5;

Item NewYearReward::getItem() const { return ItemManager::instance->CloneItem(id, number); }

void NewYearPurchaseMessage::grantPack() const {
    std::string tip;
    for (const NewYearReward& reward : packageRewards) {
        ItemManager::instance->AddItem(reward.id, reward.number);
        tip += textOf("获得{} {}个！\n", reward.getItem().name, reward.number);
    }
    LogSender::SendTmpLog(FIRECRACKER_LOG, 1, 0);
    Tips::show(tip);
}

void NewYearPurchaseMessage::grantSingle() const {
    ItemManager::instance->AddItem(ItemID::PAOZHU, singleNumber);
    Tips::show(textOf("获得{} {}个!", firecrackName, singleNumber));
    LogSender::SendTmpLog(FIRECRACKER_LOG, 0, 0);
}

void NewYearReward::describe(Description<NewYearReward>& d) { FIELDS(d, id, number, showEffect); }
void NewYearPurchaseMessage::describe(Description<NewYearPurchaseMessage>& d) {
    FIELDS(d, packageRewards, packagePrice, packageDiamondForLock, firecrackName, firecrackDesc, singleNumber, singlePrice, singleDiamondForLock);
}
