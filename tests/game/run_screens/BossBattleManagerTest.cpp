#include "game/run_screens/qte/BossBattleManager.h"
#include "engine/scene/Description.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/core/PlayerUtils.h"
#include "game/run_screens/qte/BossHit.h"
#include "game/run_screens/qte/BossHitPve.h"
#include "tests/game/run_screens/DisplayFixture.h"

namespace {
struct Targets : DisplayFixture {
    struct Boss : Component {
        std::string heard;
        void created() override { GameEventDispatcher::addListener(this, &Boss::hear); }
        void hear(BossQTEResultEvent& event) { heard += event.isSuccess ? "won;" : "lost;"; }
        static void describe(Description<Boss>& d) { d.plain(); }
    };
    Boss& boss = *newNode("boss").add<Boss>();

    Targets() { run(COIN_LEVEL); }
    BossBattleManager& overlay() { return *BossBattleManager::instance; }
    void begin(int layout, bool guided = false) {
        PlayerUtils::Save(BossBattleManager::Teach_Time, guided ? 0 : overlay().guidStep);
        GameEventDispatcher::dispatcherEvent(BeginQTE(layout, 0));
        frames(2);
    }
};
constexpr int ONE = 0, TWO = 1;  // layouts, by their targets
}  // namespace

TEST_CASE_FIXTURE(Targets, "an event is won when every target is tapped in time, and the buttons come back") {
    begin(TWO);
    CHECK_FALSE(seen("btnLeft"));
    const Ref<BossHit> first = overlay().nextTarget();
    tap("target");
    CHECK(first->state == BossQTEState::Perfect);
    seconds(0.5 + overlay().perfectTime);
    CHECK(boss.heard.empty());
    const Ref<BossHit> second = overlay().nextTarget();
    second->OnClickBoss();
    CHECK(second->state == BossQTEState::Great);
    seconds(3);
    CHECK(boss.heard == "won;");
    CHECK(seen("btnLeft"));
}

TEST_CASE_FIXTURE(Targets, "one missed target loses the event") {
    begin(TWO);
    tap("target");
    seconds(4);
    CHECK(boss.heard == "lost;");
}

TEST_CASE_FIXTURE(Targets, "a target doesn't run out in a guided event, nor during a pause") {
    begin(ONE, true);
    seconds(5);
    tap("target");
    seconds(1);
    CHECK(boss.heard == "won;");
    CHECK(overlay().isInQteGuide());  // the second one is guided, too

    begin(ONE);
    NimUIInterface::instance->setGameRunPause(true);
    seconds(5);
    NimUIInterface::instance->setGameRunPause(false);
    frames();
    tap("target");
    seconds(1);
    CHECK(boss.heard == "won;won;");
}

TEST_CASE_FIXTURE(Targets, "a new run drops the event without a result") {
    begin(TWO);
    run(COIN_LEVEL);
    seconds(4);
    CHECK(boss.heard.empty());
    CHECK(seen("btnLeft"));
}

TEST_CASE_FIXTURE(Targets, "the battle's target wants all its taps") {
    const auto show = [&] {
        const Ref<BossHitPve> target = scene.templates.copy("screens/run_screens/parts/boss_hit_pve", display().node())->component<BossHitPve>();
        target->clickCountMax = 2;
        target->OnClickBoss();
        frames();
        return target;
    };
    const Ref<BossHitPve> tapped = show();
    tapped->OnClickBoss();
    CHECK(tapped->state == BossQTEState::Perfect);
    const Ref<BossHitPve> left = show();
    seconds(2);
    CHECK(left);
    seconds(1);
    CHECK_FALSE(left);
}
