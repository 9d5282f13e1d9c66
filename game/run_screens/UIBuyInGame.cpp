#include "game/run_screens/UIBuyInGame.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/Payments.h"
#include "game/core/Tips.h"
#include "game/facade/NimUIInterface.h"
#include "game/sdk/SDKManager.h"

static constexpr int ABOVE = 1000;  // the top panel

void UIBuyInGame::Show(const CallBack_Void_B& callback) {
    if (const Ref<UIBuyInGame> screen = open(Depth::onTop(ABOVE)))
        screen->m_callback = callback;
}
void UIBuyInGame::enabled() {
    NimUIInterface::instance->setGameRunPause(true, this);
    SDKManager::channel().OnGamePause();
    labPrice->setText(textOf("只要 {} 元，永久拥有", price));
    RefreshModel();
}
void UIBuyInGame::disabled() {
    if (NimUIInterface::instance)
        NimUIInterface::instance->setGameRunPause(false, this);
}
void UIBuyInGame::RefreshModel() {
    if (m_objectModel)
        m_objectModel->destroy();
    m_objectModel = NimUIInterface::gameInterface->createMechByRoleID(*m_transformParent, HeroId(GameDataManager::getCurrentRoleId()), true);
}

void UIBuyInGame::OnClickBuy() {
    if (!Payments::payMoney(price))
        return Tips::show("支付失败");
    ItemManager::instance->AddItem(MECH, 1);
    Tips::show("恭喜您");
    leave(true);
}
void UIBuyInGame::leave(bool bought) {
    close();
    std::exchange(m_callback, nullptr)(bought);
}

void UIBuyInGame::describe(Description<UIBuyInGame>& d) {
    FIELDS(d, price);
    CHILDREN(d, m_transformParent, labPrice);
    MESSAGES(d, OnClickBuy);
}
