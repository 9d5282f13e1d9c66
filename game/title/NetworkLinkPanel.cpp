#include "game/title/NetworkLinkPanel.h"
#include "engine/scene/Description.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Tips.h"
#include "game/sdk/DeviceServices.h"

static constexpr const char* COINS_GIVEN = "has_gotten_netlink_gold";  // saved
static constexpr int COINS = 500;

void NetworkLinkPanel::enabled() { gift->setActive(PlayerUtils::GetInt(COINS_GIVEN) == 0); }
void NetworkLinkPanel::OnClickSureLink() {
    const bool given = PlayerUtils::GetInt(COINS_GIVEN) != 0;
    if (!given) {
        PlayerUtils::Save(COINS_GIVEN, 1);
        ItemManager::instance->AddItem(ItemID::Coin, COINS);
    }
    Tips::show(given ? "在线奖励金币已经领取" : "恭喜您获得了: 500金币");
    DeviceServices::SetMobileNet(true);
    OnClose();
}
void NetworkLinkPanel::describe(Description<NetworkLinkPanel>& d) {
    CHILDREN(d, gift);
    MESSAGES(d, OnClickSureLink);
}
