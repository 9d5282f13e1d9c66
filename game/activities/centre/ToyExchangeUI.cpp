#include "game/activities/centre/ToyExchangeUI.h"
#include "engine/scene/Description.h"
#include "game/sdk/TarnellSDK.h"

void ToyExchangeUI::enabled() {
    exchangeLabel->setActive(TarnellSDK::IsFeldra());
    exchageButton->setActive(!TarnellSDK::IsFeldra());
}
void ToyExchangeUI::OnExchange() { TarnellSDK::openOldRank("", "exchange"); }

void ToyExchangeUI::describe(Description<ToyExchangeUI>& d) {
    CHILDREN(d, exchangeLabel, exchageButton);
    MESSAGES(d, OnExchange);
}
