#pragma once
#include "engine/scene/Component.h"
#include <vector>
class Label;
class Sprite;
class Tween;
struct G_HealthEvent;

// The upper bar of a run's display: who runs, his lives, and what he has gathered so far. It looks at the
// counters each frame and writes a text only when its number is another one.
class RunCounters : public Component {
public:
    void refresh();  // shows all as it is, without any move

    void setBloods(int blood);
    void RefreshCoin();
    void RefreshKiller();
    void created() override;
    void enabled() override { refresh(); }
    void frameStep(float) override;
    static void describe(Description<RunCounters>& d);

private:
    struct Counter {
        Ref<Label> label;
        Ref<Tween> beat;  // of its picture, when it rises; may be none
        int shown = -1;
        void show(int value, const char* pattern = "{}");
    };
    void OnEvent_Life(G_HealthEvent&);
    void showHit();
    Ref<Sprite> spLogo;
    Ref<Node> lifes;
    Ref<Tween> heartbeat;
    Ref<Label> labCoin, labKiller, labDistance;
    Ref<Tween> coinBeat, killBeat;
    Counter coins, kills, distance;
    int preBlood = -1;
};
