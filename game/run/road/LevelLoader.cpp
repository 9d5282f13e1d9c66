#include "game/run/road/LevelLoader.h"
#include "engine/app/Scenes.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Stage.h"
#include "game/basics/Constants.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/enemies/bosses/BossManager.h"
#include "game/enemies/bosses/SpringBoss.h"
#include "game/enemies/bosses/SpringBossMovie.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/loading/LoadingInGame.h"
#include "game/run/LevelManager.h"
#include "game/run/road/ExtractObstruct.h"
#include "game/run/road/MapRandom.h"
#include "game/run/road/RoadManager.h"
#include "game/run/road/RoadUtil.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/company/Chase.h"
#include "game/runner/company/FollowMan.h"
#include "game/runner/company/SchoolBus.h"
#include "game/track/traps/TrapUtil.h"
#include "game/weapons/rules/SkillConfig.h"
#include <algorithm>

static constexpr int FIRST_LEVEL = 0;
static constexpr int COPIES_A_FRAME = 5, COPIES_IN_A_RUN = 1;
static constexpr float SHARE_WITH_EXTRAS = 0.7f;  // of the progress, when the level wants more copies of some things
static constexpr int ROWS_OF_COINS = 30, FRUIT = 3, TREE_TOOLS = 20, ENEMIES = 4, BLOOD_EFFECTS = 10;
static constexpr int SKILL_PICKUPS = 2, PET_SKILL_OBJECTS = 4;
static constexpr int GROUPS_AT_A_TIME = 6;   // pieces that have their obstacles
static constexpr int PLACERS_AT_A_TIME = 2;  // of one kind
static constexpr int MORE_OF_A_PIECE = 1;    // it may be drawn again while it still lies there

ObjectPool& LevelLoader::pool() const { return *node().component<ObjectPool>(); }

static void append(std::vector<std::string>& to, const std::vector<std::string>& names) { to.insert(to.end(), names.begin(), names.end()); }

// Behind the loading screen of a window, a frame takes as many things as fit its time: some cost a hundred times more than others.
// During a run, and offscreen, it counts them: `counted` says whether it has its share.
static bool frameIsFull(bool counted = false) {
    return Scenes::present() && LoadingInGame::isOpen() ? Scenes::current().frameIsFull(counted) : counted;
}

// --- A level ---

Routine LevelLoader::loadLevel() {
    LevelManager& levels = *LevelManager::self;
    if (!levels.loaded()) {
        levels.ReadGameLevel();
        levels.ReadEnemyAttribute();
    }
    pool().levelId = GameDataManager::getVali(G_DataType::Game_Level);
    const LevelAttribute* const level = pool().levelId == ENDLESS ? nullptr : levels.levelOf(pool().levelId + 1);
    pool().TutorialCheck(pool().levelId);
    pool().isWingEffect = !pool().isLevelTutoral && (!pool().isCrowTutoral || pool().levelId == ENDLESS);
    prepareHero();
    if (frameIsFull())
        AWAIT(nextFrame());
    prepareSkills();
    if (frameIsFull())
        AWAIT(nextFrame());
    prepareParts(level);
    const std::string extras = level ? level->addObject : "";
    const float share = extras.empty() ? 1 : SHARE_WITH_EXTRAS;
    AWAIT(take(level ? namesOf(*level) : namesOfEndless(), share, COPIES_A_FRAME));
    prewarm(level);
    progress = share < 1 ? share : progress;
    if (!extras.empty())
        AWAIT(pool().AddExtraObject(extras));
    AWAIT(nextFrame());
    progress = 1;
    GameConfig::gameInterface->AfterLoadingEvent();
    pool().clearMisses();
}

void LevelLoader::prepareHero() {
    pool().petId = GameDataManager::getCurrentPetIndex();
    pool().petAura();
    const HeroId hero(GameDataManager::getCurrentRoleId());
    if (!pool().player && Player::self && RoleModelManager::instance) {
        pool().player = RoleModelManager::instance->loadRoleModel(hero, *Player::self->m_playerContainer, RoleFigure::Run).prefab;
        pool().player->setActive(false);
        Player::self->SetModelControlInfo(RoleModelManager::LoadModelControlData(hero));
    }
}

// The hero's two skills with their pickups, his weapons to find and his pet's skill.
void LevelLoader::prepareSkills() {
    ObjectPool& things = pool();
    const int hero = GameDataManager::getCurrentRoleIndex();
    const auto nameAt = [](const std::vector<std::string>& names, int index) {
        return std::size_t(index) < names.size() ? names[std::size_t(index)] : "";
    };
    const auto prepare = [&things](std::string_view file, int copies) {
        if (const std::string_view name = file.substr(file.rfind('/') + 1); ObjectPool::exists(name))
            things.prepare(name, copies);
    };
    const auto timesOf = [](int skill) { return max(SkillConfig::getInstance().getSkillTiming(skill).playTimes, 1); };
    if (RoleModelManager::instance) {
        const int first = 2 * hero, second = first + 1;
        const SkillAndWeaponDataInGame his = RoleModelManager::instance->LoadSkillAndWeaponDataInGame(
            HeroIndex(hero), nameAt(things.skillName, first), nameAt(things.skillName, second));
        prepare(his.skillUse1, timesOf(first));
        prepare(his.skillUse2, timesOf(second));
        for (const std::string& pickup : {his.skillImg1, his.skillImg2})
            prepare(pickup, SKILL_PICKUPS);
        for (const std::string& weapon : {his.weaponImg1, his.weaponImg2})
            prepare(weapon, 1);
    }
    prepare(nameAt(things.petSkillName, max(things.petId, 0)), PET_SKILL_OBJECTS);
    things.prepare("SkillCamera", 1);
    for (const char* shown : {"world/figures/mech", "world/super_skill"})
        ObjectPool::preloadModels(shown);
}

