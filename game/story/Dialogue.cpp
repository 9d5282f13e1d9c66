#include "game/story/Dialogue.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemID.h"
#include "game/heroes/rules/ChosenHero.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/level_map/rules/StoryDatas.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/animations/NimAnimation.h"

static constexpr float SLIDE = 0.3f, SLID = 0.35f;  // seconds: a box slides, and the wait until it surely has
static constexpr Vec3 LEFT_OF_SCREEN{-800, 0, 0}, RIGHT_OF_SCREEN{800, 0, 0};

void Dialogue::created() {
    npcAnima->callback.add(this, &Dialogue::onAnimaEvent);
    roleAnima->callback.add(this, &Dialogue::onAnimaEvent);
}

// The ninja doesn't talk to herself: the player's hero answers, or her companion if she is the player's.
static HeroId answering(const std::string& icon) {
    const HeroId hero(GameDataManager::getCurrentRoleId()), ninja(ItemID::Role2);
    return icon == "npc_ninja" && hero == ninja ? ChosenHero::beside(ninja) : hero;
}

bool Dialogue::tell(int story) {
    const Row<storyConstruct> told = StoryDatas::current().story(story);
    if (!told)
        return false;
    stroyIndex = story;
    npcWords->setText(told->cons.NPCWords);
    npcIcon->setPicture(told->cons.NPCIcon);
    roleWords->setText(told->HeroWords[0]);
    roleIcon->setPicture(RoleConfig::getRoleShownConfig(answering(told->cons.NPCIcon)).largeLogoName);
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
    ended.call();
}

void Dialogue::PlayRoleDialog(Node& first, Node& second, int story) { run(slideBoxes(&first, &second, story)); }

Routine Dialogue::slideBoxes(Ref<Node> first, Ref<Node> second, int story) {
    const auto slide = [](Node& box, Vec3 to) {
        box.setActive(true);
        PositionTween::begin(box, to, SLIDE);
    };
    const Vec3 firstHome = first->component<PositionTween>()->from, secondHome = second->component<PositionTween>()->from;
    StoryInterface::current().setStoryTime(2 * (StayTime + SLIDE + SLID));
    slide(*first, {});
    AWAIT(seconds(StayTime + SLIDE));
    UIMusicManager::instance->PlayStory(story, false);
    slide(*second, {});
    slide(*first, LEFT_OF_SCREEN);
    AWAIT(seconds(SLID));
    putAway(*first, firstHome);
    AWAIT(seconds(StayTime));
    slide(*second, RIGHT_OF_SCREEN);
    AWAIT(seconds(SLID));
    putAway(*second, secondHome);
}

void Dialogue::putAway(Node& box, Vec3 place) {
    for (Component* part : box.parts())
        if (part->is(typeOf<PositionTween>))
            part->switchOn(false);
    box.setLocalPosition(place);
    box.setActive(false);
}
void Dialogue::resetStory() {
    endRoutines("slideBoxes");
    putAway(npcAnima->node(), LEFT_OF_SCREEN);
    putAway(roleAnima->node(), RIGHT_OF_SCREEN);
}

void Dialogue::describe(Description<Dialogue>& d) {
    using T = Dialogue;
    FIELDS(d, StayTime);
    d.child("npc", &T::npcAnima);
    d.child("npc/talk/wenb", &T::npcWords);
    d.child("npc/Icon", &T::npcIcon);
    d.child("role", &T::roleAnima);
    d.child("role/talk/wenb", &T::roleWords);
    d.child("role/Icon", &T::roleIcon);
}
