#pragma once
#include "engine/scene/Component.h"

class BossHit;
struct BeginQTE;
struct QTEResultEvent;

// Where and when the targets of one quick-time event appear.
struct BossQTEPositionMessage {
    int index = 0;                     // its place in the list, for whoever reads the layout
    std::vector<Ref<Node>> positions;  // empty: the overlay's own markers
    std::vector<float> qteDelayTime;   // seconds, one entry for each target
    static void describe(Description<BossQTEPositionMessage>& d);
};

// The screen side of a boss's quick-time events. BeginQTE opens a set of tap targets; when all have reported,
// BossQTEResultEvent tells the boss whether every one was tapped in time. A player's first few events are guided:
// the boss freezes, and a finger points at targets that never time out.
//
// It follows the run's pause by itself, so no target appears or runs out behind a dialog.
class BossBattleManager : public Component {
public:
    static inline Ref<BossBattleManager> instance;
    static constexpr const char* Teach_Time = "Boss_Battle_Teach_Time";  // saved: events started so far

    float perfectTime = 0.8f, greatTime = 1.6f;  // seconds since a target appeared
    int guidStep = 2;

    void GamePause(bool isPause);
    bool isInQteGuide() const;                // the next event will be guided
    bool isGuided() const { return isGuid; }  // the running one is
    static void ResetTeach();
    void Reset();                     // drops a running event without a result
    Ref<BossHit> nextTarget() const;  // the oldest that awaits its tap; null if there is none

    void created() override;
    void frameStep(float dt) override;
    static void describe(Description<BossBattleManager>& d);

private:
    void OnShowQTE(BeginQTE& event);
    void OnGetQTEResult(QTEResultEvent& event);
    void start(int index);
    void finish();
    void showDueTargets();
    void pointAtNext();
    void showOthers(bool shown);

    // Set in the layout
    std::vector<Ref<Node>> hiddenObjInQTE, qtePossitions;
    std::vector<BossQTEPositionMessage> qteMessages;
    Ref<Node> qteContainer, mGuid, mFinger;

    std::vector<Ref<BossHit>> bossHits;              // as many as the largest layout needs; target i is entry i
    const BossQTEPositionMessage* layout = nullptr;  // of the running event
    std::size_t receivedQTENumber = 0;
    float time = 0;  // since it started
    bool isGuid = false, failed = false, paused = false, runWasPaused = false;
};
