#pragma once
#include "engine/scene/Node.h"
#include "game/basics/IGameInterface.h"
#include "game/events/rules/TreeTools.h"

class RoadEnemy;

// What all things of a run share: pause, distances, whom enemies aim at, kills, combos and loot.
//
// Which pause test is whose:
//     GameConfig::IsGamePause()                 what moves by itself: obstacles, bombs, bosses, cameras
//     player.CheckGamePause()                   timers and pickups: the super skill's turn doesn't stop them
//     player.CheckGamePauseWithoutPlayerDead()  what goes on after his death: enemies, pets
//     player.CheckGameUIPause()                 clips and particles: the screens alone
struct GameConfig {
    struct Interface {
        IGameInterface* operator->() const { return &IGameInterface::current(); }
        explicit operator bool() const { return IGameInterface::present(); }
    };
    static constexpr Interface gameInterface{};

    static bool IsGamePause();
    static Ref<Node> GetPlayerTransform();                             // whom enemies aim at: the bus, the companion or the hero
    static float GetEnemyDistance(Ref<Node> player, Ref<Node> enemy);  // ahead of him along the road; null: the hero
    static float GetEnemyDistance(Point player, Point enemy) { return float(enemy.z - player.z); }
    static bool IsMissPlayer(Point place);  // more than 50 behind the hero
    // 1, but behind the hero it falls to 0 before what stands there comes between him and the camera.
    static float opacityAt(Point place);
    static void countMissedEnemy();                      // he has passed it alive
    static bool CheckObstructFly(const Node& collider);  // knocks obstacles away instead of being hurt by them
    static bool IsYarrowVersion();
    static int GetAttackPower(int enemyLevel);
    static int GetMaxHitpoint(int enemyLevel);
    static std::vector<int> GetRandomArray(int length);
    // The nearest component of that class above the node: the piece of road that holds a marker.
    template <class T> static Ref<T> GetRoadInScene(const Node& marker) {
        const Ref<Node> above = marker.parent();
        return above ? above->componentAbove<T>() : Ref<T>();
    }

    static int GetHitDamage();  // of one blow of the hero: his strength, chance, wing and double attack

    // Enemies. Some refuse to die: a lesson's crows, or who hasn't come yet. Only a kill that happens may count.
    static bool KillOneEnemy(RoadEnemy& enemy);  // false: it lives, or was dead already
    static void KillAndCount(RoadEnemy& enemy);
    static void AddKillEnemyCount(RoadEnemy& enemy);
    static void DeleteAllEnemys(bool containInvisible);
    static void ShowComboAttackUI();                 // one kill more in the combo
    static void CreateEnemyCoins(RoadEnemy& enemy);  // its loot
    static void CreateEnemyProp(RoadEnemy& enemy);   // a tool for the money tree
    static void SetNormalAttackVisible(RoadEnemy& enemy, bool visible);
    static void CreateOneCoin(Point place);
    static void CreateOneTreeTool(ETreeToolType type, Point place);
    static void throwOut(std::string_view name, Point place);  // a pickup from the pool, in an arc
    static void CreateBloodEffect(Point place);
    static void CreateEffect(std::string_view name, Point place);  // one from the pool that returns by itself

    static void ShowLostLifeUI(Point place, int value) { gameInterface->ShowLostLifeUI(place, value); }
    static void ShowRedScreenUI() { gameInterface->SetRoleHurt(true); }
    static void AddSkillExperience(int experience) { gameInterface->AddSkillExperience(experience); }
    static void PlayParticle(Ref<Node> effect);  // all its particles from the start
    static void StopParticle(Ref<Node> effect);
    static bool IsParticlePlaying(const Node& effect);    // any of them
    static float particleTime(const Node& effect);        // the longest `duration` among them
    static std::string FindScriptPath(const Node& node);  // where it lies in the scene, for the log
};
