#pragma once
#include "engine/data/Table.h"
#include "game/basics/LevelAttribute.h"
#include "game/level_map/rules/LevelEnergy.h"
#include "game/level_map/rules/LevelResult.h"
#include "tests/game/GameFixture.h"

// Plays level after level as a person might who never pays: a few tries at a time, again where it went
// wrong, back to earlier levels when stars or strength are missing, and all coins into what helps.
//
// Everything but the run itself is the game's own: energy, stars, unlocking, rewards, prices. The run is
// a guess made of few numbers: how fast the player decides, how many blows an enemy takes.
class SimulatedPlayer {
public:
    struct Habits {
        int sittings, tries;      // a day; in each sitting at most
        float slowest, quickest;  // seconds for a decision: on the first day, and after long practice
    };
    explicit SimulatedPlayer(const Habits& habits);
    virtual ~SimulatedPlayer() = default;
    void playOneDay(Clock& clock);

    int tries = 0, wins = 0;
    double minutes = 0;  // in runs
protected:
    virtual void spend();        // after each try; here it all goes into the first hero and his weapon
    HeroId hero{ItemID::Role1};  // who runs
    int losses = 0;              // in a row, since he got stronger
private:
    struct Run {
        bool won = false;
        int measure = 0, coins = 0;
        float seconds = 0;
    };
    const LittleLevelData* nextLevel();
    bool tryLevel(const LittleLevelData& level);
    Run run(const GameLevelData& level);
    Run dodge(const GameLevelData& level);
    Run fight(const GameLevelData& level);
    Run defend(GameLevelData level);
    Run chase(GameLevelData level);
    Run boss(const GameLevelData& level);
    float decision() const;
    int lives() const;
    float attack() const;

    const Habits habits;
    const std::vector<GameLevelData> noRuns;
    const std::vector<EnemyAttributeData> noEnemies;
    Table<GameLevelData> runs{"gamelevel", noRuns, &GameLevelData::id};
    Table<EnemyAttributeData> enemies{"EnemyAttribute", noEnemies};
    LevelEnergy energy{5};
    int mostCoins = 0;
    const LittleLevelData* wellPaid = nullptr;  // where he found those
};
