#pragma once
#include "engine/scene/Component.h"
#include <vector>
class HurtVeil;
class Label;
class Sprite;

// The upper bar of a run's display: who runs, his lives, and what he has gathered so far. It looks at the
// counters each frame and writes a text only when its number is another one.
class RunCounters : public Component {
public:
    void created() override;
    void enabled() override;
    void frameStep(float) override;
    static void describe(Description<RunCounters>& d);
private:
    struct Counter {
        Ref<Label> label;
        int shown = -1;
        void show(int value, const char* pattern = "{}");
    };
    void setBloods(int blood, int most);
    Ref<HurtVeil> hurt;
    Ref<Sprite> spLogo;
    Ref<Node> lifes;
    Ref<Label> labCoin, labKiller, labDistance;
    Counter coins, kills, distance;
    std::vector<Ref<Sprite>> hearts;
    int preBlood = -1, mostBlood = -1;
};
