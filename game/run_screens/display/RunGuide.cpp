#include "game/run_screens/display/RunGuide.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Tween.h"
#include "game/core/StrayTaps.h"
#include "game/run_screens/GameRunUI.h"
#include "game/ui/UIManager.h"

static constexpr int OVER_THE_SHADE = 100;  // added to the button's depth; in the layout the shade lies below that, the finger above

static void raise(Node& button, int by) {
    button.eachBelow<Widget>([by](Widget& widget) { widget.depth += by; });
}

void RunGuide::showGuide(int number, std::string_view name) {
    const RunLesson& step = steps.at(std::size_t(number));
    HideGuide();
    if (UIManager::instance->IsShown(GameRunUI::Name))
        GameRunUI::instance->node().setActive(true);  // the one-hit kill's camera may have hidden it, and a paused run never ends that
    taught = step.target;
    raise(*taught, OVER_THE_SHADE);
    labWords->setText(textOf(step.words.c_str(), name));
    rlContent->setActive(true);
    btnDecline->setActive(number == Friend);
    StrayTaps::ignoreOn(*btnDecline);
    Tween::restartBelow(*rlContent);
    lateStep(0);
}
void RunGuide::HideGuide() {
    if (taught)
        raise(*taught, -OVER_THE_SHADE);
    taught = nullptr;
    rlContent->setActive(false);
}

// Each frame, because the button may still be sliding in. The finger points away from the middle of the screen.
void RunGuide::lateStep(float) {
    if (!taught)
        return;
    const Vec2 at = Canvas::current().fromWorld(taught->worldPosition());
    pointer->setLocalPosition({at.x, at.y, 0});
    rlFinger->setLocalScale({at.x > 0 ? -1.0f : 1.0f, 1, 1});
}

void RunLesson::describe(Description<RunLesson>& d) { FIELDS(d, target, words); }
void RunGuide::describe(Description<RunGuide>& d) {
    d.field("step", &RunGuide::steps);
    CHILDREN(d, rlContent);
    d.child("rlContent/btnDecline", &RunGuide::btnDecline);
    d.child("rlContent/pointer", &RunGuide::pointer);
    d.child("rlContent/pointer/rlFinger", &RunGuide::rlFinger);
    d.child("rlContent/plate/labWords", &RunGuide::labWords);
}
