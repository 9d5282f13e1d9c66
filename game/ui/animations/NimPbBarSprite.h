#pragma once
#include "game/ui/Listeners.h"
class Sprite;

// Fills a bar, or empties it, in a time or by so much a frame, and tells when it begins and ends (true: filling).
class NimPbBarSprite : public Component {
public:
    enum class TYPE { TIME, DELTA };
    std::string TAG;  // whatever a screen wants to remember of it
    Listeners<bool> onStart, onEnd;

    void setSprite(const Ref<Sprite>& sprite) { progress = sprite; }
    // From the present fill where `fromAmount` is below 0.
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
