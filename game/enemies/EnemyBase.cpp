#include "game/enemies/EnemyBase.h"
#include "game/enemies/IEnemyCommon.h"
#include "game/run/Player.h"
#include "game/track/ObjectPool.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"

namespace {
class Nothing : public IEnemyCommon {
    void Invisible(Node& enemy) override { if (ObjectPool::self) ObjectPool::self->addObject(enemy); }
    Point GetPlayerPosition() override { return {}; }
    EnemyPause CheckEnemyPause() override { return EnemyPause::Hold; }
    void SetEnemyTransform(Node&, Node&) override {}
    void AttackPlayer(int) override {}
    bool CheckNormalAttackVisible(EnemyBase&) override { return false; }
};
}

IEnemyCommon& EnemyBase::enemyCommon() { static Nothing nothing; return nothing; }
void EnemyBase::Reset(Node&, float, float, bool) { isEnemyDead = isEnemyRecycle = isBulletTarget = isActiveStop = false; }
void EnemyBase::SetEnemyAttribute(int hitpoints, int damage, int shownLevel) { hitpoint = hitpoints; attack = damage; level = shownLevel; }
void EnemyBase::SetEnemyEnumType(int action, int run) { actionType = action; runType = run; }
void EnemyBase::SetState(int state, int) { curState = state; }
void EnemyBase::Recycle() {
    if (isEnemyRecycle)
        return;
    isEnemyRecycle = true;
    enemyCommon().Invisible(node());
    const CallBack_Void clear = clearEnemyInfo;
    clearEnemyInfo = nullptr;
    clear();
}
void EnemyBase::OnSwipe(bool isLeft, Point) {
    if (isEnemyDead)
        return;
    Player::self->attack();
    OnHurt(isLeft);
}

void EnemyBase::describe(Description<EnemyBase>& d) {
    using T = EnemyBase;
    d.field("runName", &T::runName).field("hurtName", &T::hurtName).field("attackName", &T::attackName).field("deadName", &T::deadName)
        .field("activeDistance", &T::activeDistance).field("moveDistance", &T::moveDistance).field("attackDistance", &T::attackDistance)
        .field("backDistance", &T::backDistance).field("backDistanceProtected", &T::backDistanceProtected)
        .field("actionSpeed", &T::actionSpeed).field("runSpeed", &T::runSpeed).field("sightOffset", &T::sightOffset)
        .field("checkAutoAttack", &T::checkAutoAttack).field("model", &T::model).field("normalAttack", &T::normalAttack)
        .field("blood", &T::blood).field("sight", &T::sight).field("animation", &T::animation);
}
