#pragma once
#include "game/ui/Listeners.h"
class Sprite;

// Fills or empties a bar, either in a given time or by a fixed amount each frame. The listeners get true when it fills.
class NimPbBarSprite : public Component {
public:
    enum class TYPE { TIME, DELTA };
    std::string TAG;  // free for the screen's use
    Listeners<bool> onStart, onEnd;

    void setSprite(const Ref<Sprite>& sprite) { progress = sprite; }
    // A `fromAmount` below 0 means the current fill.
    void showByTime(float time, float fromAmount, float targetAmount);
    void showByDelta(float delta, float fromAmount, float targetAmount);
    void hideByTime(float time, float fromAmount, float targetAmount);  // time 0: as long as the last one
    void hideByDelta(float delta, float fromAmount, float targetAmount);

    void created() override;
    void animationStep(float dt) override;
    static void describe(Description<NimPbBarSprite>& d);

private:
    void begin(bool show, float from, float to, TYPE type);
    Ref<Sprite> progress;
    float time = 1, delta = 0.02f;
    TYPE mShowType = TYPE::TIME;
    float curAmount = 0, mCurTime = 0, targetAmount = 0, fromAmount = 0;
    bool isIntentToShow = false, moves = false;
};
