#include "game/run/road/RoadManager.h"
#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/core/SavedFlag.h"
#include "game/enemies/EnemyRunState.h"
#include "game/run/LevelManager.h"
#include "game/run/lessons/StoryManager.h"
#include "game/run/lessons/StoryTrigger.h"
#include "game/run/road/MapManager.h"
#include "game/run/road/ObjectUtil.h"
#include "game/run/road/RoadUtil.h"
#include "game/run/road/RunTheme.h"
#include "game/run/road/SkyboxMove.h"
#include "game/runner/Hero.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/figure/ModelControl.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include <algorithm>
#include <utility>

static constexpr int FINITE_BATCH = 3, BATCH = 4, TRANSITIONS = 2;
static constexpr int MOST_SPECIALS = 100;  // in a row: more are a sequence without pieces
static constexpr int LOST_ITEM_EVERY = 8;  // pieces
static constexpr int BOSS_STARTS_AT = 2;   // copies of the piece that brings the escort's boss

static constexpr float DOOR_RETRY = 0.1f;  // seconds

Ref<RoadManager> RoadManager::self;

void RoadManager::created() {
    self = this;
    RunRoad::self = this;
}

const std::vector<std::string>& RoadManager::GetScene(int index) const {
    const std::vector<std::string>* const scenes[] = {&scene1, &scene2, &scene3, &scene4, &scene5};
    return index >= 1 && index <= 5 ? *scenes[index - 1] : endlessScene10;
}
std::string_view RoadManager::transitionPiece() const { return scene3.size() > 1 ? std::string_view(scene3[1]) : std::string_view(); }

// --- A new run ---

void RoadManager::reset() {
    roadCount = tutorialCount = protectedBossIndex = 0;
    scroll = skill = reward = {};
    cancel(&RoadManager::CreateExitDoor);
    isTutorial = isProtectedBoss = isWeaponCreated = false;
    isLoadResource = startLoadResource = isLoadResourceEvent = isLoadResourceEnd = false;
    isPlayerProtect = ObjectPool::self->isLevelTutoral && !tutorials.empty();  // without lessons nothing would end it
    EnemyRunState::self->enemyLevel = EnemyRunState::self->preEnemyLevel = 1;
    Random roadNumbers(Random::current().nextStream());
    levelManager->Reset();
    mapRandom = levelManager->GetMapRandom();
    totalRoadCount = mapRandom ? GetMapTotalCount(*mapRandom) : 0;
    if (mapRandom)
        mapRandom->ResetMapRandom();
    for (bool& code : seen)
        code = false;
    showSky();
}

int RoadManager::GetMapTotalCount(const MapRandom& sequence) {
    int count = 0;
    for (int position = 1; position <= int(sequence.mapContentArrList.size()); ++position)
        count += sequence.GetRoadCount(position);
    return count;
}

// The sky object is the clouds; the far land behind them is always there.
void RoadManager::showSky() {
    if (!skybox)
        return;
    const LevelAttribute* const level = levelManager->GetLevelAttribute();
    skybox->setActive(level && !levelManager->hasBus() && level->skyScale > 0);
    if (!skybox->active())
        return;
    skybox->setLocalScale(level->skyScale);
    if (const Ref<SkyboxMove> sky = skybox->component<SkyboxMove>())
        sky->SetHeight(level->skyHeight);
}

// --- The next pieces ---

void RoadManager::generateNextRoad(std::vector<NewRoadInfo>& infos) {
    Random roadNumbers(Random::current().nextStream());
    require(bool(mapRandom), "a sequence of road for this level");
    levelManager->GetLevelLoop() > 0 ? CreateLevelNotLoop(infos) : CreateLevelLoop(infos);
}
bool RoadManager::CheckLevelLoadOver() const {
    return levelManager->GetLevelLoop() > 0 && roadCount >= totalRoadCount * levelManager->GetLevelLoop();
}

void RoadManager::CreateLevelNotLoop(std::vector<NewRoadInfo>& infos) {
    for (int i = 0; i < FINITE_BATCH && !CheckLevelLoadOver(); ++i) {
        infos.push_back(GetNewRoadInfo(mapRandom->GetNextMapContent()));
        ++roadCount;
    }
}

