#include "game/ui/TipIcons.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include <algorithm>

static constexpr int FEWEST_ITEMS = 2;
static constexpr std::size_t ONE_COLUMN = 4;    // a list with more lines takes two
static constexpr float ICON = 38, BESIDE = 50;  // an icon's size, and the width that it takes
static constexpr float BETWEEN = 36;            // the two columns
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

TipIcons::Line& TipIcons::lineAt(std::size_t number) {
    while (lines.size() <= number) {
        Node &icon = *new Node("icon"), &words = *new Node("words");
        icon.setParent(node());
        words.setParent(node());
        Line& line = lines.emplace_back(Line{icon.add<Sprite>(), words.add<Label>()});
        line.icon->size = {ICON, ICON};
        line.icon->keepShape = true;
        line.words->pivot = Pivot::Left;
    }
    return lines[number];
}
void TipIcons::place(std::size_t number, const std::string& picture, Vec3 at) {
    Sprite& icon = *lineAt(number).icon;
    icon.node().setActive(!picture.empty());
    icon.setPicture(picture);
    icon.node().setLocalPosition(at);
}

Vec2 TipIcons::illustrate(Label& text) {
    const std::vector<std::string> pictures = picturesFor(text);
    for (const Line& line : lines) {
        line.icon->node().setActive(false);
        line.words->node().setActive(false);
    }
    const bool twoColumns = pictures.size() > ONE_COLUMN;
    text.alpha = twoColumns ? 0 : 1;
    return twoColumns ? inTwoColumns(text, pictures) : inOneColumn(text, pictures);
}

Vec2 TipIcons::inOneColumn(Label& text, const std::vector<std::string>& pictures) {
    const bool listed = !pictures.empty();
    const Vec2 printed = text.printed();
    const float y = text.node().localPosition().y;
    text.align = listed ? Label::Align::Left : Label::Align::AsPivot;
    text.node().setLocalPosition({listed ? (text.room().x - printed.x + BESIDE) / 2 : 0, y, 0});
    for (std::size_t line = 0; line < pictures.size(); ++line) {
        const float below = (0.5f + float(line) * Font::LINE) * text.letterSize;
        place(line, pictures[line], {(ICON - BESIDE - printed.x) / 2, y + printed.y / 2 - below, 0});
    }
    return printed + Vec2{listed ? BESIDE : 0, 0};
}

// A heading has the first line to itself.
Vec2 TipIcons::inTwoColumns(const Label& text, const std::vector<std::string>& pictures) {
    float widest = 0;
    std::size_t count = 0;
    for (const std::string_view words : Parts(text.text(), '\n')) {
        Label& label = *lineAt(count++).words;
        label.letterSize = text.letterSize;
        label.setText(words);
        label.node().setActive(true);
        widest = max(widest, label.printed().x);
    }
    const std::size_t heading = pictures.front() == HEADING_ICON;
    const float cell = BESIDE + widest, width = 2 * cell + BETWEEN, pitch = Font::LINE * text.letterSize;
    const std::size_t rows = heading + (count - heading + 1) / 2;
    for (std::size_t line = 0; line < count; ++line) {
        const std::size_t item = line - heading, row = line < heading ? 0 : heading + item / 2;
        const float left = line < heading ? -(BESIDE + lines[line].words->printed().x) / 2 : item % 2 ? BETWEEN / 2 : -width / 2;
        const float y = (float(rows - 1) / 2 - float(row)) * pitch;
        place(line, pictures[line], {left + ICON / 2, y, 0});
        lines[line].words->node().setLocalPosition({left + BESIDE, y, 0});
    }
    return {width, float(rows) * pitch};
}

void TipIcons::describe(Description<TipIcons>& d) { d.plain(); }