Ref<Node> LevelLoader::make(std::string_view name) {
    const Ref<Node> made = ObjectPool::exists(name) ? pool().getObject(name) : Ref<Node>();
    if (made)
        made->setParent(node());  // it ends with the scene
    return made;
}

// Bus, bosses and film: one of each, and no road brings them back.
void LevelLoader::prepareParts(const LevelAttribute* level) {
    if (!level || !Player::self)
        return;
    Player& hero = *Player::self;
    if (pool().levelId == FIRST_LEVEL && pool().ReadBossMovie())
        if (const Ref<Node> film = make("Movie")) {
            hero.movie = film->component<SpringBossMovie>();
            hero.needShowHightestEffect = true;
        }
    if (level->addObject.find("FollowMan") != std::string::npos)
        if (const Ref<Node> companion = make("FollowMan"))
            hero.followMan = companion->component<FollowMan>();
    const LevelType type = level->levelType;
    if (type == Type_Protected || type == Type_Boss || type == Type_BossQTE)
        if ((pool().schoolBus = make("schoolbus"))) {
            pool().schoolBus->setWorldPosition({});
            pool().schoolBus->setActive(true);
            hero.schoolBus = pool().schoolBus->component<SchoolBus>();
        }
    if (type == Type_BossQTE || type == Type_Boss)
        pool().bossQTE = make(type == Type_Boss ? "ProtectedBoss" : "BossQTE");
    if (type == Type_RunAfter)
        BossManager::self->reverseBoss = make("ReverseEnemy");
    if (type == Type_Chast)
        if (const Ref<Node> thief = make("Chase"))
            hero.chase = thief->component<Chase>();
    if (type == Type_SpringBoss)
        if ((pool().springBoss = make("SpringBoss")))
            hero.boss = hero.springBoss = pool().springBoss->component<SpringBoss>();
}

// Levels without enemies have obstacles on their road.
static bool hasObstacles(const LevelAttribute& level) {
    const LevelType type = level.levelType;
    return type == Type_Coin || type == Type_Distance || type == Type_Collection || type == Type_Reward || type == Type_Chast;
}

LevelLoader::Names LevelLoader::namesOf(const LevelAttribute& level) const {
    const RoadManager& road = *RoadManager::self;
    Names names;
    if (pool().isLevelTutoral)
        append(names, road.tutorials);
    const bool obstacles = hasObstacles(level) && !pool().obstract1.empty();
    if (obstacles)
        append(names, pool().obstract1);
    append(names, pool().prefabs);
    if (level.levelType == Type_BossQTE)
        append(names, pool().qtePrefabs);
    if (!obstacles)
        append(names, pool().enemys);
    append(names, pool().collect);
    const std::vector<Ref<Node>>& roads = LevelManager::self->level;
    const Ref<MapRandom> sequence =
        level.sceneId <= int(roads.size()) ? roads.at(std::size_t(level.sceneId - 1))->component<MapRandom>() : Ref<MapRandom>();
    // Only neighbours are merged: a scene to which the road comes back gets further copies of its pieces.
    std::vector<int> scenes = sequence ? sequence->GetAllSceneID() : std::vector<int>();
    scenes.erase(std::unique(scenes.begin(), scenes.end()), scenes.end());
    for (const int scene : scenes)
        append(names, road.GetScene(scene));
    return names;
}

LevelLoader::Names LevelLoader::namesOfEndless() const {
    const RoadManager& road = *RoadManager::self;
    Names names;
    if (pool().isLevelTutoral)
        append(names, road.tutorials);
    append(names, pool().prefabs);
    append(names, road.scene3);
    append(names, road.endlessScene10);
    append(names, pool().obstract1);
    return names;
}

// The first copy comes in this frame, then so many in each.
Routine LevelLoader::take(Names names, float share, int aFrame) {
    for (std::size_t i = 0; i < names.size(); ++i) {
        pool().prepare(names[i], 1);
        if (frameIsFull(int(i) % aFrame == 0))
            AWAIT(nextFrame());
        progress = share * float(i) / float(names.size());
    }
    AWAIT(takeObstacles(names, aFrame));
}

