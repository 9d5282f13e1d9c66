#include "game/facade/ItemCount.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/sounds/UIMusicManager2.h"

void ItemCount::created() {
    label = node().component<Label>();
    GameEventDispatcher::addListener(this, &ItemCount::OnChange);
}
void ItemCount::OnChange(ItemCountChangeEvent& event) {
    if (event.itemId != item)
        return;
    refresh();
    if (event.nums > 0 && inPlay())
        UIMusicManager2::PlayArrival(item);
}
void ItemCount::refreshAllBelow(Node& screen) {
    screen.eachBelow<ItemCount>([](ItemCount& counter) {
        if (counter.label)
            counter.refresh();
    });
}
void ItemCount::refresh() {
    if (!item)
        return;
    const int count = ItemManager::instance->count(item);
    std::string text = textOf("{}", count);
    if (most > 0 && count <= most)
        text += textOf("/{}", most);
    else
        for (int place = int(text.size()) - 3; place > 0; place -= 3)
            text.insert(std::size_t(place), ",");
    label->setText(text);
}
void ItemCount::describe(Description<ItemCount>& d) { FIELDS(d, item, most); }
