#include "game/story/Dialogue.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameDataManager.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/level_map/rules/StoryDatas.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/animations/NimAnimation.h"

void Dialogue::created() {
    npcAnima->callback.add(this, &Dialogue::onAnimaEvent);
    roleAnima->callback.add(this, &Dialogue::onAnimaEvent);
}

bool Dialogue::tell(int story) {
    const Row<StoryDataConstruct> told = StoryDatas::current().story(story);
    if (!told)
        return false;
    stroyIndex = story;
    npcWords->setText(told->NPCWords);
    npcIcon->setPicture(told->NPCIcon);
    roleWords->setText(told->answer());
    roleIcon->setPicture(RoleConfig::getRoleShownConfig(HeroId(GameDataManager::getCurrentRoleId())).largeLogoName);
    roleAnima->node().setActive(false);  // of a story before this one
    npcAnima->startIntro();
    return true;
}

void Dialogue::breakOff() {
    stroyIndex = -1;
    for (const Ref<NimAnimation>& box : {npcAnima, roleAnima})
        if (box->node().active() && box->mStatus != AnimaStatus::OUTRO) {
            box->reset();
            box->startOutro();
        }
}

void Dialogue::onAnimaEvent(NimAnimation& box, bool intro, bool finish) {
    if (!telling())
        return;
    const bool npc = &box == npcAnima.get();
    if (intro && !finish)
        UIMusicManager::instance->PlayStory(stroyIndex, npc);
    if (intro || !finish)
        return;
    if (npc)
        return roleAnima->startIntro();
    stroyIndex = -1;
    ended.tell();
}

void Dialogue::describe(Description<Dialogue>& d) {
    using T = Dialogue;
    d.child("npc", &T::npcAnima);
    d.child("npc/talk/wenb", &T::npcWords);
    d.child("npc/Icon", &T::npcIcon);
    d.child("role", &T::roleAnima);
    d.child("role/talk/wenb", &T::roleWords);
    d.child("role/Icon", &T::roleIcon);
}
