#pragma once
#include "engine/scene/Component.h"
#include "game/older/run_end/BoxOpenRateMsg.h"
#include <array>

class Sprite;

// The reward box of the settlement: it drops in, spins up and down, opens, gives one or two gifts and flies away.
class UIBox : public Component {
public:
    using Reward = BoxOpenRateMsg::Reward;

    void StartOpenBox();
    void finish();  // the player leaves early: he gets the gifts unseen

    static std::array<Reward, 2> GetOpenBoxData();  // uses the chests up
    static void SaveRewards(Reward reward);

    void animationStep(float dt) override;
    static void describe(Description<UIBox>& d);

private:
    enum class Phase { Idle, Dropping, SpinningUp, SlowingDown, Opening } phase = Phase::Idle;

    void MysteryDropDownOver();
    void spinUp();
    void OpenBox();
    void PlayBoxAnimation(bool opens);
    void TimeToOpenBox();

    Ref<Node> holder, Gift;  // the first holds the box and its light; the children of the second show the gifts
    Ref<Sprite> Box;
    float rotateAz = 500, rotateMax_Speedz = 2, drop_delayTime = 1;
    float rotateSpeedz = 0, angle = 0;  // degrees a frame, and degrees
};
