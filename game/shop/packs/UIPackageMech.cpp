#include "game/shop/packs/UIPackageMech.h"
#include "engine/scene/Description.h"
#include "game/facade/NimUIInterface.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/shop/rules/MoneyOffer.h"

void UIPackageMech::Show() { open(Depth::onTop(GAP))->init(Name, false, MoneyOffer::Mech, "mech", {}); }

void UIPackageMech::Refresh() {
    UIPackageBase::Refresh();
    isGet() ? OnClose() : RefreshModel();
}
void UIPackageMech::RefreshModel() {
    if (m_objectModel)
        m_objectModel->destroy();
    m_objectModel = NimUIInterface::gameInterface->createMechByRoleID(*m_transformParent, RolePropertyPanel::GetRoleID(), false);
    if (m_objectModel)
        m_objectModel->send("PlayStand");
}

void UIPackageMech::describe(Description<UIPackageMech>& d) { CHILDREN(d, m_transformParent); }
