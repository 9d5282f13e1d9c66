#include "game/ui/UIAlertItem.h"
#include "engine/scene/Description.h"
#include "engine/widgets/AlphaTween.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "game/ui/TipIcons.h"
#include "game/ui/UIManager.h"
#include <cmath>

static constexpr float FADES_IN = 0.5f, LEAVES = 0.3f;    // seconds
static constexpr float GAP = 8;                           // between two tips
static constexpr float MAKES_ROOM = 12;                   // per second; a greater value is faster
static constexpr Vec2 MARGIN{96, 28};                     // of the background around the text
static constexpr float LEFT_KEY = -282, RIGHT_KEY = 260;  // where the back key of a page ends, and the key that closes a dialog begins
static constexpr float LIST = 110;                        // A tip that is higher has at least three lines.

void UIAlertItem::showTip(const std::string& tips, float delay, float seconds, Vec3 from, Vec3 to, Vec3 end) {
    phase = Waiting;
    left = delay;
    time = seconds;
    toPos = to;
    endPos = end;
    lifted = 0;
    narrow = 1;
    node().eachBelow<Tween>([](Tween& tween) { tween.stop(); });  // those with which the previous tip disappeared
    body->setLocalPosition({});
    body->setLocalScale(1);
    node().setLocalPosition(from);
    node().component<Widget>()->alpha = 0;
    tipLabel->setText(tips.substr(0, tips.find_last_not_of('\n') + 1));  // lists end every line with a line break, even the last one
    fit();
    node().setActive(true);
}
void UIAlertItem::leave() {
    phase = Up;
    left = 0;
}
void UIAlertItem::fit() {
    const Ref<TipIcons> icons = body->componentBelow<TipIcons>();
    back->size = (icons ? icons->illustrate(*tipLabel) : tipLabel->printed()) + MARGIN;
}
void UIAlertItem::freeCorners() { narrow = min((RIGHT_KEY - LEFT_KEY) / back->size.x, 1.0f); }
float UIAlertItem::top() const { return toPos.y + lifted + back->size.y / 2; }
bool UIAlertItem::isList() const { return back->size.y > LIST; }
float UIAlertItem::distanceTo(const UIAlertItem& below) const { return (back->size.y + below.back->size.y) / 2 + GAP; }

void UIAlertItem::animationStep(float dt) {
    const float step = 1 - std::exp(-MAKES_ROOM * dt), aside = narrow < 1 ? (LEFT_KEY + RIGHT_KEY) / 2 : 0;
    body->setLocalPosition(mix(body->localPosition(), {aside, lifted, 0}, step));
    body->setLocalScale(mix(body->localScale().x, narrow, step));
    left -= dt;
    if (left > 0)
        return;
    if (phase == Waiting) {
        phase = Up;
        left = time;
        UIManager::instance->tipBegins(*this);
        PositionTween::begin(node(), toPos, time / 2);
        AlphaTween::begin(node(), 1, FADES_IN);
    } else if (phase == Up) {
        phase = Leaving;
        left = LEAVES;
        mEvt.call(*this, true);
        PositionTween::begin(node(), endPos, LEAVES);
        AlphaTween::begin(node(), 0, LEAVES);
    } else {
        node().setActive(false);
        mEvt.call(*this, false);
    }
}

void UIAlertItem::describe(Description<UIAlertItem>& d) {
    CHILDREN(d, body);
    d.child("body/text", &UIAlertItem::tipLabel);
    d.child("body/back", &UIAlertItem::back);
}
