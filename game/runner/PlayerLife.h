#pragma once
#include "game/runner/PlayerPart.h"

class Routine;

// How the hero loses hit points, dies, comes back, and how his win is announced.
class PlayerLife : public PlayerPart {
public:
    bool OnHurt(int lostBlood);
    bool OnBusHurt(int lostBlood, bool isDead);
    void Dead(bool isHitWall);
    void Revive();
    void SetGameSuccess();
    void Reset();  // a death under way is forgotten
    static void describe(Description<PlayerLife>& d);

private:
    bool untouchable() const;
    void putAt(Point place);
    void clearEnemies();
    void standUp();
    void resumeCamera();
    Routine ExecuteDeath(bool isHitWall);
    Routine fall(float seconds);
};
