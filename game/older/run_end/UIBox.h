#pragma once
#include "engine/scene/Component.h"
#include "game/older/run_end/BoxOpenRateMsg.h"
#include <array>

class Sprite;

// The reward box of the settlement: it drops in, spins up and down, opens, gives one or two gifts and flies away.
class UIBox : public Component, public UIBoxConfig {
public:
    using Reward = BoxOpenRateMsg::Reward;
    static inline Ref<UIBox> instance;
    bool Enable = true;  // false holds the spin

    void StartOpenBox();  // draws and grants the gifts
    void MysteryDropDownOver();
    void OpenBox();
    void PlayBoxAnimation(bool opens);
    void TimeToOpenBox();   // shows the gifts, once for each start; called early if the player leaves
    void RefreshOpenBox();  // completes the equipment missions whose conditions are now met
    bool getMissionComplete() const { return missionComplate; }
    void setMissionComplete(bool complete) { missionComplate = complete; }
    const std::vector<Ref<Node>>& getOpen_BoxObj() const { return Open_BoxObj; }  // the gifts of the last opening

    static std::vector<Reward> grantGifts();        // those that the collected chests hold
    static std::array<Reward, 2> GetOpenBoxData();  // spends the collected chests
    static Reward getBoxReward(int goodsId) { return BoxOpenRateMsg::getBoxReward(goodsId); }
    static void SaveRewards(int type, int number);

    void created() override { instance = this; }

    void animationStep(float dt) override;
    static void describe(Description<UIBox>& d);

private:
    enum class Phase { Idle, Dropping, SpinningUp, SlowingDown, Opening } phase = Phase::Idle;

    void spinUp();

    Ref<Node> holder, gifts;  // the first holds the box and its light; the children of the second show the gifts
    Ref<Sprite> Box;
    std::vector<Ref<Node>> Open_BoxObj;
    std::vector<Reward> drawn;
    bool missionComplate = false;
    float rotateAz = 500, rotateMax_Speedz = 2, drop_delayTime = 1;
    float rotateSpeedz = 0, angle = 0;  // degrees a frame, and degrees
};
