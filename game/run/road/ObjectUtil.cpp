#include "game/run/road/ObjectUtil.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/enemies/EnemySquare.h"
#include "game/run/LevelManager.h"
#include "game/run/fights/DefendEnemyManager.h"
#include "game/run/lessons/StoryTrigger.h"
#include "game/run/road/ExtractObstruct.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/pets/PetControl.h"
#include "game/track/pickups/LostItem.h"
#include "game/track/pickups/PetItemTrigger.h"
#include "game/track/pickups/SkillItemTrigger.h"
#include "game/track/pickups/WeaponTrigger.h"

static constexpr int HIGHEST_WEAPON_FOUND = 1;  // tier from which the road shows no better one

static int heroNumber() { return GameDataManager::getCurrentRoleIndex() + 1; }

void ObjectUtil::created() {
    if (!obstruct)
        obstruct = node().componentBelow<ExtractObstruct>();
}
void ObjectUtil::enabled() {
    if (other)
        other->setActive(true);
}
void ObjectUtil::disabled() {
    for (const Ref<Node>& pickup : pickups)
        if (pickup)
            ObjectPool::self->addObject(*pickup);
    pickups.clear();
}

Ref<Node> ObjectUtil::put(std::string_view name, Point place, Turn turn) {
    const Ref<Node> pickup = ObjectPool::self->getObject(name);
    if (!pickup)
        return {};
    pickups.push_back(pickup);
    pickup->setParent(ObjectPool::self->node());
    pickup->setWorldPosition(place);
    pickup->setWorldTurn(turn);
    pickup->setActive(true);
    return pickup;
}

// On a piece with obstacles the balloon, the scroll and the skill lie among those: MapManager puts them there.
void ObjectUtil::ShowSkill(const NewRoadInfo& info, int) {
    const Ref<Node> place = obstruct ? Ref<Node>() : node().child("skill");
    if (info.isRewardLevel) {
        if (place)
            CreateReward(place->worldPosition());
    } else if (info.isLostItem) {
        if (place)
            CreateLostItem(place->worldPosition(), place->worldTurn());
        else if (obstruct && !info.isScrollLevel && !obstruct->collectPoint.empty()) {
            const std::vector<Vec3>& places = obstruct->collectPoint;
            const Node& middle = obstruct->node();
            CreateLostItem(middle.worldPosition() + Random::current().pick(places), middle.worldTurn());
        }
    } else if (info.isSkillLevel && place)
        CreateSkillIcon(*place, -1, {});
    if (defend)
        defend->groupIndex = info.enemyGroupId;
}

void ObjectUtil::CreateReward(Point place) { put("map_balloon", place); }

// Lays one of the level's lost items, but the edition's own only where the level has no other.
void ObjectUtil::CreateLostItem(Point place, Turn turn) {
    const LevelAttribute* const level = LevelManager::self->GetLevelAttribute();
    int type = 0;
    if (level)
        for (const int index : GameConfig::GetRandomArray(int(level->lostType.size())))
            if (type = level->lostType[std::size_t(index)]; type != LostItem::EDITION_FIND)
                break;
    if (const std::string_view name = LostItem::nameOf(type); !name.empty())
        put(name, place, turn);
}

// The template of a downloaded hero may bring only a look and a volume: then the trigger is added.
template <class Trigger> static Ref<Trigger> triggerOf(Node& icon) {
    if (const Ref<Trigger> own = icon.componentBelow<Trigger>())
        return own;
    if (const Ref<Volume> volume = icon.componentBelow<Volume>(); volume && &volume->node() != &icon)
        volume->body = &icon;
    return icon.add<Trigger>();
}

Ref<Node> ObjectUtil::CreateSkillIcon(Node& place, int animationId, Ref<EnemySquare> enemies) {
    const int hero = heroNumber(), skill = Random::current().range(1, 3);
    const std::string name = textOf("skill{}_{}", hero, skill);
    logDetail("skillName: {}", name);
    const Ref<Node> icon = put(name, place.worldPosition(), place.worldTurn());
    if (!icon)
        return {};
    SkillItemTrigger& pickup = *triggerOf<SkillItemTrigger>(*icon);
    pickup.skillType = 2 * (hero - 1) + skill - 1;
    pickup.animationId = animationId;
    pickup.enemySquare = enemies;
    return icon;
}
Ref<Node> ObjectUtil::CreateItemIcon(Node& place) { return put("onekill", place.worldPosition()); }
void ObjectUtil::CreatePetIcon(Point place, int animationId) {
    if (const Ref<Node> icon = put("pet_skill", place))
        icon->component<PetItemTrigger>()->animationId = animationId;
}

void ObjectUtil::CreatePet(Point place, int) {
    const Ref<Node> pet = ObjectPool::self->pet;
    if (!pet || pet->active())
        return;
    pet->setParent(ObjectPool::self->node());
    pet->setWorldPosition(place);
    pet->setActive(true);
    if (Hero::self->petControl)
        Hero::self->petControl->InitRunTutorial();
}

void ObjectUtil::ShowWeaponIcon(int bits, Point place, int animationId, Ref<EnemySquare> enemies) {
    if (!(bits & 1)) {
        if (bits & 2)
            CreatePetIcon(place, animationId);
        return;
    }
    const int tier = GameDataManager::getVali(G_DataType::Weapon_Index);
    const Ref<Node> icon = tier <= HIGHEST_WEAPON_FOUND ? put(textOf("WP{}_{}", heroNumber(), tier + 1), place) : Ref<Node>();
    if (!icon)
        return;
    WeaponTrigger& pickup = *triggerOf<WeaponTrigger>(*icon);
    pickup.animationId = animationId;
    pickup.enemySquare = enemies;
}

void ObjectUtil::ShowSafe() {
    if (safe)
        for (Node& marker : safe->children())
            marker.setActive(Hero::self->safeTime > 0);
}

void ObjectUtil::describe(Description<ObjectUtil>& d) { FIELDS(d, other, safe, obstruct, defend, story); }
