#pragma once
#include "game/runner/fight/RunBoss.h"

class ClipPlayer;
class ClipState;
struct BossQTEResultEvent;

// The base of bosses whom the hero fights in cut scenes with quick-time events. For a scene it borrows the hero's
// figure and replaces the run camera by its own rigs; it keeps all their clips at one speed through slow motion and
// pauses, and gives everything back when the scene, the fight or the run ends.
class QteBoss : public RunBoss {
public:
    void Logic(float dt) final;
    void PauseAnimation();
    void ResumeAnimation();
    void SlowCameraAni(float speed) override;
    bool CheckSpeedSlowDown() const override { return isSpeedSlowDown; }
    float GetCurSlowSpeed() const override { return curSlowSpeed; }
    void ResumeHeroAction() override;
    const std::string& GetPlayerQteName() const { return heroClip; }
    void created() override;
    static void describe(Description<QteBoss>& d);

protected:
    virtual void step(float dt) = 0;  // while the fight runs and the run is not paused
    virtual void failQte() = 0;       // the player has missed a target

    void holdHero();     // his figure takes the seat, and the run camera goes off
    void releaseHero();  // undoes that, and hides every rig
    void playHero(const std::string& clip, float speed = 1);
    Ref<ClipState> playRig(ClipPlayer& rig, std::string_view clip = {});  // shows it; without a name its first clip
    void hideRigs();
    float play(const std::string& clip);  // the boss's own, from its start; returns its length

    Ref<ClipPlayer> ani;
    bool startGame = false;

private:
    void OnQteResult(BossQTEResultEvent& event);
    void endSlowMotion();
    void setClipSpeeds(float speed);

    Ref<Node> seat;  // where the hero stands in a scene
    Ref<Node> rigs;  // its children are the camera rigs
    std::string heroClip;
    float curSlowSpeed = 1, heroSpeed = 1;
    bool isSpeedSlowDown = false, isPause = false, holdsHero = false;
};
