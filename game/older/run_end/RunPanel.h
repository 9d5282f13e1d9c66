#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"

// The base of the older panels that hold a run: pause, death, settlement and tool shop. Its node "tp" glides to the middle
// when it is shown; a button lets it slide away, and what the button asked for follows then. Meanwhile no other counts.
class RunPanel : public AnyScreen {
public:
    void enabled() override;
    static void describe(Description<RunPanel>& d);

protected:
    static constexpr Vec3 LEFT{-750, 0, 0}, RIGHT{750, 0, 0};
    static constexpr int UPGRADE_DEPTH = 1000;

    bool leaving() const { return sliding; }
    bool leave(Vec3 to, const CallBack_Void& then = {});  // false: it is leaving already
    void openHeroUpgrade();

private:
    void onTweenPositionFinished();

    Ref<Node> tp;
    Vec3 rest;
    bool sliding = false;
    CallBack_Void next;
};
