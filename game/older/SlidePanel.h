#pragma once
#include "game/ui/GameScreen.h"
#include <string>

class Label;
class PositionTween;

// The base of the older panels that slide in over another screen and out again. Their buttons work only between the two
// slides. The node "tp" carries the slide, and the wheels and belts below it turn with it.
class SlidePanel : public AnyScreen {
public:
    virtual void FlushAll() {}
    Label& InitLiaze(std::string_view label);  // a hidden copy of that template, for words that rise and fade
    void OnClose() override;

    void enabled() override;
    static void describe(Description<SlidePanel>& d);

protected:
    bool rests() const { return TweenPositionOver; }
    virtual bool mayClose() const { return true; }
    virtual void closed() = 0;  // it has slid out and is hidden: show the screen below again

    void drift(int key, const std::string& words);           // `words` rise and fade
    void driftIfGranted(int key, const std::string& words);  // only in the redraw that follows a grant
    static void backToHeroScreen();
    static void backFromLevelUp();  // the same, but the glow that asks for a level rests
    static void backToRunPanel();

private:
    void startMachinery();
    void onFinishTweenPosition();

    Ref<PositionTween> tp;
    bool TweenPositionOver = false, closeCurrentPanel = false;
};
