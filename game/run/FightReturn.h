#pragma once
#include "game/run/hero/PlayerPart.h"

class EnemyBase;

// A revival or a super skill takes the enemies around the hero away. Where he only fights, he then hurries through the
// gaps before the next ones, as often as his `returnsToFight` says.
class FightReturn : public PlayerPart {
public:
    static constexpr int ENEMIES = 3;  // so many lie apart: the blows that would have filled their gaps are gone

    float hurry = 5;          // times his speed, at most
    float acceleration = 16;  // of that factor, a second
    void frameStep(float dt) override;
    static void describe(Description<FightReturn>& d);

private:
    struct Next {
        Ref<EnemyBase> enemy;
        float room;  // how far he can run until it sets out; infinite without any
    };
    static Next next();

    Ref<EnemyBase> reached;  // the last one counted
    int left = 0;            // of `returnsToFight`, since then
    float top = 1;           // of the factor, in this gap
};
