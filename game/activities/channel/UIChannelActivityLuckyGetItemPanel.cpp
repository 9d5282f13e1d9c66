#include "game/activities/channel/UIChannelActivityLuckyGetItemPanel.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/activities/channel/LuckyItem.h"
#include "game/activities/channel/UIChannelActivityLuckyPanel.h"
#include "game/activities/rules/ChannelActivityConfig.h"
#include "game/ui/Depth.h"

void UIChannelActivityLuckyGetItemPanel::Show(const LuckyWheelConfig& luckyWheelConfig) {
    if (open(Depth::onTop(10)))
        instance->RefreshPage(luckyWheelConfig);
}

void UIChannelActivityLuckyGetItemPanel::RefreshPage(const LuckyWheelConfig& luckyWheelConfig) {
    isInGame = luckyWheelConfig.isInGame != 0;
    item->show(luckyWheelConfig);
    ItemName->setText(luckyWheelConfig.name);
}

void UIChannelActivityLuckyGetItemPanel::OnClose() {
    close();
    if (UIChannelActivityLuckyPanel::instance)
        UIChannelActivityLuckyPanel::instance->DoGetItemOK(isInGame);
}

void UIChannelActivityLuckyGetItemPanel::describe(Description<UIChannelActivityLuckyGetItemPanel>& d) {
    CHILDREN(d, item, ItemName);
    MESSAGES(d, OnOKClick);
}
