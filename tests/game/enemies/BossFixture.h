#pragma once
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/events/rules/QuenthVO.h"
#include "game/runner/Player.h"
#include "game/runner/fight/RunBoss.h"
#include "tests/game/run/LevelFixture.h"

// A level with one of the bosses as the game has it. The test plays the part of the overlay with its tap targets.
struct BossFixture : LevelFixture {
    enum Kind { Toad, Giant, Tree, Elder, RunningElder, Beast, Chest };
    static constexpr int BLOW = 10;  // and up to 9 by chance

    // What the bosses ask of the display and of the holiday activity.
    struct Display : FakeScreens {
        bool warning = false;
        int warnings = 0, shieldOffers = 0, endedCombos = 0, angers = 0, bossHp = 1000, saved = 0;
        float bar = -1;
        std::vector<int> angryAt{600};
        std::vector<BossStepConfig> steps;
        void SetWarning(bool on) override { warnings += warning = on; }
        bool GetWarning() override { return warning; }
        void setToolsIndex(ItemType, int) override { ++shieldOffers; }
        void UpdateComboCount(int count) override { endedCombos += count == 0; }
        void SetBloodPercent(float blood, float) override { bar = blood; }
        int GetCurrentNianBossHp() override { return bossHp; }
        void ChangeNianBossHp(int lost) override { bossHp -= lost; }
        void SaveNianBossHp(int lost) override { saved += lost; }
        int GetBossLevelAttack_(BossAttackType) override { return 40; }
        int GetCurLastBeatHP_() override { return 100; }
        void PlayQuenthBossAngry() override { ++angers; }
        const std::vector<int>* GetCurVecAngryHP_() override { return &angryAt; }
        const std::vector<BossStepConfig>* GetBossStepCfgVO(int) override { return &steps; }
    } display;

    struct Overlay : Component {
        std::vector<int> layouts;  // of all events so far
        bool waits = false;
        void created() override { GameEventDispatcher::addListener(this, &Overlay::begin); }
        void begin(BeginQTE& event);
        static void describe(Description<Overlay>& d);
    };
    Overlay& overlay = *road.add<Overlay>();

    std::string other = "2,5,60";  // of the level's row: the blows that bring the chest's treasures, or the attack that it expects

    BossFixture();
    template <class Boss = RunBoss> Boss& meet(Kind kind) {
        start(kind);
        return static_cast<Boss&>(*hero.boss);
    }
    void callBoss();                                                         // at the start of a run, once the hero is running
    void answer(bool tapped);                                                // ends the quick-time event that waits
    bool playUntil(const std::function<bool()>& done, float seconds = 150);  // taps every target, strikes four times a second, and never dies
    bool won() const { return level.IsCompleted(); }
    float health() const;  // of a forest boss, as the bar above it shows it: from 0 to 1
    Node& fromPool(const char* name);

private:
    void start(Kind kind);
    Kind kind = Toad;
};
