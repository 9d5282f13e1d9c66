#pragma once
#include "engine/scene/Component.h"
#include "game/ads/VideoInstead.h"
#include "game/core/Callback.h"
class PriceTag;
class ReviveGuide;
struct NewDayEvent;

// The ways back to life that the upgrade prompt offers: diamonds, or a video in their place while there is
// one, and a VIP's free revivals of the day. Whichever is taken, the hero rises once.
class ReviveOffer : public Component {
public:
    void ShowAsResurrect(const CallBack_Void& onRevived);  // holds the run, and leads a beginner
    void withdraw();
    void showWays();                                 // the video or the diamonds, as things stand now
    bool waitsForVideo() const { return watching; }  // it was earned if that ends well: don't close

    void dealResurrect();  // for diamonds
    void OnClickFreeResurrect();
    void OnClickPlayAndroidVideoBtn();
    void OnClickPlayVideoBtn();  // on iOS

    void created() override;
    void enabled() override;
    static void describe(Description<ReviveOffer>& d);

private:
    void onNewDay(NewDayEvent&) {  // with free revivals and videos of its own
        enabled();
        showWays();
    }
    bool open() const { return offered && !watching; }
    void showUseFreeResurrect();
    void OnVideo(bool watched);
    void revive();

    Ref<Node> button1, objAndroidVideoBtn, objIosVideoBtn, freeResurrectPanel;
    Ref<PriceTag> price;
    Ref<ReviveGuide> guide;
    CallBack_Void onRevived;
    bool offered = false, watching = false;
    VideoInstead video{IosVideoType::复活界面};
};
