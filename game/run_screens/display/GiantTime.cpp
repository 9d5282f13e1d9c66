#include "game/run_screens/display/GiantTime.h"
#include "engine/scene/Description.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Tween.h"
#include "game/facade/NimUIInterface.h"

void GiantTime::frameStep(float) {
    const float seconds = max(NimUIInterface::gameInterface->GetItemValue(UICurrencyType::Tools2_WudiChange), 0.0f);
    whole = seconds > 0 ? max(whole, seconds) : 0;
    face->setActive(seconds > 0);
    if (seconds == 0)
        return;
    left->setValue(seconds / whole);
    if (const bool ends = seconds < warning; ends != pulse->on()) {
        pulse->rewind();
        pulse->switchOn(ends);
    }
}

void GiantTime::describe(Description<GiantTime>& d) {
    FIELDS(d, warning);
    CHILDREN(d, face, left, pulse);
}
