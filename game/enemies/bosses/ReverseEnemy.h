#pragma once
#include "game/runner/PlayerShift.h"
#include "game/runner/fight/RunBoss.h"

class ClipPlayer;

// The boss that flees ahead of the hero, changing lanes and turning about to taunt him. It takes no damage: each
// blow knocks a coin out of it, and the blows that the level names knock out the items that he has to collect.
class ReverseEnemy : public RunBoss {
public:
    bool isMaxSpeed = false;  // it pulls away; else it falls back. Its zones say which

    void Logic(float dt) override;
    void Restart() override;
    void Revive() override;
    void OnSwipe(bool isLeft, Point place) override;
    void OnHurt(Point position, bool isLeft);
    void SetEnemyActive();  // the chase and its countdown begin
    void PlayHurt(bool isLeft);
    void PlayRoll();
    void PlayRound();
    void ResetRoundTime();
    void InVisible() { node().setActive(false); }
    void Recyle() { InVisible(); }
    void CreateMysteryBox();       // leaves a rune in the middle lane
    Point RandomPosition() const;  // inside the box that a finger hits
    void hideContact() { normalAttack->setActive(false); }
    void enabled() override;
    static void describe(Description<ReverseEnemy>& d);

private:
    void flee(float dt);
    void changeLane();
    void giveUp();

    // Set in the template
    Ref<Node> normalAttack;
    Ref<ClipPlayer> ani;
    std::string runName, leftHurtName, rightHurtName, rollName, roundName;
    std::string deadEffect;  // from the pool
    float activeDistance = 150;
    float maxSpeed = 100, minSpeed = -100;  // on top of the hero's

    std::vector<int> createItemIndex;  // the numbers of the blows that bring an item
    PlayerShift playerShift;
    int roadIndex = 1, hurtTimer = 0;
    float offset_x = 0;                     // from the middle lane
    float untilChange = 0, untilRound = 0;  // seconds
    bool isEnemyActive = false, isBeaten = false;
};
