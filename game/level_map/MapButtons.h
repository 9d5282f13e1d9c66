#pragma once
#include "engine/scene/Component.h"
#include "game/ads/VideoBadge.h"

class Label;
class PositionTween;
class RedDot;
class Sprite;
class TurnTween;

// The buttons around the map: which of them this edition and its server show, and the red points
// on those behind which something waits.
class MapButtons : public Component {
public:
    Ref<Node> trainGuideObject;      // a finger on the training button, until that is tapped
    bool isLayChristActive = false;  // the layer of the activities is open

    void comeIn();                    // each time the map is entered
    void showTreeButton(bool shown);  // as far as the server allows it
    void UpdateTreeTexture();
    void showSnow(bool shown);  // over the activity layer's buttons
    bool closeActivityLayer();  // false: it wasn't open
    void onVideoWatched() { videoBadge.watched(); }
    void onAndroidVideo(bool watched);
    void refresh();             // what is left of the day, and the red points
    void flyStarsToTraining();  // those that the last level has brought, if any

    void enabled() override;
    static void describe(Description<MapButtons>& d);

private:
    void prepareScreens();
    void CheckIosHandle();
    Routine flyStars();
    void launchStar(const Node& to);
    void HideTrainHintEffect();

    Ref<Node> LayerCentre, LayerActivity;
    Ref<PositionTween> tweenBtnBoss, tweenPosBtnChrist, tweenPosBtnPVE;  // each brings its button in from the side
    Ref<Sprite> BtnChristmas;
    Ref<TurnTween> TweenBtnEnchant;
    Ref<Node> transButtonContent, objPriceCup, ActivityBtnObj, m_objectIsZandry;
    Ref<Node> objIosVideoBtn, objRedPoint, objAndroidVideoBtn, objandroidRedPoint;
    VideoBadge videoBadge;
    Ref<RedDot> signInWaits;
    Ref<Label> lblRedNumTrain, lblRedNumBadge, lblRedNumEnchant;  // each on its red point
    std::vector<Ref<Node>> trainStarObjList;
    Ref<Node> trainAddStarHintLabel;
    std::vector<Ref<Node>> vecSkeletonSnowBtn;
};
