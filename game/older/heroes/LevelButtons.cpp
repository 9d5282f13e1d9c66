#include "game/older/heroes/LevelButtons.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/facade/UIconfig.h"
#include "game/ui/kit/GrowthColumns.h"

static constexpr float ABOVE_PRICE = 24, ALONE = 4;  // the height of the buttons' words

void LevelButtons::show(bool atTop, OlderPrice one, OlderPrice all) {
    for (const Ref<Button>& button : {ClicktoTop, btnOne})
        button->setPicture(atTop ? UIconfig::UnAwardsSpriteName : UIconfig::AwardsSpriteName);
    ClicktoAddone->setPicture(atTop ? UIconfig::toTop : UIconfig::UntoTop);
    for (const Ref<Node>& word : {Ref<Node>(&ClicktoAddone->node()), wordAll})
        word->setLocalPosition({0, atTop ? ALONE : ABOVE_PRICE, 0});
    columns->showFullGrown(atTop);
    prices->setActive(!atTop);
    jinbi->setPicture(one.picture());
    cost->setText(textOf("{}", one.amount));
    jinbiAll->setPicture(all.picture());
    costAll->setText(textOf("{}", all.amount));
}

void LevelButtons::describe(Description<LevelButtons>& d) {
    FIELDS(d, columns);
    CHILDREN(d, ClicktoTop, btnOne, ClicktoAddone, wordAll, jinbi, jinbiAll, cost, costAll, prices);
}
