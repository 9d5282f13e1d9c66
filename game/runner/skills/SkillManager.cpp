#include "game/runner/skills/SkillManager.h"
#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioControl.h"
#include "game/basics/Constants.h"
#include "game/basics/RunLevel.h"
#include "game/basics/RunRoad.h"
#include "game/runner/GameControl.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerView.h"
#include "game/runner/company/FollowMan.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/pets/PetControl.h"
#include "game/runner/pets/SkillPetChange.h"
#include "game/runner/pets/SkillPetCoin.h"
#include "game/runner/skills/SkillFireArrow.h"
#include "game/runner/skills/SkillGiant.h"
#include "game/runner/skills/SkillObject.h"
#include "game/weapons/rules/SkillConfig.h"

// Levels on which he fights standing.
static bool hasStops() { return RunLevel::self->IsDefendLevelAll() || RunLevel::self->IsSpringBossLevel(); }

void SkillManager::SetPlayer(Player& player, bool) { modelControl = player.modelControl; }
Ref<ModelControl> SkillManager::GetModelControl() const { return isFollowMan ? hero().followMan->modelControl : modelControl; }

int SkillManager::GetFirstPetIndex() const { return int(ObjectPool::self->skillName.size()); }
const SkillControl& SkillManager::row() const { return ObjectPool::self->skillControl.at(std::size_t(skillId)); }

const SkillFireArrowObject* SkillManager::rockets() const {
    if (skillId == FIRE_ARROWS)
        return &node().component<SkillFireArrow>()->rockets;
    return row().skillType == SkillType::发射火箭 ? &row().skillFireArrow : nullptr;
}

// --- Whether one may start ---

bool SkillManager::heroIsHeld(bool ignoreFlyAir) {
    const Player& h = hero();
    return h.CheckGamePause() || h.skillManager->IsPlayingSkill() || ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED)
           || (!ignoreFlyAir && (h.isShowSkillCamera || h.isFlyAir)) || (hasStops() && !h.stopRunInBossLevel) || h.CheckWaveDefendMove()
           || h.isWaveCameraMove || h.isBossStop || RunRoad::self->isPlayerProtect || h.wingControl->CheckWingType(WING_RUSH);
}

bool SkillManager::CanPlaySkill(int id, bool ignoreFlyAir) const {
    const Player& h = hero();
    const std::vector<SkillControl>& table = ObjectPool::self->skillControl;
    if (std::size_t(id) >= table.size() || !modelControl || heroIsHeld(ignoreFlyAir) || level().IsCompleted() || h.IsSpringBossTutorial())
        return false;
    return !table[std::size_t(id)].isPetSkill || (h.shownPet() && !h.petControl->CheckRunTutorial());
}

// --- The start ---

bool SkillManager::CharacterSkillEvent(int id, int count, float between, float seconds, bool ignoreFlyAir, bool skipCondition) {
    if (skipCondition ? std::size_t(id) >= ObjectPool::self->skillControl.size() : !CanPlaySkill(id, ignoreFlyAir))
        return false;
    if (playSkill)
        Reset();
    skillId = id;
    interval = between;
    duration = seconds;
    curTime = 0;
    playSkill = isProtectedBoss = true;
    isFollowMan = false;
    modelControl->ResetPlayerHurt();
    AudioControl::self->StopSound();
    if (skillId == INVISIBLE)
        GetModelControl()->VisibleClothes(false, false);
    else if (transforms())
        transform();
    else if (!startObjects(count)) {
        logError("skill {} has no object \"{}\"", id, row().skillName);
        Reset();
    }
    return playSkill;
}

bool SkillManager::ReleaseFound(int id) {
    const SkillTiming timing = SkillConfig::getInstance().getSkillTiming(id);
    return CharacterSkillEvent(id, timing.playTimes, timing.timeBetween, timing.duration, true, false);
}

// A hero who defends a stop leaves it as a giant, but only for a time that keeps him near it.
void SkillManager::transform() {
    Player& h = hero();
    const bool setsOut = hasStops() && h.leavePost();
    if (skillId == GIANT) {
        SkillGiant& giant = *node().component<SkillGiant>();
        giant.OnStart(setsOut ? giant.duration : duration, isFollowMan);
    } else
        h.skillPetChange->OnStart(setsOut ? h.skillPetChange->duration : duration);
}

