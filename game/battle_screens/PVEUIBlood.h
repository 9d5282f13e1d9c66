#pragma once
#include "engine/scene/Ref.h"

class Label;
class Node;
class Sprite;
template <class T> class Description;

// One blood bar of the battle's display. Its number shows a loss at once, and `progress` drains after it. That takes minutes
// for the last bosses, so a bar may have a second fill in front, `rest`, which shows what is left at once.
struct PVEUIBlood {
    Ref<Node> totalPanel;
    Ref<Sprite> icon, progress, rest;
    Ref<Label> blood;
    int bloodNum = 0, bloodMax = 0;
    float bloodShow = 0, bloodAddToReduce = 0;  // what `progress` shows; how much of that is still to drain

    void fill(int full);
    void SetDate(int demage);
    void BloodReduce(float dt);
    static void describe(Description<PVEUIBlood>& d);

private:
    void showBlood();
};
