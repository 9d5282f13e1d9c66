#include "game/story/ModelLevel_Stroy.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Tween.h"
#include "game/core/GameEvents.h"
#include "game/story/Dialogue.h"
#include <utility>

static constexpr int BOSS_STORY = 1;

void ModelLevel_Stroy::setUp() { dialogue->ended.add(this, &ModelLevel_Stroy::ShowShineWhite); }
void ModelLevel_Stroy::PlayStory() { CheckGameStory(BOSS_STORY); }
void ModelLevel_Stroy::CheckGameStory(int juqingIndex) {
    if (juqingIndex != -1 && !dialogue->tell(juqingIndex))
        ShowShineWhite();  // the run waits for it
}
void ModelLevel_Stroy::ShowShineWhite() { tweenShine->restart(); }
void ModelLevel_Stroy::PlayOnMax() {
    if (std::exchange(fading, true))
        return close();
    GameEventDispatcher::dispatcherEvent(WhiteShineMax());
    tweenShine->playBack();
}

void ModelLevel_Stroy::describe(Description<ModelLevel_Stroy>& d) {
    using T = ModelLevel_Stroy;
    CHILDREN(d, dialogue);
    d.child("white", &T::tweenShine);
    MESSAGES(d, PlayOnMax);
}
