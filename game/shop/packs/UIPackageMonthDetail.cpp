#include "game/shop/packs/UIPackageMonthDetail.h"
#include "engine/scene/Description.h"

static constexpr int GAP = 1500;

void UIPackageMonthDetail::Show() { open(Depth::onTop(GAP)); }
void UIPackageMonthDetail::describe(Description<UIPackageMonthDetail>& d) { d.plain(); }