void RoadManager::CreateLevelLoop(std::vector<NewRoadInfo>& infos) {
    for (int left = isLoadResource ? TRANSITIONS : BATCH; left > 0; --left)
        infos.push_back(nextPiece());
}

NewRoadInfo RoadManager::nextPiece() {
    if (!isTutorial && !isLoadResource && !isProtectedBoss)
        drawPiece();
    if (isTutorial)
        return tutorialPiece();
    if (isLoadResource)
        return transition();
    return isProtectedBoss ? bossPiece() : normalPiece();
}

void RoadManager::drawPiece() {
    if (isLoadResourceEnd) {  // the first piece of the new scene was drawn when the change began
        isLoadResourceEnd = false;
        return;
    }
    chooseSlots();
    mapConfig = mapRandom->GetNextMapContent();
    int tries = MOST_SPECIALS;
    while (!CheckMapConfig(mapConfig))
        require(--tries > 0, "a piece among the special codes of the sequence %s", mapRandom->node().name.c_str());
    if (isLoadResource)
        beginSceneChange();
}

bool RoadManager::first(Seen code) { return !std::exchange(seen[code], true); }

// Acts on a special code of the sequence. False: `entry` is now the one that follows, and has to be checked as well.
bool RoadManager::CheckMapConfig(MapConfig& entry) {
    if (entry.type != MapType::特殊)
        return true;
    const bool touched = levelManager->IsEnemyRoadTouchMode(), hasPet = ObjectPool::self->petId != -1;
    int skipped = 0;
    switch (entry.mapID) {
    case TYPE_SPECIAL_SKIP5: skipped = first(Skip5) ? 0 : 5; break;
    case TYPE_SPECIAL_SKIP1: skipped = first(Skip1) ? 0 : 1; break;
    case TYPE_SPECIAL_SKIP2:
        skipped = !seen[Story] && levelManager->CheckStoryExist() ? 0 : 2;
        seen[Story] = true;
        break;
    case TYPE_SPECIAL_TUTORIAL:
        if (!seen[Lessons] && ObjectPool::self->isLevelTutoral)
            return isTutorial = true;
        seen[Lessons] = true;
        break;
    case TYPE_SPECIAL_TUTORIAL_SKIP1:
        skipped = first(WeaponLesson) && (touched ? Hero::self->modelControl->weaponTier() < 2 : !hasPet) ? 0 : 1;
        break;
    case TYPE_SPECIAL_TUTORIAL_PET:
        if (first(PetLesson) && !touched && !hasPet) {
            entry = mapRandom->GetNextMapContent();
            mapRandom->GetNextMapContent();  // the piece for players who have a pet
            return entry.type != MapType::特殊;
        }
        skipped = 1;
        break;
    case TYPE_SPECIAL_PROTECT_BOSS:
        isProtectedBoss = true;
        protectedBossIndex = 0;
        break;
    case TYPE_SPECIAL_LOADRESOURCE: isLoadResource = true; break;
    default: logError("the road's sequence {} has an unknown code {}", mapRandom->node().name, entry.mapID);
    }
    entry = mapRandom->SkipMap(skipped);
    return entry.type != MapType::特殊;
}

// --- The endless run changes its scene ---

void RoadManager::beginSceneChange() {
    newAssertName = GetScene(mapConfig.sceneID);
    const std::vector<std::string>& others = mapConfig.sceneID == ENDLESS_SCENE ? ObjectPool::self->obstract1 : ObjectPool::self->enemys;
    newAssertName.insert(newAssertName.end(), others.begin(), others.end());
    newScene = mapConfig.sceneID;
    if (RunTheme::self)
        RunTheme::self->prepare(newScene);
    startLoadResource = isLoadResourceEvent = true;
}

void RoadManager::showNewPlace() {
    if (!RunTheme::self)
        return;
    RunTheme::self->changeTo(newScene);
    showSky();
}
void RoadManager::loaded() {
    isLoadResource = false;
    isLoadResourceEnd = true;
}

