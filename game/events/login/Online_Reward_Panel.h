#pragma once
#include "game/events/rules/OnlineRewardData.h"
#include "game/ui/GameScreen.h"

class Button;
class CentredRow;
class DialogFrame;
class Label;
class Online_Reward_Mananger;
class PriceFace;
class Tween;

// Shows the next online reward and hands it out once its wait is over. The double reward beside it costs diamonds
// or a video and can be taken at any time. The cells are a preview: each claim draws its group again.
class Online_Reward_Panel : public GameScreen<Online_Reward_Panel> {
public:
    static constexpr const char* Name = "Online_Reward_Panel";

    static void Show(Online_Reward_Mananger& manager, int depth);  // below 0: above the top screen
    void RefreshRewards();
    void OnClickNormalRewards();
    void OnClickDoubleRewards();
    void OnClickPlayAndroidVideoBtn();
    void OnClickPlayVideoBtn();
    void OnClose() override;

    void enabled() override;
    void refresh() override;
    void frameStep(float) override;
    static void describe(Description<Online_Reward_Panel>& d);

private:
    void CheckIosHandle();
    void GetRewards(const OnlineRewardData::Group& group);
    void grantDouble();
    void onAndroidVideo(bool watched);
    void onVideo() { onAndroidVideo(true); }

    Ref<Online_Reward_Mananger> manager;
    int claimsShown = 0;  // of the day, before the reward in the cells; its group is drawn once
    Ref<DialogFrame> window;
    Ref<Node> normal, normalRewards, doubleRewards, objDoubleReWard, objAndroidVideoBtn, objIosVideoBtn, objBuyDoubleBtn, hourglass;
    Ref<Button> btnTake;
    Ref<CentredRow> face;
    Ref<Tween> pulse;
    Ref<Label> remainTime;
    Ref<PriceFace> doublePrice;
};
