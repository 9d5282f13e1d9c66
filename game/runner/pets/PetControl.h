#pragma once
#include "engine/scene/Component.h"
#include "game/basics/SideValue.h"

class ClipPlayer;

// How a pet that the player hasn't yet waits for the hero on the road.
struct PetRunTutorial {
    float runDistance = 120;     // when he is so near it turns round and runs ahead of him,
    float runSpeed = 70;         // slower than he does
    float delay = 0.6f;          // seconds from when he has caught up until the screens hear of it
    float multiple = 2;          // times its size, until then
    SideFloatValue range{2, 3};  // seconds between two of its poses
    static void describe(Description<PetRunTutorial>& d);
};

// The pet that runs beside the hero: it moves as he does, frolics now and then, and strikes the blow that starts
// its skill. From ReleaseSkill until that blow the world waits and the lanes are locked.
//
// Its lesson: it waits on the road, runs ahead and joins the hero, and then a PickUpEvent announces it to the run's display.
// No pet skill starts before that. Without a run's hero, in a battle, it only plays the clips that its owner starts.
class PetControl : public Component {
public:
    Ref<ClipPlayer> ani;
    std::string selectedName = "select", standName = "stand";

    void Initalization();  // runs, with no skill and no lesson under way
    void AutoFit(int level) { ChangeLevel(level); }
    void ChangeLevel(int level);  // shows that stage, from 1; above the last, the last
    void PauseAnimation();
    void ResumeAnimation();
    void PlayAttack();
    void PlayStand();

    // These don't interrupt its blow.
    void PlayRun();
    void PlayJump() { playMove(jumpName); }
    void PlaySlide() { playMove(drawn(slideName)); }
    void PlayLeft() { playMove(leftName); }
    void PlayRight() { playMove(rightName); }
    void PlayRandom();        // only while it runs
    void PlayBattleAttack();  // the blow, and then it stands

    // With `autoRelease` the skill lasts as long as that of the grown pet. False: not now.
    bool ReleaseSkill(bool ignoreSkillCamera, bool autoRelease, int count, float interval, float duration);

    void InitRunTutorial();   // it has been put on the road
    void ResetRunTutorial();  // poses once more, and waits anew
    bool CheckRunTutorial() const { return lesson != Lesson::None; }
    void announce();          // to the run's display; the next skill waits for the height of the blow, so that it is seen
    static int petIndex();    // of the pet in this run; 0 if the hero came without one
    static void noteFound();  // for the screen after the run

    void fixedStep(float dt) override;
    void disabled() override;
    static void describe(Description<PetControl>& d);

private:
    enum class Lesson { None, OnRoad, Joined };
    struct Pending {
        int id = 0, count = 0;
        float interval = 0, duration = 0;
    };

    static const std::string& drawn(const std::vector<std::string>& names);
    void playMove(const std::string& name);
    bool attacks() const;
    void waitFor(const SideFloatValue& seconds);
    bool waited(float dt);
    void frolic(float dt);
    void strike();
    void awaitHero(float dt);
    void join();
    void takeGrownClips();

    std::string runName = "run", jumpName = "jump", leftName = "left", rightName = "right", attackName = "attack";
    std::vector<std::string> randomRunName, slideName;
    KeyFrame keyFrame;                  // the height of the blow
    SideFloatValue randomTime{5, 10};   // seconds between two frolics
    std::vector<Ref<Node>> changePath;  // its stages
    PetRunTutorial petRunTutorial;

    Lesson lesson = Lesson::None;
    Pending skill;
    bool isTutorial = false;  // the next skill is the first after its lesson
    float waitLeft = 0;       // seconds until it frolics, poses or is announced
};
