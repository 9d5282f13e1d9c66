#include "game/heroes/RoleDoubleGiftUI.h"
#include "engine/scene/Description.h"
#include "game/heroes/PetDoubleGiftUI.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"

void RoleDoubleGiftUI::Show() { open(Depth::onTop(GAP))->init(Name, true, MoneyOffer::AllHeroes, {}, {}); }
bool RoleDoubleGiftUI::isGet() const { return RoleConfig::hasOwnedAllRole(); }
void RoleDoubleGiftUI::grantGoods() { Goods::ownAllHeroes(); }

void RoleDoubleGiftUI::OnContinueClick() {
    hide();
    if (!PetManager::hasOwnedAllPet())
        PetDoubleGiftUI::Show();
}

void RoleDoubleGiftUI::describe(Description<RoleDoubleGiftUI>& d) { MESSAGES(d, OnContinueClick); }
