#pragma once
#include "engine/widgets/Button.h"
class Shout;
class Tween;

// A button for a skill or a prop, with its icon and cooldown. It fires nothing by itself: every tap goes to its click
// handler, also during the cooldown and while it is locked.
class RunButton : public Button {
public:
    void setIcon(std::string_view picture, std::string_view atlas = {});
    const std::string& icon() const;
    void setLocked(bool locked);  // a skill that the player doesn't have is grey and smaller

    void startCooldown(float seconds);
    void shortenCooldown(float seconds);  // to at most that many from now on
    void endCooldown();                   // at once, without the flash that announces it
    void advanceCooldown(float dt);
    bool isCoolingDown() const { return left > 0; }

    void pulse();           // once, when an icon has flown into it
    void breathe(bool on);  // the icon swells again and again, as a hint to use it

    void created() override;
    static void describe(Description<RunButton>& d);

private:
    void showCooldown();
    Ref<Sprite> spBackground, spLogo, spTime;
    Ref<Label> labCooldown;
    Ref<Node> glow, lock;  // null on a prop
    Ref<Tween> beat, breath;
    Ref<Shout> flash;
    float whole = 0, left = 0;  // seconds of the cooldown
    int shownSeconds = -1;
    bool locked = false;
};
