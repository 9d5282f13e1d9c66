#pragma once
#include "engine/scene/Component.h"
#include "game/core/ItemID.h"
#include "game/events/rules/TreeTools.h"

class Label;
class Tween;

// One of the money tree's three tool buttons, with the animation that the tool plays over the tree.
class ChristmasTool : public Component {
public:
    int ItemID = 0;

    // Spends one. False: the player has none, and the tool shop opens instead.
    bool UseTool(ETreeToolEffectType effType, const std::string& strExtra);
    void showCount();
    void highlight(bool on);
    void playAction();
    void endAction();

    static void describe(Description<ChristmasTool>& d);

private:
    Ref<Label> labNum;
    Ref<Tween> pulse;
    Ref<Node> action;  // its tweens play together; the end of one of them calls the screen's EndPlayTween…
};
