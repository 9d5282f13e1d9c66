/*
 * Shows a loss in digit sprites and moves it through its tweens. Show picks the sprite set and
 * enters at the swelling or at the flight. The flight that follows a swelling passes -1, which
 * skips showDigits and so keeps the callback from coming twice.
 */
#include "game/battle_screens/UIArenaBloodFly.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"

void UIArenaBloodFly::Show(int num, bool isSelf, bool playScale, const CallBack_Void& callback) {
    prevExtra = isSelf ? "" : "BattlePoints_";
    funCallback = callback;
    playScale ? PlayNumScale(num) : PlayNumFly(num);
}

void UIArenaBloodFly::showDigits(int number) {
    int place = 1;
    for (std::size_t i = 0; i < BloodDropSp.size(); ++i)
        place *= 10;
    // With three sprites `place` is 1000 here, so 1234 shows as 234 and a negative number counts
    // as 0.
    number = max(number, 0) % place;
    for (const Ref<Sprite>& digit : BloodDropSp) {
        place /= 10;
        digit->setPicture(textOf("{}{}", prevExtra, number / place % 10));
        // Hides leading zeros: for 45 the hundreds are off, while 4 and 5 show.
        digit->node().setActive(number >= place);
    }
    if (funCallback)
        funCallback();
}

void UIArenaBloodFly::PlayNumScale(int Num) {
    showDigits(Num);
    BloodFly->rewind();
    BloodScale->restart();
}

void UIArenaBloodFly::PlayNumFly(int Num) {
    if (Num >= 0)
        showDigits(Num);
    // The fade and the swelling go back to their beginnings, so neither leaves its end state on
    // the flying number.
    BloodAlpha->rewind();
    BloodScale->rewind();
    BloodFly->restart();
}

void UIArenaBloodFly::PlayNumAlphaAfterFly() { BloodAlpha->restart(); }
void UIArenaBloodFly::DestroyAfterShow() { node().destroy(); }

void UIArenaBloodFly::describe(Description<UIArenaBloodFly>& d) {
    FIELDS(d, BloodDropSp, BloodScale, BloodFly, BloodAlpha);
    MESSAGES(d, PlayBloodFlyAfterScaleChange, PlayNumAlphaAfterFly, DestroyAfterShow);
}
