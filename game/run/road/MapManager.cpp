#include "game/run/road/MapManager.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/world/SplinePath.h"
#include "engine/world/Volume.h"
#include "game/core/GameDataManager.h"
#include "game/core/RunChoice.h"
#include "game/enemies/EnemyControl.h"
#include "game/enemies/EnemyGroup.h"
#include "game/enemies/EnemySquare.h"
#include "game/run/LevelManager.h"
#include "game/run/fights/DefendEnemyManager.h"
#include "game/run/fights/PlayerStopTrigger.h"
#include "game/run/road/ExtractObstruct.h"
#include "game/run/road/ObjectUtil.h"
#include "game/run/road/RoadManager.h"
#include "game/run/road/RoadUtil.h"
#include "game/run/road/StreetUtil.h"
#include "game/run_screens/GameRunUI.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/track/zones/CanHitTrigger.h"
#include <algorithm>
#include <cmath>

static constexpr float START_ROAD_STAYS = 0.5f;  // seconds after the hero has left it
static constexpr int MOST_STREETS = 2;

Ref<MapManager> MapManager::self;

void MapManager::StartInitRoads() {
    cancel(&MapManager::HideStartRoad);  // of the last run: it would end this one's opening for good
    RoadManager::self->reset();
    endRoutines();
    waiting.clear();
    laying = true;
    changeScene = nullptr;
    preStop = nullptr;
    isEnemyCanCreate = true;
    run(initRoads());
}

// --- Batches ---

void MapManager::TriggerEnd(Node& marker) {
    const bool cab = marker.name == "start_cab";
    const int side = cab ? 1 : intOf(std::string_view(marker.name).substr(min(marker.name.size(), std::size_t(3))), 1);
    if (!cab)
        if (const Ref<Volume> volume = marker.component<Volume>())
            volume->switchOn(false);
    if (const Ref<RoadUtil> piece = cab ? nullptr : marker.componentAbove<RoadUtil>())
        piece->isRoadUsed = true;  // switched off, the marker may not hear of him itself
    if (Player::self->startRoad && Player::self->startRoad->active() && !pending(&MapManager::HideStartRoad))
        after(START_ROAD_STAYS, &MapManager::HideStartRoad);
    const Ref<StreetUtil> street = GameConfig::GetRoadInScene<StreetUtil>(marker);
    if (!street || street->IsTriggered() || !street->isStreet)
        return;
    street->TriggerRoad(side);
    if (RoadManager::self->CheckLevelLoadOver() || (LevelManager::self->GetLevelLoop() > 0 && !street->CheckCurRoads()))
        return;
    waiting.push_back({street->GetEndLocation(), street->GetEndRotation()});
    if (!laying)
        run(layWaiting());
}
void MapManager::HideStartRoad() {
    if (Player::self->startRoad)
        Player::self->startRoad->setActive(false);
}

std::vector<Ref<RoadUtil>> MapManager::piecesOnHisWay() const {
    std::vector<Ref<RoadUtil>> pieces;
    for (const Ref<StreetUtil>& street : curRoads) {
        if (!street->side2)
            pieces.push_back(street->myRoadUtil);
        else if (!street->IsTriggered())
            break;
        pieces.insert(pieces.end(), street->curRoads().begin(), street->curRoads().end());
    }
    return pieces;
}

bool MapManager::forksAhead() const { return !curRoads.empty() && curRoads.back()->side2 && !curRoads.back()->IsTriggered(); }

Ref<RoadUtil> MapManager::pieceAt(Point place) const {
    Ref<RoadUtil> nearest;
    RoadUtil::Away least;
    if (scene)
        for (const Node& laid : scene->children()) {
            const Ref<RoadUtil> piece = laid.component<RoadUtil>();
            if (const RoadUtil::Away away = RoadUtil::away(place, piece->middleNear(place)); !nearest || away < least) {
                nearest = piece;
                least = away;
            }
        }
    return nearest;
}

// The middle of the lanes abreast of a place. Before and behind all pieces the road goes on straight.
Point MapManager::middleNear(Point place, const Ref<SplinePath>& chosen) const {
    const Ref<RoadUtil> piece = pieceAt(place);
    const Point middle = piece ? piece->middleNear(place, chosen) : Player::self->GetEndPosition();
    return {middle.x, middle.y, place.z};
}

