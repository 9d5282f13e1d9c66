#include "game/story/StoryCheck.h"
#include "engine/scene/Description.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/story/Dialogue.h"
#include "game/story/MissionCheck.h"
#include <utility>

static constexpr float TIP_AT_BOSS = 210;  // higher than on the road: he is tall

Ref<StoryCheck> StoryCheck::instance;

void StoryCheck::created() {
    instance = this;
    dialogue->ended.add(this, &StoryCheck::announceMission);
}

void StoryCheck::CheckGameStory() {
    const int story = std::exchange(StoryInterface::current().GameInstructIndex, StoryInterface::NONE);
    if (!dialogue->tell(story) && !dialogue->telling())
        announceMission();
}
void StoryCheck::announceMission() { mission->ShowMissionInfo(); }

bool StoryCheck::isGuidAttackEnemy() const { return objNoteTip->active(); }

void StoryCheck::frameStep(float) {
    if (const int wanted = StoryInterface::current().tipsIndex; wanted != tipsIndex)
        TutorialsCheck(wanted);
}
void StoryCheck::TutorialsCheck(int index) {
    tipsIndex = index;
    for (std::size_t i = 0; i < tips.size(); ++i)
        tips[i]->setActive(int(i) == index);
    const bool attack = index == StoryInterface::Attack, boss = GameDataManager::getVali(G_DataType::Game_Level) == HOLIDAY_BOSS;
    attackTip->setLocalPosition({0, boss ? TIP_AT_BOSS : 0, 0});
    attackTip->setActive(attack);
    objNoteTip->setActive(attack && !boss);
}

void StoryCheck::describe(Description<StoryCheck>& d) {
    using T = StoryCheck;
    CHILDREN(d, dialogue);
    d.child("MissionSystem", &T::mission);
    FIELDS(d, tips);
    CHILDREN(d, attackTip, objNoteTip);
}
