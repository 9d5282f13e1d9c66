/*
 * Drives a blood bar from a plain number. Reset() fills the bar and sets the full value, then
 * others lower curValue and frameStep() starts a drain towards it.
 */
#include "game/battle_screens/enemyBlood.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/WidthTween.h"
#include <utility>

void enemyBlood::Reset(float Value, int blood_level) {
    // The full width is measured on the first call alone, as later the fill may already be
    // shortened.
    if (std::exchange(startblood, false))
        reginalWidth = blood->size.x;
    // A drain still running would go on shrinking the refilled bar.
    if (const Ref<WidthTween> drain = blood->node().component<WidthTween>())
        drain->stop();
    blood->size.x = reginalWidth;
    enemy_level->node().parent()->setActive(true);
    enemy_level->setText(textOf("{}", blood_level));
    preValue = MaxValue = curValue = Value;
}

void enemyBlood::frameStep(float) {
    if (curValue >= preValue)
        return;
    if (curValue <= 0)
        enemy_level->node().parent()->setActive(false);
    preValue = curValue;
    // With 50 left of 200 and a full width of 100, the fill shrinks to 25. Below zero it ends at
    // 0.
    WidthTween::begin(blood->node(), max(curValue, 0.0f) / MaxValue * reginalWidth, bloodReduceSpeed);
}

void enemyBlood::describe(Description<enemyBlood>& d) {
    CHILDREN(d, blood, enemy_level);
    FIELDS(d, curValue, bloodReduceSpeed);
}