static Ref<SplinePath> hisWay() { return Player::self->autoNavigation ? Player::self->naviSpline : nullptr; }

Vec3 MapManager::alongRoad(Point from, float ahead) const {
    const Point middle = middleNear(from, hisWay());
    return middleNear(middle + Vec3{0, 0, ahead}, hisWay()) - middle;
}
// Where a fork begins its branches overlap. So a thing is on the other one only if it isn't on his.
Point MapManager::onHisBranch(Point place) const {
    const Point his = middleNear(place, hisWay());
    return std::abs(place.x - his.x) <= Scale::PAVED / 2 ? place : place + (his - middleNear(place));
}

Routine MapManager::initRoads() {
    while (!curRoads.empty())
        AWAIT(recycleOldest());
    GameControl::self->takeBack();  // an escort's enemies outlast their pieces, since they come from behind
    waiting.push_back({startPoint->worldPosition(), startPoint->worldTurn()});
    AWAIT(layWaiting());
}

Routine MapManager::layWaiting() {
    struct Working {  // also when a fault ends the routine
        bool& flag;
        ~Working() { flag = false; }
    } working{laying};
    laying = true;
    while (!waiting.empty()) {
        const Place place = waiting.front();
        waiting.erase(waiting.begin());
        AWAIT(createRoad(place));
    }
}

Routine MapManager::createRoad(Place place) {
    while (int(curRoads.size()) >= MOST_STREETS)
        AWAIT(recycleOldest());
    roadInfos.clear();
    RoadManager::self->generateNextRoad(roadInfos);
    Ref<RoadUtil> first;
    while (!first && !roadInfos.empty()) {
        first = layPiece(roadInfos.front(), place.at, place.turn);
        roadInfos.erase(roadInfos.begin());
    }
    if (!first)
        co_return;
    curRoads.push_back(first->node().component<StreetUtil>());
    AWAIT(curRoads.back()->createNextRoad(roadInfos));
    std::exchange(changeScene, nullptr)();
}

Routine MapManager::recycleOldest() {
    const Ref<StreetUtil> street = curRoads.front();
    AWAIT(street->recycleRoads());
    curRoads.erase(curRoads.begin());
    takeBack(street->node());
}

// --- One piece ---

Ref<RoadUtil> MapManager::layPiece(const NewRoadInfo& info, Point start, Turn turn) {
    Random roadNumbers(Random::current().nextStream());
    const Ref<Node> road = ObjectPool::self->getObject(info.name);
    if (!road)
        return {};
    RoadUtil& piece = *road->component<RoadUtil>();
    piece.isRoadUsed = false;
    piece.isLoadResource = info.isLoadResource;
    piece.obstructId = info.enemyGroupId;
    road->setParent(*scene);
    road->setWorldTurn(turn);
    road->setWorldPosition(piece.translateToParentPosition(start));
    road->setActive(true);

    piece.ShowWeaponIcon(info.isWeapon);
    piece.ShowSafe();
    ResetEnemyInRoadObject(*road, info);
    SetProtectedBoss(piece, info);
    piece.ShowSkill(info, info.roadId);
    return &piece;
}

void MapManager::SetProtectedBoss(RoadUtil& piece, const NewRoadInfo& info) {
    if (const Ref<CanHitTrigger> start = piece.m_start->component<CanHitTrigger>())
        start->isProtectedBoss = info.isProtectedBoss;
    if (const Ref<Volume> gate = piece.m_start->component<Volume>())
        gate->switchOn(info.isProtectedBoss);  // a straight piece needs its gate only for the boss
}

void MapManager::ResetEnemyInRoadObject(Node& road, const NewRoadInfo& info) {
    RoadUtil& piece = *road.component<RoadUtil>();
    if (info.name.starts_with("scene_jiaoxue") || info.name.starts_with("scene3_tantiao"))
        piece.node().sendBelow("OnCreate");  // rows of coins that lie on the piece itself
    if (piece.objUtil && piece.objUtil->obstruct) {
        piece.objUtil->obstruct->Create(*piece.objUtil, info.enemyGroupId - 1);
        putItem(piece, info);
    }
    if (isEnemyCanCreate)
        fillEnemies(piece, info);
    if (LevelManager::self->IsWaveDefendLevel())
        markStop(piece);
}

