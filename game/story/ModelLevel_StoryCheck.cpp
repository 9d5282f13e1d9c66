#include "game/story/ModelLevel_StoryCheck.h"
#include "engine/app/Input.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/AlphaTween.h"
#include "game/core/PlayerUtils.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/shop/gifts/UIBigGiftCome.h"
#include "game/story/Dialogue.h"

static constexpr int GUIDED_LEVEL = 2, SAMPLE_STORY = 20;

Ref<ModelLevel_StoryCheck> ModelLevel_StoryCheck::instance;

static int furthestLevel() { return ModelLevel_ReadDatas::Alldata->lastLevelIndex(); }

static std::string keyOf(int level) { return textOf("ModelLevel_StoryCheck{}", level); }
void ModelLevelStoryMessage::Read() { notShow = PlayerUtils::GetInt(keyOf(levelId)) != 1; }
void ModelLevelStoryMessage::Save() {
    notShow = false;
    PlayerUtils::Save(keyOf(levelId), 1);
}

void ModelLevel_StoryCheck::created() {
    instance = this;
    for (ModelLevelStoryMessage& message : storyMessages)
        message.Read();
    dialogue->ended.add(this, &ModelLevel_StoryCheck::endStory);
}

bool ModelLevel_StoryCheck::PlayStory() {
    for (ModelLevelStoryMessage& message : storyMessages)
        if (message.levelId == furthestLevel() && message.notShow && CheckGameStory(message.storyId)) {
            message.Save();
            return true;
        }
    return false;
}

bool ModelLevel_StoryCheck::CheckGameStory(int juqingIndex) {
    if (!dialogue->tell(juqingIndex))
        return false;
    mask->setActive(true);
    mask->component<AlphaTween>()->restart();
    return true;
}
void ModelLevel_StoryCheck::PlayGame() { CheckGameStory(SAMPLE_STORY); }
void ModelLevel_StoryCheck::PlayRoleDialog(Node& dialog, Node& DelayDialog2, int juqingIndex) {
    dialogue->PlayRoleDialog(dialog, DelayDialog2, juqingIndex);
}
void ModelLevel_StoryCheck::resetStory() { dialogue->resetStory(); }

void ModelLevel_StoryCheck::frameStep(float) {
    if (dialogue->telling() && Input::current().anythingWentDown() && furthestLevel() == GUIDED_LEVEL) {
        dialogue->breakOff();
        endStory();
    }
}
// The map was left in mid-story: it doesn't open into the rest of it.
void ModelLevel_StoryCheck::disabled() {
    if (dialogue && mask) {
        dialogue->breakOff();
        mask->setActive(false);
    }
    if (ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->isInStory = false;  // or the back key would wait for an end that never comes
}

void ModelLevel_StoryCheck::endStory() {
    mask->setActive(false);
    ModelLevel_Gamelevel::self->isInStory = false;
    if (furthestLevel() == GUIDED_LEVEL)
        run(showFreshManGifts());
}
Routine ModelLevel_StoryCheck::showFreshManGifts() {
    AWAIT(nextFrame());
    UIBigGiftCome::welcome();
}

void ModelLevelStoryMessage::describe(Description<ModelLevelStoryMessage>& d) { FIELDS(d, levelId, storyId); }
void ModelLevel_StoryCheck::describe(Description<ModelLevel_StoryCheck>& d) {
    using T = ModelLevel_StoryCheck;
    d.field("message", &T::storyMessages);
    CHILDREN(d, dialogue, mask);
}
