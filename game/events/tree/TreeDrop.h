#pragma once
#include "engine/scene/Component.h"

class Sprite;
class Tween;

// A coin or an item that springs out of the money tree, bounces on the ground and fades. It is only decoration.
// Speeds and gravity are in half screen heights.
class TreeDrop : public Component {
public:
    // Starts it from `parentPosFix` after a short random wait. Without a sprite's name it is a coin.
    void InitPos(Vec3 parentPosFix, const std::string& spriteName, const std::string& atlas = {});
    void StartMove();
    void DestroySelf() { node().destroy(); }

    void fixedStep(float dt) override;
    static void describe(Description<TreeDrop>& d);

private:
    void bounce();
    void fade();

    Ref<Sprite> SpIcon;
    Ref<Tween> tweenAlpha, tweenPos;
    float fWaitTimeMinBase1000 = 40, fWaitTimeMaxBase1000 = 400;  // milliseconds
    int BegPosOffSetXMin = 0, BegPosOffSetXMax = 0, BegPosOffSetYMin = 0, BegPosOffSetYMax = 0, EndPosOffSetYMin = 0, EndPosOffSetYMax = 0;
    float floor = 0;  // the height of the ground in the parent; each drop lands somewhat below it
    float PowerMax = 0.5f, AngleMax = 15, AngleOffset = 1;
    float GravitySet = -6, GravityOffset = 1, Damping = 0.6f;
    int BounceCount = 3;

    Vec3 direction;                           // of the launch, and of each bounce
    float speed = 0, Gravity = 0, dTime = 0;  // dTime: seconds since the launch or the last bounce
    int tempCount = 0;                        // bounces left
    bool bounceFlag = false;                  // it flies or bounces
    bool changeFlag = false;                  // it has bounced and not yet risen above the ground
};
