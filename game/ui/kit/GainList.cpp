#include "game/ui/kit/GainList.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"

static constexpr float ROW = 64;  // units from one to the next
static constexpr float FLASH_SIZE = 1.6f, FLASH_TIME = 0.4f;

static void fill(Node& row, const GainList::Gain& gain) {
    const bool changes = !gain.next.empty() && gain.next != gain.now;
    row.child("icon")->component<Sprite>()->setPicture(gain.picture);
    row.child("what")->component<Label>()->setText(gain.what);
    row.child("now")->component<Label>()->setText(gain.now.empty() ? "无" : gain.now);
    row.child("next")->setActive(changes);
    row.child("next/value")->component<Label>()->setText(gain.next);
}

void GainList::show(const std::vector<Gain>& gains) {
    std::size_t place = 0;
    for (Node& row : node().children()) {
        row.setActive(place < gains.size());
        if (row.active()) {
            row.setLocalPosition({0, ROW * (float(gains.size() - 1) / 2 - float(place)), 0});
            fill(row, gains[place]);
        }
        ++place;
    }
}
void GainList::flash() {
    for (Node& row : node().children()) {
        Node& value = *row.child("now");
        value.setLocalScale(FLASH_SIZE);
        ScaleTween::begin(value, {1, 1, 1}, FLASH_TIME, Ease::OutBack);
    }
}

void GainList::describe(Description<GainList>& d) { d.plain(); }
