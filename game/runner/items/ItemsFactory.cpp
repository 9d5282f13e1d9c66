#include "game/runner/items/ItemsFactory.h"
#include "engine/scene/Description.h"
#include "game/basics/RunLevel.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerModel.h"
#include "game/runner/PlayerView.h"
#include "game/runner/cameras/ScreenShake.h"
#include "game/runner/fight/RunBoss.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/skills/SuperSkill.h"
#include <algorithm>

Ref<ItemsFactory> ItemsFactory::factory;

// --- Starting ---

bool ItemsFactory::CheckUseItem(ItemType type) const {
    const Player& hero = *Player::self;
    if (!has(type) || hero.m_playerState == PlayerState::dead || RunLevel::self->IsCompleted())
        return false;
    if (type == ITEM_FIRECRACKER)
        return hero.springBoss && !hero.isBossStop && !hero.springBoss->CheckDead() && !CheckAItemUsed(type) && !hero.IsSpringBossTutorial();
    return type != ITEM_MUSTKILL || SuperSkill::self->CheckUseSuperSkill();
}

bool ItemsFactory::UseItem(ItemType type, float seconds) {
    if (!CheckUseItem(type))
        return false;
    if (type == ITEM_MAGNET) {
        if (Player::self->wingControl->CheckWingType(WING_MAGNET))
            return false;
    } else
        GameDataManager::setVal(G_DataType::Last_Consume_Prop, int(type));  // the prop buttons look at it, also after a refusal
    if (type == ITEM_SHAPECHANGED && CheckAItemUsed(type))
        return false;
    if (type == ITEM_FIRECRACKER)
        seconds = Player::self->springBoss->LightingFirecracker();
    else if (type == ITEM_MUSTKILL)
        SuperSkill::self->RotateIn(-1);
    itemLastTime[int(type)] = seconds;
    return true;
}

void ItemsFactory::StartChangeItemEffect(float playerHeight, float multiple, Vec3 headPoint) {
    Player& hero = *Player::self;
    hero.m_playerContainer->setLocalPosition({0, playerHeight, 0});
    hero.m_playerContainer->setLocalScale(multiple);
    hero.downLastTime = -1;
    hero.doingAttack = hero.doingJump = false;
    if (ScreenShake::self)
        ScreenShake::self->StartUpDownEffect();
    auto show = [](const Ref<Node>& node, bool shown) {
        if (node)
            node->setActive(shown);
    };
    show(hero.changeEffect, true);
    show(hero.supermanEffect, true);
    show(hero.playerCollider, false);
    if (hero.bossTarget)
        hero.bossTarget->setLocalScale(multiple);
    show(hero.bossTarget, true);
    hero.ResetHandShift();
    hero.roadIndex = 1;
    const Point place = hero.node().worldPosition();
    hero.AdjustPosition();
    // What is seen of him stays where it is: GiantSteps leads it after him.
    hero.curRoleTrans->move({dot(hero.node().right(), place - hero.node().worldPosition()) / multiple, 0, 0});
    hero.laneLocks.clear();
    hero.view->lookAt(*hero.figure, headPoint);
    hero.modelControl->ChangeSound();
    hero.modelControl->PlayChange();
}

// --- Running ---

void ItemsFactory::frameStep(float dt) {
    const Player& hero = *Player::self;
    if (hero.CheckGamePause() || hero.superSkillStatus > 0)
        return;
    if (hero.wingControl->CheckWingType(WING_MAGNET))
        hero.wingControl->ReduceWingValue(dt);
    for (int i = 0; i < ITEM_COUNT; ++i) {
        float& left = itemLastTime[i];
        if (left > 0) {
            left = max(left - dt, 0.0f);
            if (left == 0)
                end(ItemType(i));
        }
        showModel(ItemType(i));
    }
}
void ItemsFactory::end(ItemType type) {
    if (type == ITEM_FIRECRACKER && Player::self->springBoss)
        Player::self->springBoss->EndFirecracker();
    if (type == ITEM_SHAPECHANGED) {
        Player::self->ShapeChangedEnd();
        Player::self->modelControl->SetPlayerHurt();  // he blinks: a giant couldn't jump, and may shrink right before a bar
    }
}
void ItemsFactory::showModel(ItemType type) {
    if (std::size_t(type) >= models.size() || !models[std::size_t(type)])
        return;
    const bool keptByWing = type == ITEM_PROTECT && Player::self->wingControl->CheckWingType(WING_PROTECTED);
    if (CheckAItemUsed(type) || !keptByWing)
        models[std::size_t(type)]->setActive(CheckAItemUsed(type));
}

void ItemsFactory::ClearProtectedItem() {
    Player& hero = *Player::self;
    hero.StartBigStarEffect();
    SetItemValue(ITEM_PROTECT, 0);
    GameConfig::gameInterface->ClearProtectItemCdTime();
    hero.modelControl->SetPlayerHurt();
}
bool ItemsFactory::CheckItemsUsed() const {
    return std::any_of(std::begin(itemLastTime), std::end(itemLastTime), [](float left) { return left > 0; });
}
float ItemsFactory::GetItemValue(ItemType type) const { return has(type) ? itemLastTime[int(type)] : 0; }
void ItemsFactory::SetItemValue(ItemType type, float seconds) {
    if (has(type))
        itemLastTime[int(type)] = seconds;
}
void ItemsFactory::Reset() {
    for (float& left : itemLastTime)
        left = 0;
    for (const Ref<Node>& model : models)
        if (model)
            model->setActive(false);
}

void ItemsFactory::describe(Description<ItemsFactory>& d) { FIELDS(d, models); }