void LevelLoader::prewarm(const LevelAttribute* level) {
    pool().prepare("money", ROWS_OF_COINS);
    if (Player::self)
        for (const std::string& fruit : Player::self->fruitName)
            pool().prepare(fruit, FRUIT);
    if (!level) {
        oldAssertName = RoadManager::self->endlessScene10;
        append(oldAssertName, pool().obstract1);
        if (pool().isLevelTutoral)
            append(oldAssertName, RoadManager::self->tutorials);
        return;
    }
    for (const char* tool : {"TreeTool01", "TreeTool02", "TreeTool03"})
        if (!pool().GetPrefabObj(tool).empty())
            pool().prepare(tool, TREE_TOOLS);
    if (hasObstacles(*level) && !pool().obstract1.empty())
        return;
    for (const std::string& enemy : pool().enemys)
        pool().prepare(enemy, ENEMIES);
    if (ObjectPool::exists(pool().bloodEffect))
        pool().prepare(pool().bloodEffect, BLOOD_EFFECTS);
}

Routine LevelLoader::loadExtras(std::string info) {
    const std::vector<std::string_view> entries = Parts(info, ';').list();
    const int total = ObjectPool::GetExtraObjectCount(entries);
    const float from = progress;
    int made = 0;
    for (const std::string_view entry : entries)
        for (int left = ObjectPool::GetExtraObjectCount({entry}); left > 0; --left) {
            pool().prepare(entry.substr(0, entry.find(',')), 1);
            if (frameIsFull(made % COPIES_A_FRAME == 0))
                AWAIT(nextFrame());
            progress = from + (1 - from) * float(made++) / float(total);
        }
}

// --- What stands on the pieces ---

using Counts = std::vector<std::pair<std::string_view, int>>;

static int& entryOf(Counts& counts, std::string_view name) {
    const auto known = std::find_if(counts.begin(), counts.end(), [&](const auto& entry) { return entry.first == name; });
    return known == counts.end() ? counts.emplace_back(name, 0).second : known->second;
}

// Counts what a group of obstacles takes from the pool, with everything that these objects take in turn.
static Counts thingsOf(const ObstructConfig& group) {
    Counts things;
    for (const ObstructData& each : group.obstructData) {
        if (ExtractObstruct::waits(each.name))
            ++entryOf(things, each.name);
        for (const SnowBallParam& ball : each.snowBallData.snowBallParam)
            ++entryOf(things, ball.snowName);
        if (!each.bombPlaneData.bombRange.empty())
            for (const char* name : {Constants::BOMBER, Constants::LANE_BOMB})
                ++entryOf(things, name);
    }
    return things;
}

// Calls work(name, most that one group has of it) for each obstacle that these pieces bring.
template <class Work> static void eachObstacle(const ObjectPool& pool, const std::vector<std::string>& pieces, Work work) {
    Counts most;
    for (const std::string& name : pieces) {
        const Ref<Node> piece = pool.getObjectRefrence(name);
        const Ref<ExtractObstruct> obstacles = piece ? piece->componentBelow<ExtractObstruct>() : Ref<ExtractObstruct>();
        if (!obstacles)
            continue;
        for (const ObstructConfig& group : obstacles->obstructConfig)
            for (const auto& [thing, count] : thingsOf(group)) {
                int& known = entryOf(most, thing);
                known = max(known, count);
            }
    }
    for (const auto& [name, count] : most)
        work(std::string(name), count);
}
// An obstacle that draws its traps by chance borrows them when it is shown.
static void preparePlacedTraps(ObjectPool& pool, std::string_view name) {
    const Ref<Node> obstacle = pool.getObjectRefrence(name);
    if (const Ref<TrapUtil> placer = obstacle ? obstacle->component<TrapUtil>() : nullptr)
        pool.prepare(placer->trapName, max(int(placer->positions.size()), 1) * PLACERS_AT_A_TIME);
}
Routine LevelLoader::takeObstacles(Names pieces, int aFrame) {
    std::vector<std::pair<std::string, int>> wanted;
    for (const std::string& name : pieces)
        if (const Ref<Node> piece = pool().getObjectRefrence(name); piece && piece->component<RoadUtil>())
            wanted.emplace_back(name, MORE_OF_A_PIECE);
    eachObstacle(pool(), pieces, [&](const std::string& name, int count) { wanted.emplace_back(name, count * GROUPS_AT_A_TIME); });
    int taken = 0;
    for (const auto& [name, count] : wanted) {
        pool().prepare(name, count);
        preparePlacedTraps(pool(), name);
        if (frameIsFull(++taken % aFrame == 0))
            AWAIT(nextFrame());
    }
}
void LevelLoader::forgetObstacles(const Names& pieces) {
    eachObstacle(pool(), pieces, [&](const std::string& name, int) { pool().forget(name); });
}

// --- The endless run changes its scene ---

Routine LevelLoader::swapScene() {
    RoadManager& road = *RoadManager::self;
    forgetObstacles(oldAssertName);
    for (const std::string& name : oldAssertName)
        pool().forget(name);
    AWAIT(take(road.newAssertName, 0, COPIES_IN_A_RUN));
    oldAssertName = road.newAssertName;
    progress = 1;
    road.loaded();
}

void LevelLoader::describe(Description<LevelLoader>& d) { d.plain(); }