// --- Kinds of pieces ---

NewRoadInfo RoadManager::tutorialPiece() {
    NewRoadInfo info{.name = tutorials.at(std::size_t(tutorialCount)), .enemyLevel = EnemyRunState::self->enemyLevel, .enemyGroupId = 1};
    if (++tutorialCount == int(tutorials.size()))
        isTutorial = ObjectPool::self->isLevelTutoral = false;
    return info;
}
NewRoadInfo RoadManager::transition() { return {.name = transitionPiece(), .isLoadResource = std::exchange(startLoadResource, false)}; }
NewRoadInfo RoadManager::bossPiece() {
    NewRoadInfo info = GetNewRoadInfo(mapConfig);
    info.isProtectedBoss = ++protectedBossIndex == BOSS_STARTS_AT;
    return info;
}
NewRoadInfo RoadManager::normalPiece() {
    ++roadCount;
    NewRoadInfo info = GetNewRoadInfo(mapConfig);
    info.roadId = roadCount;
    putPickup(info);
    return info;
}

NewRoadInfo RoadManager::GetNewRoadInfo(const MapConfig& entry) {
    NewRoadInfo info{.name = GetRoadName(entry), .enemyLevel = EnemyRunState::self->enemyLevel, .enemyGroupId = entry.obstacleID};
    if (!isWeaponCreated && (!levelManager->hasBus() || roadCount == BOSS_STARTS_AT)) {
        isWeaponCreated = true;
        if (const LevelAttribute* level = levelManager->GetLevelAttribute())
            info.isWeapon = max(level->putWeapon, 0);
    }
    return info;
}
std::string_view RoadManager::GetRoadName(const MapConfig& entry) const {
    const std::vector<std::string>& pieces = entry.sceneID == 0 ? tutorials : GetScene(entry.sceneID);
    require(entry.mapID >= 1 && entry.mapID <= int(pieces.size()), "piece %g of its scene", entry.mapID);
    return pieces[std::size_t(entry.mapID - 1)];
}

// --- Pickups ---

// Draws on which piece the next scroll, skill and balloon lie. The balloon comes once a run.
void RoadManager::chooseSlots() {
    const LevelAttribute* const level = levelManager->GetLevelAttribute();
    if (!level)
        return;
    if (scroll.count == 0 && levelManager->IsCollectionLevel())
        scroll.at = Random::current().range(levelManager->GetCollectItemRange(0), levelManager->GetCollectItemRange(1));
    if (skill.count == 0 && levelManager->isCreateSkillItems && level->skillRange.size() > 1)
        skill.at = Random::current().range(level->skillRange[0], level->skillRange[1]);
    if (reward.count == 0 && levelManager->isCreateRewardItems && level->giftPackage.size() > 1)
        reward.at = level->giftPackage[1];
}

// A piece carries one pickup at most. The balloon goes first, then the scroll, the lost item and the skill.
void RoadManager::putPickup(NewRoadInfo& info) {
    const bool balloon = reward.next() && levelManager->isCreateRewardItems && UIBigGiftsManager::timesBought() <= 1;
    if (balloon) {
        info.isRewardLevel = true;
        return;
    }
    if (scroll.next() && levelManager->IsCollectionLevel()) {
        info.isScrollLevel = true;
        scroll.count = 0;
    } else if (levelManager->isCreateLostItems && roadCount % LOST_ITEM_EVERY == 0)
        info.isLostItem = true;
    else if (levelManager->isCreateSkillItems && skill.next()) {
        info.isSkillLevel = true;
        skill.count = 0;
    }
}

// --- What others ask of the road ---

Vec3 RoadManager::alongRoad(Point from, float ahead) const { return MapManager::self->alongRoad(from, ahead); }
Point RoadManager::onHisBranch(Point place) const { return MapManager::self->onHisBranch(place); }

void RoadManager::ShowAllRoadsSafe() {
    if (!scene)
        return;
    for (Node& piece : scene->children())
        if (const Ref<RoadUtil> road = piece.active() ? piece.component<RoadUtil>() : Ref<RoadUtil>())
            road->ShowSafe();
}