bool SkillManager::startObjects(int count) {
    fireArrowIndex = 0;
    const Ref<Node> first = CreateSkillObject();
    if (!first)
        return false;
    SkillVolley volley{isPets(PET_SINGLE) || isPets(PET_COINS) ? 1 : count, interval};
    if (row().skillName == Constants::TAG_SKILL_PET_ATTACK)
        volley = first->componentBelow<SkillObject>()->volley(volley);
    skillCount = volley.count - 1;
    interval = volley.interval;
    if (const SkillFireArrowObject* const flight = rockets()) {
        hero().view->lead(*this, hero().isEnemyRoadTouchMode ? flight->enemyLevelCamera : flight->obstructLevelCamera);
        hero().view->lookAt(*this, flight->lookPointLocalPosition);
    }
    return true;
}

// --- Objects ---

Ref<Node> SkillManager::CreateSkillObject() {
    const Ref<Node> object = ObjectPool::self->getObject(row().skillName);
    if (!object)
        return {};
    ObjectPool::SetSkillScripts(*object, row());
    object->setParent(*GameControl::self->items);
    object->setWorldPosition(nextPlace(*object));
    object->setWorldTurn(node().worldTurn());
    object->setActive(true);
    skillList.push_back(object);
    return object;
}

// Skill objects appear on the middle lane beside the hero, whichever lane he runs on.
Point SkillManager::nextPlace(const Node& object) {
    if (const SkillFireArrowObject* const flight = rockets()) {
        const std::vector<FireArrowPosData>& slots = hero().isEnemyRoadTouchMode ? flight->enemyLevelData : flight->obstructLevelData;
        require(!slots.empty(), "rockets have slots");
        const FireArrowPosData& slot = slots[fireArrowIndex++ % slots.size()];
        return hero().roadAhead(slot.disToPlayer) + Vec3{slot.offsetToEnd.x, slot.offsetToEnd.y, 0};
    }
    return hero().roadAhead(isPets(PET_COINS) ? object.componentBelow<SkillPetCoin>()->offset_z : 0);
}

void SkillManager::releaseNext(float dt) {
    if (skillCount < 1)
        return;
    if (curTime < interval) {
        curTime += dt;
        return;
    }
    curTime = 0;
    --skillCount;
    CreateSkillObject();
}

// An object that has hidden itself is over as well, and goes back to the pool.
void SkillManager::moveObjects(float dt) {
    const SkillFireArrowObject* const flight = rockets();
    std::erase_if(skillList, [&](const Ref<Node>& object) {
        if (!object)
            return true;
        if (flight)
            RunRoad::advance(*object, flight->speed * dt + hero().curSpeed);
        const bool gone = !object->active() || (flight && length(object->worldPosition() - node().worldPosition()) > flight->distance);
        if (gone)
            ObjectPool::self->addObject(*object);
        return gone;
    });
}

// --- Going on, and the end ---

void SkillManager::Logic(float dt) {
    if (!playSkill)
        return;
    if (transforms()) {
        if (!ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED))
            finish();
    } else if (skillId == INVISIBLE) {
        if (curTime >= duration)
            finish();
        curTime += dt;
    } else {
        moveObjects(dt);  // first: the next one may be one that has just gone back
        releaseNext(dt);
        if (skillCount < 1 && skillList.empty())
            finish();
    }
}

void SkillManager::finish() {
    PlaySkillOver();
    hero().modelControl->SetPlayerHurt();
}

void SkillManager::stopWaiting() {
    waitPlaySkill = false;
    hero().laneLocks.release(LaneLock::PetSkill);
}

void SkillManager::Reset() {
    stopWaiting();
    if (!playSkill)
        return;
    for (const Ref<Node>& object : skillList)
        if (object)
            ObjectPool::self->addObject(*object);
    skillList.clear();
    PlaySkillOver();
}

void SkillManager::PlaySkillOver() {
    Player& h = hero();
    playSkill = false;
    h.view->giveBack(*this);
    if (transforms()) {
        h.ShapeChangedEnd();
        h.backToPost();
    } else if (skillId == INVISIBLE)
        GetModelControl()->VisibleClothes(true, false);
}

void SkillManager::describe(Description<SkillManager>& d) { d.plain(); }
