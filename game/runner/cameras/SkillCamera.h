#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"

class ClipPlayer;

// What goes on around a close-up while it shows, such as enemies who appear.
class CloseUpScene : public Component {
public:
    virtual void Logic(float dt) = 0;  // each frame
};

// The close-up when a skill or weapon is picked up: a pooled object named "SkillCamera". Call SetSkillEvent before
// showing it. The hero stands still and his camera waits; at the end it calls back once and returns to the pool.
// Its clips are `animationName` and a number; their events are the messages below.
class SkillCamera : public Component {
public:
    std::string animationName;
    Ref<ClipPlayer> ani;
    Ref<CloseUpScene> enemySquare;  // enemies that it lets appear
    void SetSkillEvent(int animationId, CallBack_Void callback, bool isWeapon, int skillId);
    void SetGamePause(bool pause);
    void Init();

    void ShowEnemey();                          // from now on they appear
    void CallUIEvent();                         // the screens tell what was found
    void PlaySelected() { posesAtEnd = true; }  // the hero strikes his pose so that it ends with the clip
    void ReleaseSkill();                        // the end

    void enabled() override;
    void disabled() override;
    void frameStep(float dt) override;
    static void describe(Description<SkillCamera>& d);

private:
    void StartPlaySelected();
    int id = 0, skillId = 0;
    bool isWeapon = false, startEnemy = false, isPause = false, posesAtEnd = false;
    CallBack_Void skillEvent;
};
