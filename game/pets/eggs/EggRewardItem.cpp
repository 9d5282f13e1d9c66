#include "game/pets/eggs/EggRewardItem.h"
#include "engine/base/Text.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/ui/animations/NimSlideScaleAnima.h"

Colour EggRewardItem::colourOf(int itemId) {
    static constexpr Colour QUALITIES[] = {{0.85f, 0.9f, 1}, {0.5f, 1, 0.45f}, {0.4f, 0.75f, 1},
                                           {0.85f, 0.5f, 1}, {1, 0.8f, 0.25f}, {1, 0.4f, 0.35f}};
    return QUALITIES[clamp(ItemManager::instance->GetItem(itemId).quality, 1, int(std::size(QUALITIES))) - 1];
}

void EggRewardItem::created() { anima->callback.add(this, &EggRewardItem::onAnimaEvent); }

void EggRewardItem::BindData(const ItemStack& reward) {
    item = reward;
    const Item& record = ItemManager::instance->GetItem(item.itemId);
    spLogo->setPicture(item.itemId == ItemID::Diamond ? "shop_4" : record.spriteName);
    spBg->setPicture("collect_bg_3");
    glow->colour = colourOf(item.itemId);
    labNum->setText(textOf("x{}", item.count));
    labName->setText(record.name);
    anima->reset();
    node().setLocalScale(0);
    node().setActive(false);
}

void EggRewardItem::setPicture(std::string_view sprite) { spLogo->setPicture(sprite); }

void EggRewardItem::ShowAnima(Vec3 from, Vec3 to, float speed, float accelerate, float delay) {
    node().setLocalPosition(to);
    node().setActive(true);
    anima->timeToShow = delay;
    anima->startPos = from;
    anima->endPos = to;
    anima->startSpeed = speed;
    anima->accelerate = accelerate;
    anima->reset();
    anima->startIntro();
}
void EggRewardItem::onAnimaEvent(NimAnimation&, bool intro, bool finish) {
    if (!intro || finish)
        return;
    effect1->restart();
    effect3->setActive(item.level >= 1);
    if (item.level >= 1)
        effect2->restart();
}

void EggRewardItem::describe(Description<EggRewardItem>& d) {
    FIELDS(d, anima);
    CHILDREN(d, spBg, spLogo, glow, labNum, labName, effect1, effect2, effect3);
}
