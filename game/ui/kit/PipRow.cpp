#include "game/ui/kit/PipRow.h"
#include "engine/scene/Description.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"

static constexpr float POP_SIZE = 2.4f, POP_TIME = 0.45f;

void PipRow::makePips() {
    for (int i = 0; i < count; ++i) {
        Node& pip = *new Node("pip");
        pip.setLocalPosition({step * (float(i) - float(count - 1) / 2), 0, 0});
        pip.add<Sprite>()->size = size;
        pip.setLayer(node().layer());
        pip.setParent(node());
    }
}

void PipRow::setValue(int value, bool celebrate) {
    if (node().children().count() == 0)
        makePips();
    int place = 0;
    for (Node& pip : node().children()) {
        pip.component<Sprite>()->setPicture(place < value ? lit : dark);
        if (celebrate && place >= shown && place < value) {
            pip.setLocalScale(POP_SIZE);
            ScaleTween::begin(pip, {1, 1, 1}, POP_TIME, Ease::OutBack);
        }
        ++place;
    }
    shown = value;
}

void PipRow::describe(Description<PipRow>& d) { FIELDS(d, count, lit, dark, size, step); }
