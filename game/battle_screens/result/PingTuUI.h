#pragma once
#include "engine/scene/Component.h"
class Label;
class Sprite;
struct HeroPuzzle;

// The puzzle on a battle's result screen. It appears as a grey board, and the pieces that the player has drop in one by one.
class PingTuUI : public Component {
public:
    void show(const HeroPuzzle& puzzle);

    static void describe(Description<PingTuUI>& d);

private:
    Routine SPTweenScale(int tweenSPCount);

    Ref<Sprite> background;
    Ref<Label> labMessage, labHero;
    Ref<Node> parts, complete;
};
