#include "game/vip/Extensions.h"
#include "engine/widgets/AlphaTween.h"
#include "engine/widgets/Label.h"

void Extensions::SetColorToYellow(Label& label) {
    label.colour = {1, 1, 0};
    label.node().component<AlphaTween>()->restart();
}
void Extensions::setColorToWhite(Label& label) {
    AlphaTween& blink = *label.node().component<AlphaTween>();
    label.colour = {1, 1, 1};
    blink.rewind();
    blink.stop();
}
