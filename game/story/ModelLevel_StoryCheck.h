#pragma once
#include "engine/scene/Component.h"
#include <vector>
class Dialogue;

// A story that belongs to a level of the map.
struct ModelLevelStoryMessage {
    int levelId = 0, storyId = 0;
    bool notShow = true;  // it was never told
    void Read();
    void Save();
    static void describe(Description<ModelLevelStoryMessage>& d);
};

// The stories of the level map, in its layout as "parts/map_story". Each is told once, when the map opens
// while its level is the furthest reached. That of the second level can be skipped by a touch, and leads
// on to the newcomer's gift.
class ModelLevel_StoryCheck : public Component {
public:
    static Ref<ModelLevel_StoryCheck> instance;

    bool PlayStory();                      // false: none is due. The map's `isInStory` is cleared at its end
    bool CheckGameStory(int juqingIndex);  // tells that story; false if there is none
    void PlayGame();
    void PlayRoleDialog(Node& dialog, Node& DelayDialog2, int juqingIndex);  // see Dialogue
    void resetStory();

    void created() override;
    void disabled() override;
    void frameStep(float) override;
    static void describe(Description<ModelLevel_StoryCheck>& d);

private:
    void endStory();
    Routine showFreshManGifts();
    std::vector<ModelLevelStoryMessage> storyMessages;
    Ref<Dialogue> dialogue;
    Ref<Node> mask;
};
