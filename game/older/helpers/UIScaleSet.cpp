#include "game/older/helpers/UIScaleSet.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Description.h"
#include "game/facade/DataController.h"

static constexpr float RATIO_OF_CANVAS = 0.5625f;

void UIScaleSet::started() {
    Vec3 scale = DataController::instance->Is_HairtailScreen ? m_UISize : node().localScale();
    if (float(Screen::current().width()) / float(Screen::current().height()) < RATIO_OF_CANVAS)
        scale.x = m_UISize.x;
    node().setLocalScale(scale);
}

void UIScaleSet::describe(Description<UIScaleSet>& d) { FIELDS(d, m_UISize); }
