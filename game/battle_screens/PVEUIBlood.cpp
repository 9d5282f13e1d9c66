/*
 * Keeps a blood bar whose number drops at once while `progress` follows at a fixed speed. fill()
 * must come first, as it sets the maximum that the fills divide by. After it, `bloodShow -
 * bloodAddToReduce` stays equal to `bloodNum`, apart from rounding.
 */
#include "game/battle_screens/PVEUIBlood.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"

static constexpr float DRAIN = 10'000;  // blood a second

void PVEUIBlood::fill(int full) {
    bloodMax = bloodNum = full;
    bloodShow = float(full);
    bloodAddToReduce = 0;
    progress->fill = 1;
    showBlood();
}

void PVEUIBlood::SetDate(int demage) {
    // A blow takes no more than is left: 500 against 300 counts as 300.
    const int lost = min(demage, bloodNum);
    bloodAddToReduce += float(lost);
    bloodNum -= lost;
    showBlood();
}

void PVEUIBlood::BloodReduce(float dt) {
    if (bloodAddToReduce <= 0)
        return;
    // The last step shrinks to what remains, so the bar stops at the true value.
    const float step = min(bloodAddToReduce, DRAIN * dt);
    bloodShow -= step;
    bloodAddToReduce -= step;
    progress->fill = bloodShow / float(bloodMax);
}

void PVEUIBlood::showBlood() {
    blood->setText(textOf("{}/{}", bloodNum, bloodMax));
    if (rest)
        rest->fill = float(bloodNum) / float(bloodMax);
}

void PVEUIBlood::describe(Description<PVEUIBlood>& d) { FIELDS(d, totalPanel, icon, progress, rest, blood); }
