#include "game/pets/eggs/OpenEggShowIcon.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/widgets/AlphaTween.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Sprite.h"

void OpenEggShowIcon::advertise(const std::vector<IconMessages>& others) {
    iconNames = others.empty() ? pets : others;
    startIcon %= int(iconNames.size());
}

void OpenEggShowIcon::PlayIconChange() {
    const IconMessages& entry = iconNames.at(std::size_t(startIcon));
    Sprite& icon = *node().component<Sprite>();
    icon.setPicture(entry.iconName);
    icon.size = entry.size;
    node().component<PositionTween>()->restart();
    node().component<AlphaTween>()->restart();
    const int count = int(iconNames.size());
    startIcon = (startIcon + Random::current().range(1, count)) % count;
}

void IconMessages::describe(Description<IconMessages>& d) { FIELDS(d, iconName, size); }
void OpenEggShowIcon::describe(Description<OpenEggShowIcon>& d) {
    d.field("icon", &OpenEggShowIcon::pets);
    MESSAGES(d, PlayIconChange);
}
