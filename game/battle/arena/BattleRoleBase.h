#pragma once
#include "engine/base/Vec.h"
#include "game/battle/BattleFigure.h"
#include "game/battle/arena/BattleAttackKeyFrame.h"

// A fighter of a duel. Told to attack, he runs to his target, strikes as often as he was told, and is back at home.
// He takes no damage himself: derived classes say what a hit does, either way.
class BattleRoleBase : public BattleFigure {
public:
    bool isCrit = false;  // his next hit is critical

    virtual void SetModelControl(Node& roleTrans, HeroId hero, std::string_view data, Ref<Node> pet);
    void Attack(int attackCount);
    void PlaySkill(bool isPetSkill);  // his own counts as an attack until finishSkill()
    void finishSkill() { playSkill = isAttackState = false; }
    bool CheckAttackState() const { return isAttackState; }
    void startShake() { shake = 0.5f; }

    virtual void OnHurt() {}                              // a blow of his lands
    virtual bool OnSelfHurt(int, bool) { return false; }  // he loses that much, critically or not; true: he is dead
    virtual void UpdateRateInfo() {}                      // draws whether his next hit is critical
    virtual void OnFinished() {}                          // he is back from an attack

    void created() override;
    void frameStep(float dt) override;
    static void describe(Description<BattleRoleBase>& d);

protected:
    bool isRunning() const { return isAttackState && !startAttack && !playSkill; }

    bool playSkill = false;
    float fTargetScale = 1;

private:
    void shakeCamera(float dt);
    void runUp(float dt);
    void startStrike();
    void strike(float dt);

    float moveSpeed = 100;
    BattleAttackKeyFrame attackKeyFrame;
    Ref<Node> camTransform;
    float shakeAmount = 1.7f, decreaseFactor = 1;

    std::vector<float> keyFrameTimes;
    Point initPosition;
    Vec3 originalPos;  // of the camera
    float shake = 0;   // seconds left
    bool isAttackState = false, startAttack = false;
    int attackCount = 0;  // strikes left
    float curAttackTime = 0;
    std::size_t curAttackIndex = 0;
};
