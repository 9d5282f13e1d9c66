/*
 * Shows the train level and runs its experience bar from the state that was last recorded to the
 * present one. showPresent draws the present state and records it in GrowLineDataManager as the
 * start of the next run, so runToPresent must read the old state before showPresent is called
 * again. animationStep does that only at the end of the run.
 */
#include "game/growth/TrainLevelBar.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/ScaleTween.h"
#include "game/growth/rules/GrowLineDataManager.h"

using Line = GrowLineDataManager;
static constexpr float HURRIES_FROM = 2;  // bars: a longer run takes as long as a single bar

static float presentShare() {
    const int level = Line::instance->GetTrainLevel();
    return level >= Line::TRAIN_ITEM_SIZE ? 1 : float(Line::instance->GetExpNumByLevel(level)) / float(Line::instance->GetExpMaxByLevel(level));
}

void TrainLevelBar::begin(int shownLevel) {
    showPresent();
    // Set beforehand so that showLevel sees no change and the number doesn't bounce on opening.
    level = shownLevel;
    showLevel(level);
}

void TrainLevelBar::showLevel(int value) {
    if (value != level)
        StarNumLabel->node().component<ScaleTween>()->restart();
    level = value;
    StarNumLabel->setText(textOf("{}", level));
}

void TrainLevelBar::showPresent() {
    Line& line = Line::current();
    line.setPrevExpRation();
    line.SetTrainLevelPrev();
    const int now = line.GetTrainLevel();
    RationSprite->setValue(presentShare());
    ExpNumShow->setText(now >= Line::TRAIN_ITEM_SIZE ? "" : textOf("{} / {}", line.GetExpNumByLevel(now), line.GetExpMaxByLevel(now)));
}

void TrainLevelBar::runToPresent() {
    const Line& line = Line::current();
    showLevel(line.GetTrainLevelPrev());
    fill = line.GetPrevExpRation();
    // From level 4 at 0.75 to level 6 at 0.5 there are 2 - 0.75 + 0.5 = 1.75 bars to go. showLevel
    // above has already set level to the old one.
    toGo = float(line.GetTrainLevel() - level) - fill + presentShare();
    fStep = toGo > HURRIES_FROM ? toGo * fExpRationSpeed : fExpRationSpeed;
}

void TrainLevelBar::animationStep(float) {
    if (toGo <= 0)
        return;
    fill += fStep;
    toGo -= fStep;
    if (toGo <= 0) {
        showPresent();
        return showLevel(Line::instance->GetTrainLevel());
    }
    // One level a frame is enough: 30 bars at the default speed make a step of 0.6.
    if (fill >= 1) {
        fill -= 1;
        showLevel(level + 1);
    }
    RationSprite->setValue(fill);
}

void TrainLevelBar::describe(Description<TrainLevelBar>& d) {
    FIELDS(d, fExpRationSpeed);
    CHILDREN(d, StarNumLabel, ExpNumShow, RationSprite);
}
