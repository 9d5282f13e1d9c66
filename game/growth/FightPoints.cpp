/*
 * Keeps a shown and a target number; each animation step moves the first towards the second and
 * redraws the digits. A number that is not higher is set at once.
 */
#include "game/growth/FightPoints.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Grid.h"
#include "engine/widgets/Sprite.h"

static constexpr int FRAMES = 60;  // that a long count takes

void FightPoints::SetFightPoint(int points) {
    now = target = points;
    showDigits();
}

void FightPoints::ShowNewFightPoint(int points) {
    if (points <= now)
        return SetFightPoint(points);
    target = points;
    // From 1000 to 1650 the step is 650 / 60 = 10. The lower bound of 1 keeps a rise below 60
    // moving.
    step = max((target - now) / FRAMES, 1);
}

void FightPoints::animationStep(float) {
    if (now >= target)
        return;
    now = min(now + step, target);
    showDigits();
}

void FightPoints::showDigits() {
    int unit = 1;
    for (int i = 1; i < node().children().count(); ++i)
        unit *= 10;
    bool begun = false;
    for (Node& sprite : node().children()) {
        const int digit = now / unit % 10;
        unit /= 10;
        // Hides leading zeros: with five sprites, 1204 leaves the first dark but shows its inner
        // 0.
        begun = begun || digit > 0;
        sprite.component<Sprite>()->setPicture(textOf("BattlePoints_{}", digit));
        sprite.setActive(begun);
    }
    node().component<Grid>()->layOut();
}

void FightPoints::describe(Description<FightPoints>& d) { d.plain(); }
