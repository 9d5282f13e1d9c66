#pragma once
#include "engine/scene/Component.h"
#include <vector>
class Label;
class Sprite;
class Tween;
struct G_HealthEvent;

// The upper bar on the display of a run: the hero's portrait and lives, and the run's coins, kills and distance. It
// polls the counters each frame, and rewrites a label only when its number has changed.
class RunCounters : public Component {
public:
    void refresh();  // shows everything at once, without animations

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
        Ref<Tween> beat;  // of its icon, played when the number rises; may be null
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
