#include "game/story/StoryCheck.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/AlphaTween.h"
#include "engine/widgets/PositionTween.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/core/RunChoice.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/story/Dialogue.h"
#include "game/story/MissionCheck.h"
#include <utility>

static constexpr float TIP_AT_BOSS = 210;  // higher than on the road: the boss is tall
static constexpr float STROKE_RESTS = 24, STROKE_FROM = 8, STROKE_TO = 380;
static constexpr float STROKE_PAUSE = 0.5f;  // seconds, at each end

// The trails below an attack tip, by hero index.
static constexpr const char* particleName[] = {"trail_water",    "trail_fire",      "trail_wind",     "trail_tu",
                                               "Scratch",        "trail_6(Clone)",  "trail_7(Clone)", "trail_8(Clone)",
                                               "trail_9(Clone)", "trail_10(Clone)", "trail_11(Clone)"};
static constexpr int BUILT_IN_TRAILS = 5, TRAILS = int(std::size(particleName));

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

void StoryCheck::PlayRoleDialog(Node& dialog, Node& DelayDialog2, int juqingIndex) { dialogue->PlayRoleDialog(dialog, DelayDialog2, juqingIndex); }
void StoryCheck::resetStory() { dialogue->resetStory(); }

// --- Tips ---

bool StoryCheck::isGuidAttackEnemy() const { return objNoteTip->active(); }

void StoryCheck::frameStep(float) {
    const int wanted = StoryInterface::current().getTipsShowIndex();
    if (wanted == std::exchange(tipsIndex, wanted))
        return;
    if (wanted >= StoryInterface::SwipeUp && wanted <= StoryInterface::SwipeRight)
        return TutorialsCheck(SwipeTip, wanted);
    if (wanted == StoryInterface::OnlyNote)
        return TutorialsCheck(NoteOnly, wanted);
    if (wanted >= StoryInterface::Attack && wanted < StoryInterface::Attack + int(attacktips.size()))
        return TutorialsCheck(AttackTip, wanted);
    TutorialsCheck(NoTip, wanted);
    objNoteTip->setActive(false);
}

void StoryCheck::TutorialsCheck(int tutorialType, int index) {
    for (std::size_t i = 0; i < tips.size(); ++i)
        tips[i]->setActive(tutorialType == SwipeTip && int(i) == index);
    endRoutines("delay_");
    if (tutorialType == AttackTip) {
        addDownloadedTrails();
        placeAttackTip();
    }
    for (std::size_t i = 0; i < attacktips.size(); ++i) {
        Node& tip = *attacktips[i];
        const bool shown = tutorialType == AttackTip && int(i) + StoryInterface::Attack == index;
        tip.setActive(shown);
        showTrail(tip, shown);
        if (shown)
            Tween::restartBelow(tip);
    }
}

void StoryCheck::placeAttackTip() {
    const bool boss = RunChoice::current().kind == RunChoice::HolidayBoss;
    const float y = boss ? TIP_AT_BOSS : 0;
    PositionTween& stroke = *attacktips.at(0)->component<PositionTween>();
    stroke.node().setLocalPosition({STROKE_RESTS, y, 0});
    stroke.from = {STROKE_FROM, y, 0};
    stroke.to = {STROKE_TO, y, 0};
    objNoteTip->setActive(!boss);
}

void StoryCheck::addDownloadedTrails() {
    Node& tip = *attacktips.at(0);
    for (int hero = BUILT_IN_TRAILS; hero < min(RoleConfig::RoleCount(), TRAILS); ++hero) {
        if (tip.child(particleName[hero]))
            continue;
        const std::string trail = RoleModelManager::current().LoadDownLoadRoleTrail(HeroIndex(hero));
        if (const Ref<Node> copy = trail.empty() ? nullptr : Templates::current().copy(trail, tip, false))
            copy->name = particleName[hero];
    }
}

void StoryCheck::showTrail(Node& tip, bool shown) {
    const int hero = GameDataManager::getCurrentRoleIndex();
    if (const Ref<Node> trail = hero >= 0 && hero < TRAILS ? tip.child(particleName[hero]) : nullptr)
        trail->setActive(shown);
}

void StoryCheck::Tutorial(int index) {
    Node& tip = *attacktips.at(std::size_t(index));
    showTrail(tip, false);
    run(delay_(&tip));
}
Routine StoryCheck::delay_(Ref<Node> tip) {
    AWAIT(seconds(STROKE_PAUSE));
    tip->eachBelow<Tween>([](Tween& tween) { tween.rewind(); });
    AWAIT(seconds(STROKE_PAUSE));
    tip->eachBelow<Tween>([](Tween& tween) { tween.play(); });
    showTrail(*tip, true);
}

void StoryCheck::describe(Description<StoryCheck>& d) {
    FIELDS(d, tips, attacktips);
    CHILDREN(d, dialogue, objNoteTip);
    d.child("MissionSystem", &StoryCheck::mission);
    MESSAGES(d, TutorialTweenOver, TutorialTweenOver1, TutorialTweenOver2);
}
