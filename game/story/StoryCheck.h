#pragma once
#include "engine/scene/Component.h"
class Dialogue;
class MissionCheck;

// The overlay of a run's display that tells and teaches: the story with which a level begins, then its
// mission, and the tips that StoryInterface asks for. Its layout is screens/story/parts/run_story.
class StoryCheck : public Component {
public:
    static inline Ref<StoryCheck> instance;
    enum TutorialType { NoTip = -1, NoteOnly, SwipeTip, AttackTip };

    void CheckGameStory();           // a level's run begins or goes on: the story that waits, then the mission
    bool isGuidAttackEnemy() const;  // the player is being shown how to strike
    void TutorialsCheck(int tutorialType, int index);
    void PlayRoleDialog(Node& dialog, Node& DelayDialog2, int juqingIndex);  // see Dialogue
    void resetStory();

    // Plays an attack tip's stroke again. Each tip's tween ends in one of the three handlers.
    void Tutorial(int index);
    void TutorialTweenOver() { Tutorial(0); }
    void TutorialTweenOver1() { Tutorial(1); }
    void TutorialTweenOver2() { Tutorial(2); }

    void created() override;
    void frameStep(float) override;
    static void describe(Description<StoryCheck>& d);

private:
    void announceMission();
    void addDownloadedTrails();
    void placeAttackTip();
    static void showTrail(Node& tip, bool shown);  // that of the current hero
    Routine delay_(Ref<Node> tip);

    Ref<Dialogue> dialogue;
    Ref<MissionCheck> mission;
    std::vector<Ref<Node>> tips, attacktips;  // in the order of their numbers
    Ref<Node> objNoteTip;
    int tipsIndex = -1;  // the one that is shown
};
