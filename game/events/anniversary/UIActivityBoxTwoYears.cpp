#include "game/events/anniversary/UIActivityBoxTwoYears.h"
#include "engine/scene/Description.h"

void UIActivityBoxTwoYears::Show(int tier) {
    if (open())
        instance->init(tier);
}
void UIActivityBoxTwoYears::init(int tier) {
    m_index = tier;
    Refresh();
}
void UIActivityBoxTwoYears::Refresh() {
    int tier = 0;
    for (Node& contents : tiers->children())
        contents.setActive(tier++ == m_index);
}

void UIActivityBoxTwoYears::describe(Description<UIActivityBoxTwoYears>& d) { CHILDREN(d, tiers); }
