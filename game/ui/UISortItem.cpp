#include "game/ui/UISortItem.h"
#include "engine/scene/Description.h"

void UISortItem::created() {
    if (const Ref<Node> row = node().parent())
        sort = row->component<AutoSort>();
}
void UISortItem::enabled() {
    if (sort)
        sort->Sort();
}
void UISortItem::disabled() {
    if (sort)
        sort->Sort();
}
void UISortItem::describe(Description<UISortItem>& d) { d.plain(); }
