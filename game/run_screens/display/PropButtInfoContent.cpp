#include "game/run_screens/display/PropButtInfoContent.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/core/GameEvents.h"
#include "game/run_screens/display/PropButtInfo.h"
#include "game/run_screens/display/RunButton.h"
#include "game/run_screens/rules/PropManager.h"
#include <algorithm>

static constexpr float BREATHES = 10;  // seconds
static constexpr std::size_t THIRD = 2;

void PropButtInfoContent::created() { GameEventDispatcher::addListener(this, &PropButtInfoContent::OnEvent_Consume); }

void PropButtInfoContent::bind(bool fights) {
    std::vector<Row<PropShopItem>> offer = PropManager::getInstance().getItems();
    const Row<PropShopItem> doubleAttack = PropManager::getInstance().getPropItem(PropShopItem::DoubleAttack);
    if (fights && doubleAttack && !std::ranges::count(offer, PropShopItem::DoubleAttack, &PropShopItem::id))
        offer.push_back(doubleAttack);
    for (std::size_t i = 0; i < props.size(); ++i)
        i < offer.size() ? props[i]->init(*offer[i]) : props[i]->clear();
}
Ref<PropButtInfo> PropButtInfoContent::buttonOf(int propId) const {
    for (const Ref<PropButtInfo>& prop : props)
        if (prop->propId == propId)
            return prop;
    return nullptr;
}
void PropButtInfoContent::Reset() {
    for (const Ref<PropButtInfo>& prop : props)
        prop->Reset();
    CancelBreath();
}
void PropButtInfoContent::RefreshProps() {
    for (const Ref<PropButtInfo>& prop : props)
        prop->Refresh();
}
void PropButtInfoContent::updateTime(float time) {
    for (const Ref<PropButtInfo>& prop : props)
        prop->updateTime(time);
}
void PropButtInfoContent::ResetShield() {
    if (const Ref<PropButtInfo> shield = buttonOf(PropShopItem::Shield))
        shield->Reset();
}
void PropButtInfoContent::teachOneHitKill() { props.at(THIRD)->teach(); }

// Never the first one, as double coins don't help a hurt hero.
void PropButtInfoContent::ShowBreath() {
    CancelBreath();
    props.at(std::size_t(Random::current().range(1, int(THIRD) + 1)))->button->breathe(true);
    after(BREATHES, &PropButtInfoContent::CancelBreath);
}
void PropButtInfoContent::CancelBreath() {
    cancel(&PropButtInfoContent::CancelBreath);
    for (const Ref<PropButtInfo>& prop : props)
        prop->button->breathe(false);
}
void PropButtInfoContent::breathPropFire(bool remind) { props.at(THIRD)->button->breathe(remind); }

void PropButtInfoContent::describe(Description<PropButtInfoContent>& d) { FIELDS(d, props); }
