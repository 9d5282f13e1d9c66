/*
 * Lays the mech's offer over a running game. Show() opens it far above the top panel, enabled()
 * and disabled() take and release the pause, and Refresh() rebuilds the model along with the rest
 * of the package.
 */
#include "game/run_screens/UIBuyInGame.h"
#include "engine/scene/Description.h"
#include "game/core/GameDataManager.h"
#include "game/facade/NimUIInterface.h"
#include "game/sdk/SDKManager.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"

static constexpr int ABOVE = 1000;  // depth over the top panel

void UIBuyInGame::Show(const CallBack_Void_B& callback) { open(Depth::onTop(ABOVE))->init(Name, true, MoneyOffer::Mech, "mech", callback); }

void UIBuyInGame::enabled() {
    UIPackageBase::enabled();
    // The screen names itself as the one who pauses, and must name itself again in disabled() to
    // release that same pause.
    NimUIInterface::instance->setGameRunPause(true, this);
    SDKManager::channel().OnGamePause();
}
void UIBuyInGame::disabled() {
    UIPackageBase::disabled();
    // The screen can be disabled after the interface is gone, and then there is no run to resume.
    if (NimUIInterface::instance)
        NimUIInterface::instance->setGameRunPause(false, this);
}

void UIBuyInGame::Refresh() {
    UIPackageBase::Refresh();
    RefreshModel();
}
void UIBuyInGame::RefreshModel() {
    // The old model goes first, or each refresh would add another one in the same place.
    if (m_objectModel)
        m_objectModel->destroy();
    m_objectModel = NimUIInterface::gameInterface->createMechByRoleID(*m_transformParent, HeroId(GameDataManager::getCurrentRoleId()), true);
    if (m_objectModel)
        m_objectModel->send("PlayStand");
}
// The screen hides before it grants the mech, because its callback boards it, which a paused run refuses.
void UIBuyInGame::grantGoods() {
    hide();
    Goods::ownMech();
}

void UIBuyInGame::describe(Description<UIBuyInGame>& d) { CHILDREN(d, m_transformParent); }
