#include "game/shop/packs/UIPackagePet.h"
#include "engine/scene/Description.h"
#include "game/pets/rules/PetManager.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"

void UIPackagePet::Show() { open(Depth::onTop(GAP))->init(Name, true, MoneyOffer::AllPets, "pets", {}); }
bool UIPackagePet::isGet() const { return PetManager::hasOwnedAllPet(); }
void UIPackagePet::grantGoods() { Goods::ownAllPets(); }
void UIPackagePet::describe(Description<UIPackagePet>& d) { d.plain(); }
