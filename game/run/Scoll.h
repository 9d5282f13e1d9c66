#pragma once
#include "engine/scene/Component.h"
#include "engine/world/World.h"

enum class Gesture;
struct Touch;

// Reads what the player does in a run. A swipe, a tap or a key becomes the hero's gesture for his next fixed
// step. On roads with enemies a finger that slides over them strikes instead: each once, and again whenever
// it turns back over it. The mouse is a finger; two at once say nothing.
//
// Keys: A W S D or the arrows steer; in a fight J or Space strikes. With the setting `run_keys` others start props and skills.
class Scoll : public Component {
public:
    static Ref<Scoll> self;
    float angleValue = 0.7f;  // cosine to the vertical: steeper swipes lead up or down

    // What lies under a pixel; `volume` is null where there is nothing.
    static RayHit GetJumpEnemy(Vec2 pixel);
    static RayHit GetPVEBoss(Vec2 pixel);
    static bool CheckJumpEnemy(Vec2 pixel, Point& hitPoint);               // true for the first press on a piece's enemies
    static void OnEnemyHurt(Node& collider, Point hitPoint, bool isLeft);  // strikes whatever the volume belongs to

    void OnReverseEnemyHurt(Node& collider, Point hitPoint, bool isLeft);  // a blow on the fleeing boss for which the hero doesn't move

    void created() override { self = this; }
    void inputStep() override;
    static void describe(Description<Scoll>& d);

private:
    void readKeys();
    void readDeveloperKeys();
    void readTouch();
    void readBattleTap();
    void GameTouchLogic(const Touch& touch);
    void FingerSlideLogic(Vec2 pixel);
    void steer(Gesture gesture);
    void letGo();

    std::int64_t finger = 0;      // the touch that it follows
    bool isFirstPressed = false;  // the finger is down and has not made a gesture yet
    Vec2 startPoint, lastPoint;   // of the swipe, on the canvas
    bool slides = false;          // `lastSlide` is known
    Vec2 lastSlide, direction;    // where the finger was, and its way at the last strike
    Ref<Node> preJumpEnemy;       // the volume that it struck last
    bool isFingerExit = true;     // it has left that one since
};
