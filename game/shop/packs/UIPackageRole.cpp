#include "game/shop/packs/UIPackageRole.h"
#include "engine/scene/Description.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"

void UIPackageRole::Show() { open(Depth::onTop(GAP))->init(Name, true, MoneyOffer::AllHeroes, "heroes", {}); }
bool UIPackageRole::isGet() const { return RoleConfig::hasOwnedAllRole(); }
void UIPackageRole::grantGoods() { Goods::ownAllHeroes(); }
void UIPackageRole::describe(Description<UIPackageRole>& d) { d.plain(); }
