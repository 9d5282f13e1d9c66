#include "game/story/KeyTip.h"
#include "engine/app/Input.h"
#include "engine/scene/Description.h"

void KeyTip::enabled() {
    if (Input::current().touchScreen())
        node().setActive(false);
}
void KeyTip::describe(Description<KeyTip>& d) { d.plain(); }
