#pragma once
#include "game/enemies/forest/ForestBoss.h"

class BossMissile;

// The forest boss who throws volleys of stones from both hands, or sends small planes. A finger breaks both.
class StoneBoss : public ForestBoss {
public:
    enum class Barrage { None, Stones, Planes };

    void Reset() override;
    void InitAttackMode();                 // chooses the next barrage and its size
    void CreatePlaneLogic();               // launches a plane
    bool CheckAllSmallStonesFree() const;  // nothing of his is in the air
    bool IsObjectVisible() const;          // blinks during a warning
    Barrage barrage() const { return attackMode; }
    void Revive() override { recallMissiles(); }  // They flew on while the hero lay there, far ahead of him if the boss runs.
    void disabled() override { recallMissiles(); }
    static void describe(Description<StoneBoss>& d);

private:
    void attack(float dt) override;
    void offerIsOver() override { InitAttackMode(); }
    bool isSpent() const override;
    void windowEnds() override;
    void windowClosed() override { showWarnEffect = true; }
    void cancelAttack() override { handsLeft = 0; }
    void PlayDead() override;

    void recallMissiles();
    void ApplyAttack(float dt);
    void CreateStonesLogic(float dt);
    void ApplyAttackPlane(float dt);
    template <class Missile> Missile& launch(std::string_view name, const Node& from);

    // Set in the template
    std::vector<std::string> attackName;                          // the throw, the launch
    Ref<Node> startLeftTransform, startRightTransform, planePos;  // his hands; the children of the last launch planes
    Vec3 leftRotate, rightRotate;                                 // of a stone's model
    float attackRightKeyFrame = 22, attackLeftKeyFrame = 38, attackTotalFrame = 58;
    int rageHpPercentage = 20;  // below it he sends only planes
    float planeInterval = 0.5f;
    std::string remains;  // from the pool, where he dies

    Barrage attackMode = Barrage::None;
    int inARow = 0;  // barrages of this kind
    int curAttackCount = 0, handsLeft = 0, curPlaneCount = 0, tempPlaneCount = 0, posId = -1;
    float curTime = 0, curAttackTime = 0, curPlaneTime = 0;
    bool showWarnEffect = false, isCameraBack = false;
    bool isSlowly = true, isFirstStone = true;  // the first barrage of each kind is gentle
    std::vector<Vec3> stonesPos;                // where those of one hand will be when they can be struck
    std::vector<Ref<BossMissile>> missiles;
};
