#include "game/ui/PanelRoot.h"
#include "engine/draw/Pictures.h"
#include "engine/scene/Description.h"
#include "engine/widgets/AlphaTween.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/TextureWidget.h"
#include "engine/widgets/TouchArea.h"
#include <climits>

static constexpr float COMES = 0.26f, APPEARS = 0.12f, LEAVES = 0.14f;  // seconds
static constexpr float POPS_FROM = 0.7f, SHRINKS_TO = 0.88f;            // of its size
static constexpr float RISES = 140;                                     // units
static constexpr Vec2 EVERYTHING{4000, 4000};
static constexpr Colour NIGHT{0.024f, 0.051f, 0.141f};  // of the shade
static constexpr int LOWEST = INT_MIN / 2;              // behind everything else on the panel
static constexpr float FIRST_ALPHA = 0.05f;             // not 0, because an invisible widget takes no touches

Node& PanelRoot::window() const {
    const Ref<Node> moving = node().child("window");
    return moving ? *moving : node();
}
void PanelRoot::created() {
    place = window().localPosition();
    if (open)
        return;
    behind = new Node("behind");
    behind->setParent(node());
    behind->add<Widget>()->depth = LOWEST;  // fades everything on this node
    const Ref<TouchArea> touches = behind->add<TouchArea>();
    touches->size = EVERYTHING;
    touches->depth = LOWEST;
    if (shade <= 0 || !Pictures::present())
        return;
    const Ref<TextureWidget> dark = behind->add<TextureWidget>();
    dark->setPicture(&Pictures::current().white());
    dark->colour = NIGHT;
    dark->size = EVERYTHING;
    dark->alpha = shade;
    dark->depth = LOWEST;
}
void PanelRoot::enabled() {
    if (isPage() && Pictures::present())
        Pictures::current().openPage();
    if (motion == Motion::None || motion == Motion::FadeOut) {
        if (isPage())
            cut();
        return;
    }
    Node& moving = window();
    if (behind && shade > 0) {
        behind->component<Widget>()->alpha = FIRST_ALPHA;
        darken();
        newest = this;
    }
    if (!moving.component<Widget>())
        moving.add<Widget>();
    moving.component<Widget>()->alpha = FIRST_ALPHA;
    AlphaTween::begin(moving, 1, APPEARS);
    if (motion == Motion::Pop) {
        moving.setLocalScale(POPS_FROM);
        ScaleTween::begin(moving, {1, 1, 1}, COMES, Ease::OutBack);
    } else if (motion == Motion::Rise) {
        moving.setLocalPosition(place - Vec3{0, RISES, 0});
        PositionTween::begin(moving, place, COMES, Ease::OutCubic);
    }
}
void PanelRoot::cut() {
    if (Canvas::present())
        Canvas::current().cutShades();
    if (newest && newest->node().shown())
        newest->darken();
}
void PanelRoot::darken() {
    float& alpha = behind->component<Widget>()->alpha;
    alpha = Canvas::current().cutsShades() ? 1 : max(alpha, Canvas::current().takeShades() / shade);
    AlphaTween::begin(*behind, 1, COMES);
}
void PanelRoot::leave() {
    if (isPage())
        cut();
    if (motion == Motion::None)
        return;
    if (behind && shade > 0) {
        Widget& dark = *behind->component<Widget>();
        Canvas::current().leaveShade(*behind, {NIGHT.r, NIGHT.g, NIGHT.b, shade * dark.worldAlpha()}, LEAVES);
        dark.alpha = 0;  // It doesn't shrink with the rest.
        if (newest && newest.get() != this && newest->node().shown() && newest->behind->component<Widget>()->alpha < 1)
            newest->darken();
    }
    Canvas::current().leaveImage(node(), LEAVES, motion == Motion::Pop ? SHRINKS_TO : 1);
}

void PanelRoot::describe(Description<PanelRoot>& d) { FIELDS(d, motion, shade, open); }
