#include "game/ui/kit/Tabs.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Sprite.h"

static constexpr const char* TAB = "screens/kit/tab";
static constexpr float GAP = 6, DOT_INSET = 12;

void Tabs::created() {
    for (std::size_t i = 0; i < titles.size(); ++i) {
        Node& tab = *Templates::current().copy(TAB, node(), false);
        tab.name = textOf("tab{}", i);
        tab.setLocalPosition({(float(i) - float(titles.size() - 1) / 2) * (tabSize.x + GAP), 0, 0});
        tab.child("dot")->setLocalPosition({tabSize.x / 2 - DOT_INSET, tabSize.y / 2 - DOT_INSET / 2, 0});
        tab.component<Sprite>()->size = tabSize;
        buttons.push_back(tab.component<Button>());
        buttons.back()->setText(titles[i]);
        buttons.back()->clicked.add(this, &Tabs::OnTap);
        tab.setActive(true);
    }
    select(current);
}

void Tabs::select(int index) {
    current = index;
    for (int i = 0; i < int(buttons.size()); ++i)
        tab(i).setPicture(i == current ? "tab_on" : "tab_off");
    for (std::size_t i = 0; i < pages.size(); ++i)
        pages[i]->setActive(int(i) == current);
}

Button& Tabs::tab(int index) const { return *buttons.at(std::size_t(index)); }

void Tabs::OnTap(Button& tapped) {
    for (int i = 0; i < int(buttons.size()); ++i)
        if (&tab(i) == &tapped && i != current) {
            select(i);
            return changed.call(*this);
        }
}

void Tabs::describe(Description<Tabs>& d) { FIELDS(d, titles, pages, tabSize, changed); }
