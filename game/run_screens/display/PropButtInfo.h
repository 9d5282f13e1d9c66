#pragma once
#include "engine/scene/Component.h"
class Label;
class RunKey;
struct PropShopItem;

// One prop on a run's display: its key, and how many of it the player has. The key waits for as long as the
// prop acts.
class PropButtInfo : public Component {
public:
    int propId = 0;  // 0: the table has no prop for this key
    Ref<RunKey> key;

    void init(const PropShopItem& item);
    void clear();  // the run has no prop for this key, which hides
    void Refresh();
    void Reset();
    void updateTime(float time);
    void teach();  // holds the run until the key is tapped; that use costs nothing
    bool isTaught() const { return teaching; }
    void UseProp();  // the player has one, or is taught

    static void describe(Description<PropButtInfo>& d);

private:
    void OnClick();
    void endLesson();
    Ref<Label> labName;
    bool teaching = false;
};
