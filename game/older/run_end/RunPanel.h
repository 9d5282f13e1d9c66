#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"

// The base of the older panels over a paused run: pause, death, settlement and tool shop. Its node "tp" slides to the
// middle when the panel is shown. A button makes it slide out and acts after that; until then further buttons are ignored.
class RunPanel : public AnyScreen {
public:
    void enabled() override;
    static void describe(Description<RunPanel>& d);

protected:
    static constexpr Vec3 LEFT{-750, 0, 0}, RIGHT{750, 0, 0};
    static constexpr int UPGRADE_DEPTH = 1000;

    bool rests() const;  // it slides neither in nor out
    bool leaving() const { return sliding; }
    bool leave(Vec3 to, const CallBack_Void& then = {});  // slides out, then calls `then`; false if it is already leaving
    void openHeroUpgrade();

private:
    void onTweenPositionFinished();

    Ref<Node> tp;
    Vec3 rest;
    bool sliding = false;
    CallBack_Void next;
};
