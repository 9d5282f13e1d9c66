#include "game/runner/PlayerModel.h"
#include "engine/base/Text.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerView.h"
#include "game/runner/cameras/ScreenShake.h"
#include "game/runner/company/FollowMan.h"
#include "game/runner/figure/FarAttack.h"
#include "game/runner/figure/HitPointEffect.h"
#include "game/runner/figure/MechModelControl.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/pets/PetControl.h"
#include "game/runner/pets/PetFailed.h"
#include "game/runner/skills/SkillManager.h"
#include <utility>

static constexpr int BEST_TIER = 3;
static constexpr float AURA_SIZE = 0.38f;

static void seat(Node& node, Node& parent) {
    node.setParent(parent);
    node.setLocalPosition({});
    node.setLocalTurn({});
    node.setLocalScale(1);
}

void PlayerModel::created() {
    GameEventDispatcher::addListener(this, &PlayerModel::OnPetEquiped);
    GameEventDispatcher::addListener(this, &PlayerModel::OnPetUpgraded);
}

// --- The hero ---

void PlayerModel::SetModel(int index) {
    Player& h = hero();
    seat(*h.m_playerContainer, h.node());
    takeFigure(index);
    h.modelControl = h.m_playerContainer->component<ModelControl>();
    h.modelControl->SetFigure(*h.curRoleTrans, idOf(HeroIndex(index)), h.modelControlInfo);
    h.modelControl->InitSound();
    const bool best = h.needShowHightestEffect;
    h.modelControl->SetWeaponId(best ? BEST_TIER : GameDataManager::getVali(G_DataType::Weapon_Index), best);
    h.modelControl->Initalization(true);
    h.farAttack = h.curRoleTrans->componentBelow<FarAttack>();
    h.hitPoint = h.curRoleTrans->componentBelow<HitPointEffect>();
    takePet();
    h.skillManager->SetPlayer(h, true);
    h.wingControl->Initalization();
    h.Init();
}

// The figure that the level's preloader made, unless it is another hero's.
void PlayerModel::takeFigure(int index) {
    Player& h = hero();
    Ref<Node>& figure = ObjectPool::self->player;
    const HeroId who = idOf(HeroIndex(index));
    if (!figure || figure->name != textOf("Player{}", modelOf(who).value)) {
        if (figure)
            figure->destroy();
        h.modelControlInfo.clear();  // the preloader's text described the other hero
        figure = RoleModelManager::instance->loadRoleModel(who, *h.m_playerContainer, RoleFigure::Run).prefab;
    }
    seat(*figure, *h.m_playerContainer);
    figure->setActive(true);
    h.curRoleTrans = figure;
}

// --- The pet ---

// Creates a pet that can run along, hidden. Null if its model isn't on this device.
static Ref<Node> makePet(PetIndex pet, bool nextLevel, Node& parent) {
    return PetModelManager::getPetGameShownModel(idOf(pet), nextLevel, parent).gamePrefab;
}

void PlayerModel::replacePet(Node& fresh) {
    Player& h = hero();
    ObjectPool& pool = *ObjectPool::self;
    Node& aura = pool.petAura();
    seat(aura, fresh);  // before the last pet takes it along
    aura.setLocalScale(AURA_SIZE);
    aura.setLayer(fresh.layer());
    aura.setActive(true);
    if (pool.pet)
        pool.pet->destroy();
    pool.pet = &fresh;
    h.petControl = fresh.component<PetControl>();
    fresh.setActive(pool.petId >= 0);
    if (pool.petId >= 0)
        h.petControl->Initalization();
}

// For a player without a pet, the first pet is made and stays hidden.
void PlayerModel::takePet() {
    const PetIndex along(GameDataManager::getCurrentPetIndex());
    ObjectPool::self->petId = along.value;
    hero().petFailed->isTutorialFailed = false;
    Ref<Node> fresh = makePet(along ? along : PetIndex(0), false, *hero().petPoint);
    if (!fresh)
        fresh = makePet(PetIndex(0), false, *hero().petPoint);
    if (fresh)
        replacePet(*fresh);
}

