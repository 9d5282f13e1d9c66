// How a battle opens, the guide through the first one, and the tap targets.
#include "engine/base/Random.h"
#include "engine/scene/Node.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Tween.h"
#include "game/battle_screens/ArenaSkillVO.h"
#include "game/battle_screens/UIPVEGameRun.h"
#include "game/core/GameEvents.h"
#include "game/facade/NimUIInterface.h"
#include "game/run_screens/qte/BossHitPve.h"
#include "game/run_screens/qte/QTEResultEvent.h"
#include "game/sounds/PVEMusicManager.h"

static constexpr struct {
    const char *speaker, *line;
} words[] = {
    {"woman", "队长，我回不了头了，你快走吧！"},
    {"man", "不，我不会放弃的，相信我，仙子！"},
    {"woman", "我控制不了自己了，你快走！啊！"},
    {"man", "仙子，我一定会救你的，等我！"},
};
static constexpr float BREATH = 0.1f, WARNING = 3;              // seconds
static constexpr int qteLifeStartTime = 1, qteLifeEndTime = 4;  // seconds that a target lives; the second bound is excluded

static float speak(SoundClip voice) {
    PVEMusicManager::instance->PlayEffect(voice);
    return voice.length();
}

void UIPVEGameRun::TeachLogic() {
    const bool isPassedTeach = BattleSetup::hasHeardDialogue();
    teachGroup->setActive(!isPassedTeach);
    run(isPassedTeach ? TeachFinishGameStart() : TeachLogicStart());
}

Routine UIPVEGameRun::TeachLogicStart() {
    btnPause->setActive(false);
    for (std::size_t i = 0; i < std::size(words); ++i) {
        TeachShow(words[i].speaker, words[i].line);
        AWAIT(seconds(speak(PVEMusicManager::instance->pveTeachAudio.at(i)) + BREATH));
    }
    teachGroup->setActive(false);
    btnPause->setActive(isTeachFristEnterPVEUI);
    BattleSetup::setHeardDialogue(true);
    AWAIT(TeachFinishGameStart());
}

void UIPVEGameRun::TeachShow(std::string_view which, std::string_view info) {
    const bool isMan = which == "man";
    if (!isMan && which != "woman")
        return;
    manGroup->setActive(isMan);
    womanGroup->setActive(!isMan);
    (isMan ? manLabel : womanLabel)->setText(info);
}

Routine UIPVEGameRun::TeachFinishGameStart() {
    isOpening = true;
    Warning->setActive(true);
    speak(PVEMusicManager::instance->pveStartWarning);
    AWAIT(seconds(WARNING));
    isOpening = false;
    WarningHide();
    BloodAndBtShow();
    GameEventDispatcher::dispatcherEvent(PVEUIEvent(PVEUIEvent::START));
}

Routine UIPVEGameRun::TeachUseSkill(bool b) {
    AWAIT(seconds(speak(PVEMusicManager::instance->pveTeachPlayerHurt)));
    TeachSkillMask->setActive(b);
    TeachSkillFinger->node().setActive(b);
    TeachSkillHitFinger->setActive(!b);
    isOnTeachSkill = b;
    Role2Skill1->setOwned(true);  // it is lent, like its hero; a lock would say that it can't be used
    TeachSkillFinger->restart();
}

void UIPVEGameRun::TeachSkillFingerToDead() {
    TeachSkillMask->setActive(false);
    TeachSkillFinger->node().setActive(false);
    TeachSkillHitFinger->setActive(true);
    Tween::restartBelow(*TeachSkillHitFinger);
}

void UIPVEGameRun::hideHitFinger() { TeachSkillHitFinger->setActive(false); }

// --- Tap targets ---

void UIPVEGameRun::OnShowQTE(BeginQTE& evt) {
    if (!isBattleLoaded())  // a boss of a run has asked
        return;
    targetAdvice->setActive(missedTarget);
    for (int i = 0; i < evt.index; ++i)
        createQTE(evt.nTag == 0 ? LeftClickPos : RightClickPos, isTeachFristEnterPVEUI ? CallBack_Void() : [this] { CreateFinish(); });
}

void UIPVEGameRun::createQTE(Vec3 position, const CallBack_Void& callBack) {
    const Ref<Node> copy = Templates::current().copy(QTEPrefab, *QTEContainer, false);
    BossHitPve& target = *copy->component<BossHitPve>();
    target.lifeTime = float(Random::current().range(qteLifeStartTime, qteLifeEndTime));
    target.clickCountMax = BattleSetup::QTE_TAPS;
    target.Finger->setActive(!isTeachFristEnterPVEUI);
    copy->setLocalPosition(position);
    copy->setActive(true);
    if (callBack)
        callBack();
}

// The teaching battle waits for the player's taps.
void UIPVEGameRun::CreateFinish() {
    NimUIInterface::instance->setGameRunPause(true, this);
    targetAdvice->setActive(true);
}

void UIPVEGameRun::OnGetQTEResult(QTEResultEvent& evt) {
    if (!isBattleLoaded())
        return;
    NimUIInterface::instance->setGameRunPause(false, this);
    targetAdvice->setActive(false);
    missedTarget = evt.state == BossQTEState::Failed;
    if (evt.state != BossQTEState::Great)
        SendAgainstBoss(evt.state == BossQTEState::Perfect);
}

void UIPVEGameRun::SendAgainstBoss(bool result) { GameEventDispatcher::dispatcherEvent(BossQTEResultEvent(result)); }
