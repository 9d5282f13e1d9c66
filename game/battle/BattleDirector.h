#pragma once
#include "engine/base/Vec.h"
#include "engine/scene/Component.h"
#include <string>

class Model;
class PVECameraFollow;
struct ArenaAttackEvent;
struct ArenaBloodEvent;
struct PVEUIEvent;
enum class EAttackType;

// Where the following camera stands for a while.
struct BattleShot {
    Vec3 offset;        // from its look target
    float looksAt = 0;  // that far above the heroes' feet
    Vec3 drift;         // the offset grows by so much a second, for a while
    static void describe(Description<BattleShot>& d);
};

// Stages a battle without touching its rules: it chooses the camera's shots, cuts to whoever uses a skill, makes the
// boss flash when he is hit, lights up heroes who are revived, and lets the winners cheer.
class BattleDirector : public Component {
public:
    void created() override;
    void frameStep(float dt) override;
    static void describe(Description<BattleDirector>& d);

private:
    const BattleShot& shot() const;
    void OnAttack(ArenaAttackEvent& event);
    void OnBlood(ArenaBloodEvent& event);
    void OnResult(PVEUIEvent& event);
    void showSkill(EAttackType skill);
    void showCut();
    void showHit(int blood);
    void breakHorn();
    void showRevival(int slot);
    void endCloseUp();
    void turnToWinners();
    void cheer();

    Ref<PVECameraFollow> follow;
    Ref<Node> closeUp;  // hidden; holds a camera, which looks back at its origin, and a flare
    Ref<Model> boss;
    Ref<Node> impact;            // the effect of a heavy hit on him
    Ref<Node> horn, hornBreaks;  // he loses one with half of his blood, so a second try shows what the first one did
    BattleShot entrance, turning, fight, leftAttack, rightAttack, victory, defeat;
    std::string revival;  // the template of the effect on a revived hero

    const BattleShot* lastShot = nullptr;
    float age = 0, shotAge = 0;  // seconds since the scene was loaded, and since the present shot began
    bool isWon = false;          // the boss has sunk, so the camera may go where he stood
    float wonSince = 0;          // the scene's age then
};
