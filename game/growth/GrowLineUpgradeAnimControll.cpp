/*
 * Moves the bar of one row from an old level and fill to the new ones, frame by frame. SetStart
 * has to come before SetTarget, which measures the travel between the two and starts the run. From
 * then on animationStep adds to the fill, levelUp celebrates a full bar and holds it for a moment,
 * and finish asks the main panel to refresh the row.
 */
#include "game/growth/GrowLineUpgradeAnimControll.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/ScaleTween.h"
#include "game/growth/GrowLineMainPanel.h"
#include "game/growth/GrowValueObj.h"
#include "game/sounds/UIMusicManager2.h"

static constexpr float CONSTANT_SPEED = 2, FIRST_SPEED = 5, MOST_BRAKE = 4;  // times the travel, a second
static constexpr float BRAKE_STEP = 0.01f;
static constexpr float PAUSE_AT_LEVEL = 0.2f, SHAKE_TIME = 0.5f;  // seconds

GrowValueObj& GrowLineUpgradeAnimControll::row() const { return *node().component<GrowValueObj>(); }

void GrowLineUpgradeAnimControll::SetStart(int startLev, float startProcess) {
    preLevel = startLev;
    preProcess = startProcess;
}

void GrowLineUpgradeAnimControll::SetTarget(int tarLev, float tarProcess) {
    targetLevel = tarLev;
    targetProcess = tarProcess;
    travel = float(targetLevel - preLevel) + targetProcess - preProcess;
    if (travel <= 0)
        return;
    // From level 2 at 0.5 to level 3 at 0 the travel is 0.5 and ends just as the bar is full, so
    // it still counts as one bar and gets the brake.
    const bool withinOneBar = targetLevel == preLevel || (targetLevel == preLevel + 1 && targetProcess == 0);
    brake = withinOneBar ? BRAKE_STEP : 0;
    pause = 0;
    playing = true;
    row().upgradeButton().setActive(false);
}

void GrowLineUpgradeAnimControll::animationStep(float dt) {
    if (!playing || (pause -= dt) > 0)
        return;
    if (preLevel >= targetLevel && preProcess >= targetProcess)
        return finish();
    // With a travel of 0.5 the speed starts near 2.5 bars a second and falls a little each frame.
    // The cap on the brake keeps it at 0.5 or more, so the bar can't stall before its target.
    if (brake > 0)
        brake = min(brake + BRAKE_STEP, MOST_BRAKE * travel);
    preProcess += (brake > 0 ? FIRST_SPEED * travel - brake : CONSTANT_SPEED * travel) * dt;
    if (preLevel == targetLevel)
        preProcess = min(preProcess, targetProcess);
    row().LevelProcess->setValue(preProcess);
    if (preLevel < targetLevel && preProcess >= 1)
        levelUp();
}

void GrowLineUpgradeAnimControll::levelUp() {
    ++preLevel;
    preProcess = 0;
    pause = PAUSE_AT_LEVEL;
    if (const Ref<UIMusicManager2> sounds = UIMusicManager2::instance)
        sounds->PlayEffect(sounds->enchantortrainLevelUpClick);
    // The labels take the new level first, because gainWords below reads the bonus from them.
    row().showLevel(preLevel);
    row().LevelLabel->node().component<ScaleTween>()->restart();
    ShakeGrowValue(row());
    GrowLineMainPanel::instance->ShowCongratulateEffect(row().gainWords());
}

void GrowLineUpgradeAnimControll::ShakeGrowValue(GrowValueObj& row) { row.shake(SHAKE_TIME); }
void GrowLineUpgradeAnimControll::finish() {
    playing = false;
    GrowLineMainPanel::instance->RefreshFightPoint();
    GrowLineMainPanel::instance->RefreshGrowValues(row().type());
}

void GrowLineUpgradeAnimControll::describe(Description<GrowLineUpgradeAnimControll>& d) { d.plain(); }
