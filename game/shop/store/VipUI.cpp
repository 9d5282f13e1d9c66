#include "game/shop/store/VipUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "game/facade/DataController.h"
#include "game/shop/ShopUI.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/ui/ObjectMap.h"
#include "game/ui/animations/NimAnimation.h"

void VipUI::reset() {
    const int days = DataController::instance->getVIPDaysRemain();
    labTitle->setText(days < 0 ? textOf("{:g} 元", MoneyOffer::yuan(MoneyOffer::Privilege)) : textOf("剩余 {} 天", days));
    if (days < 0)
        button->clicked.add(&*ShopUI::instance, &ShopUI::OnBuVip);
    else
        button->clicked.remove(&*ShopUI::instance, &ShopUI::OnBuVip);
}
void VipUI::tryShow() { ObjectMap(&node(), node().component<NimAnimation>()).setVisible(true); }

void VipUI::describe(Description<VipUI>& d) { d.child("btnPrivilege", &VipUI::button).child("labPrivilege", &VipUI::labTitle); }
