#include "game/older/heroes/UISlotMachine.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include "game/facade/UIconfig.h"
#include <cmath>

static constexpr float STEPS_A_SECOND = 50, STRIDE = 3, FAST = 2.0f / 3;
static constexpr int ICONS_OF_HERO = 4;

void UISlotMachine::setMiddleName(std::string_view name) { icon1->setPicture(name); }
void UISlotMachine::Reset() {
    isbackturn = false;
    cur_Speed = 0;
    node().parent()->setActive(true);
}
void UISlotMachine::interfaceStep(float dt) {
    if (!Enabel)
        return;
    isbackturn = isbackturn || cur_Speed <= -MaxSpeed;
    cur_Speed += (isbackturn ? BasicspeedUp_Ay : -BasicspeedDown_Ay) * STEPS_A_SECOND * dt;
    Enabel = cur_Speed < 0;
    float home = iconGap;
    for (const Ref<Sprite>& icon : {icon0, icon1, icon2}) {
        float y = Enabel ? icon->node().localPosition().y + STRIDE * std::fmod(cur_Speed, iconGap) : home;
        if (y < -2 * iconGap) {
            y += 3 * iconGap;
            Random& dice = Random::current();
            if (icon != icon1)
                icon->setPicture(UIconfig::skillIcon[dice.range(0, UIconfig::RoleMax)][dice.range(0, ICONS_OF_HERO)]);
            else if (-cur_Speed >= MaxSpeed * FAST)
                icon->setPicture(targetName);
        }
        icon->node().setLocalPosition({0, y, 0});
        home -= iconGap;
    }
    node().parent()->setActive(Enabel);
}

void UISlotMachine::describe(Description<UISlotMachine>& d) {
    FIELDS(d, MaxSpeed, BasicspeedDown_Ay, BasicspeedUp_Ay, iconGap);
    CHILDREN(d, icon0, icon1, icon2);
}
