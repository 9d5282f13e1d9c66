#include "game/track/pickups/ItemListener.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/basics/Constants.h"
#include "game/runner/ObjectPool.h"

static constexpr const char* NAMES[] = {"MysteryBox", "redfushi", "greendfushi", "cyanfushi", "yellowdfushi", "bluefushi"};

void ItemListener::Initalization() { CreateItem(Random::current().range(0, node().children().count()), Constants::NAME_SCROLL); }

std::string_view ItemListener::GetItemName() const {
    const int draw = Random::current().range(0, 100);
    for (const SkillType& each : skillType)
        if (each.percentage > draw)
            return NAMES[int(each.itemType)];
    return {};
}

void ItemListener::CreateItem(int child, std::string_view name) {
    giveBack();
    if (name.empty())
        name = GetItemName();
    for (Node& point : node().children())
        if (child-- == 0 && !name.empty() && (curItem = ObjectPool::self->getObject(name))) {
            curItem->setParent(point);
            curItem->setLocalPosition({});
            curItem->setLocalTurn({});
            curItem->setLocalScale(1);
            curItem->setActive(true);
        }
}

void ItemListener::enabled() {
    if (!skillType.empty() && ObjectPool::self)
        CreateItem(Random::current().range(0, node().children().count()));
}

void ItemListener::giveBack() {
    if (curItem && curItem->componentAbove<ItemListener>().get() == this)
        ObjectPool::self->addObject(*curItem);
    curItem = nullptr;
}

void ItemListener::SkillType::describe(Description<SkillType>& d) { FIELDS(d, itemType, percentage); }
void ItemListener::describe(Description<ItemListener>& d) {
    d.field("find", &ItemListener::skillType);
    MESSAGES(d, Initalization);
}
