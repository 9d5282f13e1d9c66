#pragma once
#include "game/runner/PlayerPart.h"

class EnemyBase;

// A revival or a super skill takes the enemies around the hero away. Where he only fights, he then hurries through the
// gaps before the next ones, as often as his `returnsToFight` says. He doesn't where he has to stop for them: he would run past.
class FightReturn : public PlayerPart {
public:
    float hurry = 5;          // times his speed, at most
    float acceleration = 16;  // of that factor, a second
    void frameStep(float dt) override;
    static void describe(Description<FightReturn>& d);

private:
    struct Gap {
        Ref<EnemyBase> enemy;  // behind it; null when nobody else comes, or only from behind, as on an escort
        float room;            // how far he can run until that enemy sets out
    };
    Gap nextGap() const;
    float topFactor(const Gap& gap) const;  // of his speed, in this gap
    float brakingDistance() const;
    void count(const Gap& gap);  // once for each enemy that he has reached
    void end();

    Ref<EnemyBase> reached;  // the last one counted
    int left = 0;            // of `returnsToFight`, since then
    float top = 1;           // of the factor, in this gap
};
