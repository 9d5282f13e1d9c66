#include "game/older/heroes/UIUpdateRoleProperty.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/Tips.h"
#include "game/older/Older.h"
#include "game/older/heroes/UIUpdateHero.h"

void UIUpdateRoleProperty::announce(int level, int hitPoints) {
    drift(0, textOf("等级:{}", level + 1));
    drift(1, textOf("最大生命:{}", hitPoints));
    if (level == 1 || level == 2)
        Tips::show("恭喜你，开启新技能!");
}
void UIUpdateRoleProperty::closed() {
    if (UIUpdateHero::instance)
        UIUpdateHero::instance->roleShengji = Older::heroLevel();
    backFromLevelUp();
}

void UIUpdateRoleProperty::describe(Description<UIUpdateRoleProperty>& d) {
    d.message("onBackToUpdatePropertyPanel", &UIUpdateRoleProperty::OnClose);
}
