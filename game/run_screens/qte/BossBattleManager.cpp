/*
 * Runs a quick-time event against a boss. BeginQTE starts a layout, frameStep advances its clock
 * and shows each target when its delay has passed, and every target answers with a QTEResultEvent.
 * Once there are as many answers as targets, finish clears the screen and sends a single
 * BossQTEResultEvent. `layout` is set exactly while an event runs, and both the clock and the
 * answers are ignored without it. The first few events are lessons, in which a finger points at
 * the target whose turn it is.
 */
#include "game/run_screens/qte/BossBattleManager.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/PlayerUtils.h"
#include "game/facade/NimUIInterface.h"
#include "game/facade/UI_Game_Interface.h"
#include "game/run_screens/qte/BossHit.h"
#include <utility>

static constexpr int HIDE_OTHERS = 1, SHOW_OTHERS = 2;  // tags of BeginQTE; any other starts an event
static constexpr Vec3 TOWARDS_VIEWER{0, 0, -50};
static constexpr Vec3 FIRST_FINGER{25, -40, 0}, NEXT_FINGER{40, 30, 0};  // from the target

void BossBattleManager::created() {
    instance = this;
    // One pool serves all layouts and is as large as the longest needs: layouts of 3 and 5 targets
    // make 5 copies. So an index into any layout's delays is also valid in bossHits.
    for (const BossQTEPositionMessage& each : qteMessages)
        while (bossHits.size() < each.qteDelayTime.size())
            bossHits.push_back(Templates::current().copy("screens/run_screens/parts/boss_hit", *qteContainer, false)->component<BossHit>());
    GameEventDispatcher::addListener(this, &BossBattleManager::OnShowQTE);
    GameEventDispatcher::addListener(this, &BossBattleManager::OnGetQTEResult);
}

bool BossBattleManager::isInQteGuide() const { return PlayerUtils::GetInt(Teach_Time) < guidStep; }
void BossBattleManager::ResetTeach() { PlayerUtils::Save(Teach_Time, 0); }

void BossBattleManager::showOthers(bool shown) {
    for (const Ref<Node>& other : hiddenObjInQTE)
        other->setActive(shown);
}

void BossBattleManager::Reset() {
    // Stops the clock, and makes OnGetQTEResult drop answers that arrive after the end.
    layout = nullptr;
    mGuid->setActive(false);
    for (const Ref<BossHit>& target : bossHits)
        target->node().setActive(false);
    showOthers(true);
}

void BossBattleManager::OnShowQTE(BeginQTE& event) {
    if (event.nTag == HIDE_OTHERS || event.nTag == SHOW_OTHERS)
        showOthers(event.nTag == SHOW_OTHERS);
    else
        start(event.index);
}

// An event that still runs gives way. One without targets counts as won, or the boss would wait for ever.
void BossBattleManager::start(int index) {
    Reset();
    // Asked before the count goes up. With a guidStep of 2, the events that find 0 and 1 stored
    // are lessons, and the third is not.
    isGuid = isInQteGuide();
    PlayerUtils::Save(Teach_Time, PlayerUtils::GetInt(Teach_Time) + 1);
    NimUIInterface::gameInterface->ControllBossAct(isGuid);
    showOthers(false);
    receivedQTENumber = 0;
    time = 0;
    failed = false;
    // A negative index becomes a huge one in the cast, so this test catches it too. `layout` is
    // still null and `failed` is false here, so finish reports a win.
    if (std::size_t(index) >= qteMessages.size() || qteMessages[std::size_t(index)].qteDelayTime.empty()) {
        logError("quick-time layout {} has no targets", index);
        return finish();
    }
    layout = &qteMessages[std::size_t(index)];
}

void BossBattleManager::frameStep(float dt) {
    // exchange stores the new state and returns the old one, so GamePause runs only on a change.
    // This comes before the test for a layout, so that `paused` is also right for an event that
    // starts later.
    if (const bool runIsPaused = NimUIInterface::instance->getGamePauseState(); std::exchange(runWasPaused, runIsPaused) != runIsPaused)
        GamePause(runIsPaused);
    if (!layout || paused)
        return;
    time += dt;
    showDueTargets();
}

void BossBattleManager::showDueTargets() {
    // A layout without positions of its own uses the shared ones. Either list needs a marker for
    // each delay, as at() throws otherwise.
    const std::vector<Ref<Node>>& markers = layout->positions.empty() ? qtePossitions : layout->positions;
    for (std::size_t i = 0; i < layout->qteDelayTime.size(); ++i) {
        BossHit& target = *bossHits[i];
        if (target.node().active() || time < layout->qteDelayTime[i])
            continue;
        target.node().setLocalPosition(markers.at(i)->localPosition() + TOWARDS_VIEWER);
        target.show(*this, int(i) + 1);
        // In a lesson the target whose turn it is may have been missing when the last answer came,
        // so the finger is placed now.
        pointAtNext();
    }
}

// A target that has not appeared yet gets the finger when it does.
void BossBattleManager::pointAtNext() {
    // Answers are counted, not matched to targets: after two of them the finger goes to the third.
    // The index is in range because the last answer leads to finish and not here.
    BossHit& target = *bossHits[receivedQTENumber];
    if (!isGuid || !target.node().active())
        return;
    mFinger->setLocalPosition(target.node().localPosition() + (receivedQTENumber == 0 ? FIRST_FINGER : NEXT_FINGER));
    target.ChangeToTeach();
    mGuid->setActive(true);
}

Ref<BossHit> BossBattleManager::nextTarget() const {
    // The pool is in the order of the delays, so of several waiting targets the one that comes
    // first in the layout is returned, and null if none waits.
    for (const Ref<BossHit>& target : bossHits)
        if (target->awaitsTap())
            return target;
    return nullptr;
}

void BossBattleManager::OnGetQTEResult(QTEResultEvent& event) {
    if (!layout)
        return;
    // One miss fails the whole event, but the other targets still have to answer before it ends.
    failed = failed || event.state == BossQTEState::Failed;
    ++receivedQTENumber == layout->qteDelayTime.size() ? finish() : pointAtNext();
}

void BossBattleManager::finish() {
    // Cleared before the result goes out, so that a listener which starts the next event at once
    // doesn't have it wiped. Reset leaves `failed` alone, so it can still be read below.
    Reset();
    GameEventDispatcher::dispatcherEvent(BossQTEResultEvent(!failed));
}

void BossBattleManager::GamePause(bool isPause) {
    paused = isPause;
    // Hidden targets need no pause, since frameStep shows none while `paused` is set.
    for (const Ref<BossHit>& target : bossHits)
        if (target->node().active())
            target->pause(isPause);
}

void BossQTEPositionMessage::describe(Description<BossQTEPositionMessage>& d) { FIELDS(d, index, positions, qteDelayTime); }

void BossBattleManager::describe(Description<BossBattleManager>& d) {
    FIELDS(d, perfectTime, greatTime, guidStep, hiddenObjInQTE, qtePossitions, qteMessages, qteContainer, mGuid, mFinger);
}