void PlayerModel::CreatePet(int petIndex, bool nextLevel) {
    Player& h = hero();
    ObjectPool& pool = *ObjectPool::self;
    const bool learns = h.petControl && h.petControl->CheckRunTutorial();
    if (learns)
        h.petFailed->isTutorialFailed = true;
    const Ref<Node> fresh = makePet(PetIndex(petIndex), nextLevel, *h.petPoint);
    if (!fresh)
        return;
    if (pool.pet && !learns) {
        fresh->setLocalPosition(pool.pet->localPosition());
        fresh->setLocalTurn(pool.pet->localTurn());
    }
    pool.petId = petIndex;
    replacePet(*fresh);
    if (std::size_t(petIndex) < pool.petSkillName.size())
        pool.AddNewPrefab(pool.petSkillName[std::size_t(petIndex)]);
}

void PlayerModel::OnPetEquiped(PetEquipeStatusChangeEvent& event) {
    ObjectPool& pool = *ObjectPool::self;
    if (event.curEquipId >= 0)
        return CreatePet(indexOf(PetId(event.curEquipId)).value, false);
    if (pool.petId > 0)
        CreatePet(0, false);  // the first pet stands by, as in a run begun without one
    pool.petId = -1;
    show(pool.pet, false);
}
void PlayerModel::OnPetUpgraded(PetUpgradeEvent& event) {
    const PetIndex along(ObjectPool::self->petId);
    if (event.isEvolve && PetId(event.petId) == idOf(along))
        CreatePet(along.value, false);
}

// --- Mech and transformations ---

void PlayerModel::OnEnterMech() {
    Player& h = hero();
    if (!mech) {
        mech = MechModelControl::initModel(*h.m_mechContainer);
        mech->node().setLayer(h.node().layer());
    }
    h.m_mechContainer->setActive(true);
    mech->initModelPlayer(*h.m_playerContainer);
    // A pet that still waits on the road stays there.
    petAside = h.shownPet() && h.petControl->node().parent() == h.petPoint ? &h.petControl->node() : nullptr;
    show(petAside, false);
    mech->PlaySkill();
    m_tmpWeaponID = h.modelControl->weaponTier();
    h.modelControl->SetWeaponId(0);
}
void PlayerModel::OnOutMech() {
    Player& h = hero();
    seat(*h.m_playerContainer, h.node());
    show(std::exchange(petAside, nullptr), true);
    h.m_mechContainer->setActive(false);
    h.modelControl->SetWeaponId(m_tmpWeaponID);
}

void PlayerModel::ShapeChangedEnd() {
    Player& h = hero();
    if (h.followMan)
        h.followMan->node().setLocalScale(1);
    h.m_playerContainer->setLocalPosition({});
    h.m_playerContainer->setLocalScale(1);
    h.bossTarget->setLocalScale(1);
    h.view->giveBack(*this);
    show(h.changeEffect, false);
    show(h.supermanEffect, false);
    h.laneLocks.release(LaneLock::Giant);
    if (ScreenShake::self)
        ScreenShake::self->Reset();
    if (ItemsFactory::factory)
        ItemsFactory::factory->SetItemValue(ITEM_SHAPECHANGED, 0);
    h.wingControl->placeFigure(h.wingControl->CheckWingType(WING_RUSH));  // a pickup may have made him a giant in his flight
}

// A winner is on the ground and in his usual size, or the camera that circles him wouldn't see his face.
void PlayerModel::showHimself() {
    Player& h = hero();
    h.wingControl->EndRush();
    if (ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED))
        ShapeChangedEnd();
    h.modelControl->ResetPlayerHurt();
    ItemsFactory::factory->SetItemValue(ITEM_PROTECT, 0);  // a shield would veil him, and nothing hurts a winner
    if (h.wingControl->CheckWingType(WING_PROTECTED))
        h.wingControl->CloseWingEffect();
}

// --- Short effects ---

void PlayerModel::StartStarEffect() {
    show(hero().pickEffect, true);
    GameConfig::PlayParticle(hero().pickEffect);
}
void PlayerModel::StartBigStarEffect() {
    show(hero().bigStartEffect, true);
    GameConfig::PlayParticle(hero().bigStartEffect);
}

void PlayerModel::StartForzenEffect() {
    show(hero().forzenEffect, false);  // from its beginning
    show(hero().forzenEffect, true);
}

void PlayerModel::hideFinishedEffects() {
    for (const Ref<Node>& effect : {hero().pickEffect, hero().bigStartEffect})
        if (effect && effect->active() && !GameConfig::IsParticlePlaying(*effect))
            effect->setActive(false);
}

void PlayerModel::describe(Description<PlayerModel>& d) { d.plain(); }
