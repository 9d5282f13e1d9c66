#pragma once
#include "game/runner/fight/Swiped.h"

class ClipPlayer;
class Model;
struct LevelEnemyAttribute;

// All that the hero, his figure and the screens know of the boss he is fighting. A boss keeps its own state
// and puts itself into `Player::boss`; `RunDirector` then steps it, and the hero tells it of restarts, deaths and revivals.
class RunBoss : public Swiped {
public:
    float slowSpeed = 0.1f;  // of its clips while the player taps the targets of a quick-time event

    virtual void Logic(float dt) = 0;  // each fixed step, also while the run is paused
    virtual void Restart() = 0;        // a new run begins: the fight ends, and cameras and figure are given back
    virtual void Revive() {}           // the hero is back on his feet
    virtual void Account() {}          // the run has ended, won or lost

    virtual void OnSkillHurt() {}
    virtual void OnMustSkillHurt() {}  // the super skill

    // On the roof of the escorted bus: it is brought along with the level's record, and hidden until it drops in
    virtual void mount(const LevelEnemyAttribute&) {}
    virtual void dropIn() {}

    // The holiday boss, against whom the firecracker works
    virtual bool CheckDead() const { return false; }
    virtual float LightingFirecracker() { return 0; }  // returns the seconds for which it burns
    virtual void EndFirecracker() {}

    // Slow motion during a quick-time event
    virtual void SlowCameraAni(float) {}
    virtual bool CheckSpeedSlowDown() const { return false; }
    virtual float GetCurSlowSpeed() const { return 1; }
    virtual void ResumeHeroAction() {}  // a pause has set the hero's clips back to speed 1

    virtual bool CheckTutorialStart() const { return false; }  // its lesson is running, so skills and props wait
    void frameStep(float dt) override;
    static void describe(Description<RunBoss>& d);

protected:
    void playMusic();             // in place of the land's, until the next run
    void flinch() { flash = 1; }  // its figure flashes white
    void keepInView() const;      // leads the run camera by `cameraOffset`, unless the hero has a view of his own
    void leaveView() const;
    void playEntrance() const;             // the run camera sweeps up to it and back, by the clip `entranceView`
    void holdEntrance(bool paused) const;  // each step; a giant ends it
    void stopEntrance() const;             // the camera is back in its place at once
    static ClipPlayer& cameraClips();      // of the run camera

private:
    Ref<Model> figure;
    Vec3 cameraOffset;  // aside, up and back
    std::string entranceView;
    float flash = 0;
};
