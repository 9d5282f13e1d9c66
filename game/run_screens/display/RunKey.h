#pragma once
#include "engine/widgets/Button.h"
class Shout;
class Tween;

// A key of a run's display, for a skill or a prop: its picture, and the wait until it can be used again. What
// it fires is its owner's matter, who hears every tap, also on a key that waits or is locked.
//
// A swipe that begins on a key steers the hero and fires nothing.
class RunKey : public Button {
public:
    void setIcon(std::string_view picture, std::string_view atlas = {});
    const std::string& icon() const;
    void setLocked(bool locked);  // of a skill, grey: the player doesn't have it

    void wait(float seconds);     // it was fired
    void cutWait(float seconds);  // no longer than that from now on
    void endWait();               // at once, and without the flash that tells of it
    void advance(float dt);       // so much of the wait has passed
    bool waits() const { return left > 0; }

    void pulse();           // something has flown into it
    void breathe(bool on);  // it asks to be used

    void created() override;

    void drag(Vec2 by) override { way = way + by; }
    void click() override;
    static void describe(Description<RunKey>& d);

private:
    void OnPress(bool down);
    void showWait();
    Ref<Sprite> spBackground, spLogo, spTime;
    Ref<Label> labWait;
    Ref<Node> glow, lock;  // a prop has neither
    Ref<Tween> beat, breath;
    Ref<Shout> flash;
    float whole = 0, left = 0;  // seconds of the wait
    int shownSeconds = -1;
    bool locked = false;
    Vec2 way;  // of the finger since it came down
};
