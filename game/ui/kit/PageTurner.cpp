#include "game/ui/kit/PageTurner.h"
#include "engine/app/Input.h"
#include "engine/base/Logging.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Fingers.h"
#include "game/ui/UIManager.h"
#include <cmath>

static constexpr float SWIPE_LENGTH = 20;  // units
static constexpr float STEEPEST = 0.6f;    // the share of a swipe's length that may go up or down

void PageTurner::inputStep() {
    if (!listens || UIManager::instance->GetTopPanel() != UIManager::instance->GetContainerPanel(node()))
        return start.reset();
    const Input& input = Input::current();
    if (input.wentDown(Key::A) || input.wentDown(Key::Left))
        previous.call(*this);
    if (input.wentDown(Key::D) || input.wentDown(Key::Right))
        next.call(*this);
    followFinger();
}

void PageTurner::followFinger() {
    const std::vector<Touch>& touches = Input::current().touches();
    if (touches.size() != 1 || touches[0].phase == Touch::Ended)
        return start.reset();  // from one finger to another is no swipe
    const Ref<TouchArea> pressed = Fingers::current().lastPressed();
    if (except && pressed == except)
        return;
    const Vec2 at = Screen::current().toCanvas(touches[0].at);
    if (touches[0].phase == Touch::Began)
        start = at;
    if (!start)
        return;
    const Vec2 way = at - *start;
    if (std::abs(way.x) < SWIPE_LENGTH || std::abs(way.y) >= STEEPEST * std::hypot(way.x, way.y))
        return;
    if (pressed && pressed->is(typeOf<Button>) && Fingers::current().isTapping(touches[0]))
        return;
    logDetail("{}!!!!!{}", way.x < 0 ? "left" : "right", way.x);
    start.reset();
    (way.x < 0 ? next : previous).call(*this);
}

void PageTurner::describe(Description<PageTurner>& d) { FIELDS(d, previous, next, except); }
