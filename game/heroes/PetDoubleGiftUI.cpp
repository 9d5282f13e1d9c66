#include "game/heroes/PetDoubleGiftUI.h"
#include "engine/scene/Description.h"
#include "game/pets/rules/PetManager.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"

void PetDoubleGiftUI::Show() { open(Depth::onTop(GAP))->init(Name, true, MoneyOffer::AllPets, {}, {}); }
bool PetDoubleGiftUI::isGet() const { return PetManager::hasOwnedAllPet(); }
void PetDoubleGiftUI::grantGoods() { Goods::ownAllPets(); }

void PetDoubleGiftUI::describe(Description<PetDoubleGiftUI>& d) { MESSAGES(d, OnContinueClick); }
