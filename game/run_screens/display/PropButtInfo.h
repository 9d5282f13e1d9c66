#pragma once
#include "engine/scene/Component.h"
class Label;
class RunButton;
struct PropShopItem;

// A prop on the display of a run: its button, and how many the player has. The cooldown lasts as long as the effect.
class PropButtInfo : public Component {
public:
    int propId = 0;  // 0: the table has no prop for this button
    Ref<RunButton> button;

    void init(const PropShopItem& item);
    void clear();  // hides the button, as this run has no prop for it
    void Refresh();
    void Reset();
    void updateTime(float time);
    void teach();  // pauses the run until the button is tapped; that use is free
    bool isTaught() const { return teaching; }
    void UseProp();  // does nothing without stock, except in a lesson

    static void describe(Description<PropButtInfo>& d);

private:
    void OnClick();
    void endLesson();
    Ref<Label> labName;
    bool teaching = false;
};