int RoadManager::GetFreeSceneLevelCount() const {
    int count = 0;
    for (const Node& piece : scene->children())
        if (const Ref<RoadUtil> road = piece.component<RoadUtil>())
            count += !road->isRoadUsed;
    return count;
}

bool RoadManager::IsScrollLevel(int id) const { return std::find(scrollLevel.begin(), scrollLevel.end(), id) != scrollLevel.end(); }

bool RoadManager::CheckRoadInScreen(std::string_view tag) const {
    for (const Node& piece : scene->children())
        if (piece.tag == tag || piece.name == tag)
            return true;
    return false;
}

std::string_view RoadManager::GetRoadOutScene(const std::vector<std::string>& names) const {
    const std::vector<int> order = Random::current().permutation(int(names.size()));
    for (const int index : order)
        if (!CheckRoadInScreen(names[std::size_t(index)]))
            return names[std::size_t(index)];
    return order.empty() ? std::string_view() : names[std::size_t(order.front())];
}

void RoadManager::CreateRoad(NewRoadInfo& info) {
    const Ref<Node> copy = ObjectPool::self->getObjectRefrence(info.name);
    if (const Ref<ObjectUtil> carried = copy ? copy->component<ObjectUtil>() : nullptr; carried && carried->story)
        info.createRoadCount = StoryManager::self->GetCreateEmptyRoadCount(carried->story->id);
}

// --- The exit door ---

Point RoadManager::GetRoadEndPosition(const RoadUtil& piece) { return piece.m_end->worldPosition(); }

float RoadManager::GetRoadEndDistance(Point position) {
    const Node& hero = Hero::self->node();
    return dot(hero.ahead(), position - hero.worldPosition());
}

int RoadManager::CompareSort(Point pos1, Point pos2) { return GetRoadEndDistance(pos1) < GetRoadEndDistance(pos2) ? -1 : 1; }

// At the first end of a piece that the hero doesn't see yet, else at the farthest. It stands square to the road there,
// which on a bend is not the way he looks. Where the road forks before such an end, it waits until he has chosen a branch.
void RoadManager::CreateExitDoor() {
    std::vector<Ref<RoadUtil>> pieces = MapManager::self->piecesOnHisWay();
    std::sort(pieces.begin(), pieces.end(),
              [](const auto& a, const auto& b) { return CompareSort(GetRoadEndPosition(*a), GetRoadEndPosition(*b)) < 0; });
    const auto hidden = std::find_if(pieces.begin(), pieces.end(), [](const auto& piece) {
        return GetRoadEndDistance(GetRoadEndPosition(*piece)) >= Hero::self->enemyVisibleDistance;
    });
    cancel(&RoadManager::CreateExitDoor);
    if (hidden == pieces.end() && MapManager::self->forksAhead())
        return after(DOOR_RETRY, &RoadManager::CreateExitDoor);
    if (!exitDoor || pieces.empty())
        return;
    const RoadUtil& last = hidden == pieces.end() ? *pieces.back() : **hidden;
    exitDoor->setWorldPosition(GetRoadEndPosition(last));
    exitDoor->setWorldTurn(last.getNextRotation());
    exitDoor->setActive(true);
}

void RoadManager::CreateExitDoorInPlayerPos() {
    if (!exitDoor)
        return;
    exitDoor->setWorldPosition(Hero::self->node().worldPosition());
    exitDoor->setWorldTurn(Hero::self->node().worldTurn());
    exitDoor->setActive(true);
}

static constexpr const char* TUTORIAL_KEY = "is_tutorial";
bool RoadManager::IsTutorial() const { return SavedFlag::read(TUTORIAL_KEY, true); }
void RoadManager::SetIsTutorial(bool due) { SavedFlag::save(TUTORIAL_KEY, due); }

void RoadManager::describe(Description<RoadManager>& d) {
    FIELDS(d, tutorials, scene1, scene2, scene3, scene4, scene5, endlessScene10, scene, exitDoor, skybox, levelManager, scrollLevel);
}
