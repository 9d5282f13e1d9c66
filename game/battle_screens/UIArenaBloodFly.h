#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"

class Sprite;
class Tween;

// A lost amount of blood in three digit sprites. It swells, flies, fades and destroys itself; the ends of its tweens
// lead from one phase to the next (screens/battle/parts/blood_fly).
class UIArenaBloodFly : public Component {
public:
    // Shows the last three digits of `num`. The callback comes once, when the number appears.
    void Show(int num, bool isSelf, bool playScale, const CallBack_Void& callback);
    void PlayNumScale(int Num);
    void PlayNumFly(int Num);  // below 0: with the digits it has
    void PlayBloodFlyAfterScaleChange() { PlayNumFly(-1); }
    void PlayNumAlphaAfterFly();
    void DestroyAfterShow();
    static void describe(Description<UIArenaBloodFly>& d);

private:
    void showDigits(int number);

    std::vector<Ref<Sprite>> BloodDropSp;  // hundreds first
    Ref<Tween> BloodScale, BloodFly, BloodAlpha;
    CallBack_Void funCallback;
    std::string prevExtra;  // of the digits' sprite names
};
