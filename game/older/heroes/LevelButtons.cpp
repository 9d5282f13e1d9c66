#include "game/older/heroes/LevelButtons.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/facade/UIconfig.h"

void LevelButtons::show(bool atTop, OlderPrice one, OlderPrice all) {
    for (const Ref<Button>& button : {ClicktoTop, btnOne})
        button->setPicture(atTop ? UIconfig::UnAwardsSpriteName : UIconfig::AwardsSpriteName);
    ClicktoAddone->setPicture(atTop ? UIconfig::toTop : UIconfig::UntoTop);
    prices->setActive(!atTop);
    jinbi->setPicture(one.picture());
    cost->setText(textOf("{}", one.amount));
    jinbiAll->setPicture(all.picture());
    costAll->setText(textOf("{}", all.amount));
}

void LevelButtons::describe(Description<LevelButtons>& d) { CHILDREN(d, ClicktoTop, btnOne, ClicktoAddone, jinbi, jinbiAll, cost, costAll, prices); }
