#pragma once
#include "engine/scene/Component.h"
#include <vector>
class Dialogue;
class MissionCheck;

// What lies over the display of a run to tell and to teach: the story with which a level begins, then its
// mission, and the tips that StoryInterface asks for. Its layout is "parts/run_story".
class StoryCheck : public Component {
public:
    static Ref<StoryCheck> instance;

    void CheckGameStory();           // a level's run begins or goes on: the story that waits, then the mission
    bool isGuidAttackEnemy() const;  // the player is being shown how to strike

    void created() override;
    void frameStep(float) override;
    static void describe(Description<StoryCheck>& d);

private:
    void announceMission();
    void TutorialsCheck(int index);
    Ref<Dialogue> dialogue;
    Ref<MissionCheck> mission;
    std::vector<Ref<Node>> tips;  // of the four swipes, in the order of their numbers
    Ref<Node> attackTip, objNoteTip;
    int tipsIndex = -1;  // that is shown
};