// Lays the piece's pickup on one of the places that its group of obstacles names for it.
void MapManager::putItem(RoadUtil& piece, const NewRoadInfo& info) {
    const ExtractObstruct& obstacles = *piece.objUtil->obstruct;
    const std::vector<Vec3>& places = obstacles.collectPoint;
    if (places.empty() || (!info.isRewardLevel && !info.isScrollLevel && !info.isSkillLevel))
        return;
    const std::string skill = textOf("skill{}_{}", GameDataManager::getCurrentRoleIndex() + 1, Random::current().range(1, 3));
    const Vec3 place = Random::current().pick(places);
    CreateItem(obstacles.node(), place, info.isRewardLevel ? "map_balloon" : info.isScrollLevel ? "Scroll1" : skill);
}

void MapManager::CreateItem(Node& parent, Vec3 position, std::string_view name) {
    const Ref<Node> item = ObjectPool::self->getObject(name);
    if (!item)
        return;
    item->setParent(parent);
    item->setLocalPosition(position);
    item->setLocalTurn({});
    item->setLocalScale(1);
    item->setActive(true);
}

static bool isItemPoint(const Node& place) { return place.name.starts_with("skill") || place.name.starts_with("weapon"); }

void MapManager::fillEnemies(RoadUtil& piece, const NewRoadInfo& info) {
    if (const Ref<EnemyGroup> groups = piece.node().component<EnemyGroup>())
        for (const Ref<Node>& group : groups->enemys)
            group->setActive(false);
    const Ref<Node> group = EnemyGroup::of(piece.node(), info.enemyGroupId);
    if (!group)
        return;
    group->setActive(true);
    for (Node& place : group->children()) {
        place.setActive(true);
        if (!isItemPoint(place)) {
            if (const Ref<EnemyControl> slot = place.component<EnemyControl>())
                slot->spawn(info);
            continue;
        }
        const Ref<EnemySquare> enemies = place.component<EnemySquare>();
        if (enemies)
            enemies->SetEnemyModel();
        const bool skill = place.name.starts_with("skill");
        const int animation = intOf(std::string_view(place.name).substr(skill ? 5 : 6));
        if (skill)
            piece.objUtil->CreateSkillIcon(place, animation, enemies);
        else
            piece.objUtil->ShowWeaponIcon(1, place.worldPosition(), animation, enemies);
    }
}

// The way from one wave to the next. The very first stop teaches the one-hit kill.
void MapManager::markStop(RoadUtil& piece) {
    const Ref<Node> stop = piece.node().child("stop");
    if (!stop)
        return;
    if (preStop)
        for (float& distance : LevelManager::self->waveStopDistance)
            if (distance == 0) {
                distance = float(stop->worldPosition().z - preStop->worldPosition().z);
                break;
            }
    const LevelManager& level = *LevelManager::self;
    const bool ofMap = RunChoice::current().kind == RunChoice::MapLevel;
    if (!preStop && ofMap && level.levelId == level.waveDefendTutorialId() && GameRunUI::isYJBSActivityGuide()) {
        PlayerStopTrigger& trigger = *stop->component<PlayerStopTrigger>();
        trigger.skillIcon = piece.objUtil->CreateItemIcon(*stop);
        trigger.defendEnemyManager->CreateTutorialGroup();
    }
    preStop = stop;
}

// --- Back to the pool ---

void MapManager::takeBack(Node& road) {
    RecycleEnemys(road);
    ObjectPool::self->addObject(road);
}

void MapManager::RecycleEnemys(Node& road) {
    const RoadUtil& piece = *road.component<RoadUtil>();
    if (!LevelManager::self->hasBus())
        if (const Ref<Node> group = EnemyGroup::of(piece.node(), piece.obstructId))
            for (Node& place : group->children())
                if (const Ref<EnemyControl> slot = place.component<EnemyControl>())
                    slot->recycle();
    if (piece.objUtil && piece.objUtil->obstruct)
        piece.objUtil->obstruct->Recycle();
}

void MapManager::RecycleAllObstruct() {
    for (Node& piece : scene->children())
        if (const Ref<ObjectUtil> carried = piece.component<ObjectUtil>(); carried && carried->obstruct)
            carried->obstruct->Recycle();
}

void MapManager::describe(Description<MapManager>& d) { FIELDS(d, startPoint, scene); }
