#include "game/ui/TipIcons.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include <algorithm>

static constexpr int FEWEST_ITEMS = 2;
static constexpr float ICON = 38, COLUMN = 50;  // an icon's size, and the width that it takes
static constexpr const char* HEADING_ICON = "gift";

// The icon of the item whose name stands before the count that ends this line; empty if there is none.
static std::string pictureFor(std::string_view line) {
    const std::size_t last = line.find_last_not_of("0123456789 xX");
    if (last == line.npos || line.find_first_of("xX", last) == line.npos)
        return "";
    const Item* best = nullptr;
    for (const Item* item : ItemManager::instance->getItems())
        if (!item->name.empty() && line.substr(0, last + 1).ends_with(item->name) && (!best || item->name.size() > best->name.size()))
            best = item;
    return best ? best->spriteName : "";
}

// A picture for each line, or none at all where the text is no list of items.
static std::vector<std::string> picturesFor(const Label& text) {
    std::vector<std::string> pictures;
    if (!ItemManager::instance || text.text().find('\n') == std::string::npos)
        return pictures;
    for (const std::string_view line : Parts(text.text(), '\n'))
        pictures.push_back(pictureFor(line));
    const bool wraps = text.printed().y > float(pictures.size()) * Font::LINE * text.letterSize;
    if (wraps || std::ssize(pictures) - std::ranges::count(pictures, "") < FEWEST_ITEMS)
        return {};
    if (pictures.front().empty())
        pictures.front() = HEADING_ICON;
    return pictures;
}

Sprite& TipIcons::iconOf(std::size_t line) {
    while (icons.size() <= line) {
        Node& holder = *new Node("icon");
        holder.setParent(node());
        Sprite& icon = *icons.emplace_back(holder.add<Sprite>());
        icon.size = {ICON, ICON};
        icon.keepShape = true;
    }
    return *icons[line];
}

float TipIcons::illustrate(Label& text) {
    const std::vector<std::string> pictures = picturesFor(text);
    const bool listed = !pictures.empty();
    const Vec2 printed = text.printed();
    const float y = text.node().localPosition().y;
    text.align = listed ? Label::Align::Left : Label::Align::AsPivot;
    text.node().setLocalPosition({listed ? (text.room().x - printed.x + COLUMN) / 2 : 0, y, 0});
    for (std::size_t line = 0; line < max(pictures.size(), icons.size()); ++line) {
        Sprite& icon = iconOf(line);
        icon.node().setActive(line < pictures.size() && !pictures[line].empty());
        if (!icon.node().active())
            continue;
        icon.setPicture(pictures[line]);
        const float below = (0.5f + float(line) * Font::LINE) * text.letterSize;
        icon.node().setLocalPosition({(ICON - COLUMN - printed.x) / 2, y + printed.y / 2 - below, 0});
    }
    return listed ? COLUMN : 0;
}

void TipIcons::describe(Description<TipIcons>& d) { d.plain(); }
