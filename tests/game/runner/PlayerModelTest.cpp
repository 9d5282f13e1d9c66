/*
 * Tests what is attached to the hero: his mech, his pet, his transformation and the effect of a
 * pickup. The pet lives in ObjectPool, where petId says which one is taken along and pet holds its
 * node, while shownPet tells whether one is to be seen. Changes of the pet arrive as events and
 * may replace that node, so a test must read it anew after each of them.
 */
#include "game/runner/PlayerModel.h"
#include "engine/draw/Model.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/pets/PetControl.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

static std::string modelOfPet() { return ObjectPool::self->pet->child("Pet")->component<Model>()->model; }

TEST_CASE_FIXTURE(RunFixture, "in the mech he has no weapon and no pet beside him; out of it both are back") {
    hero.CreatePet(2, false);
    hero.modelControl->SetWeaponId(2);
    hero.OnEnterMech();
    CHECK(hero.modelControl->GetWeaponId() == 0);
    CHECK(!ObjectPool::self->pet->active());
    CHECK(hero.m_playerContainer->parent()->name == "Player");
    // The mech has a node named Player of its own, so the name alone wouldn't show that he has
    // left his usual parent.
    CHECK(hero.m_playerContainer->parent() != Ref<Node>(&hero.node()));
    CHECK(hero.modelControl->isPlaying("MechSkill"));
    hero.OnOutMech();
    CHECK(hero.modelControl->GetWeaponId() == 2);
    CHECK(ObjectPool::self->pet->active());
    CHECK(hero.m_playerContainer->parent() == Ref<Node>(&hero.node()));
    // Back under his own node he must stand at its origin, without the offset of his seat in the
    // mech.
    CHECK(hero.m_playerContainer->localPosition() == Vec3{});
    CHECK(!hero.m_mechContainer->active());
}
TEST_CASE_FIXTURE(RunFixture, "the pet beside him changes with the one that is taken along") {
    GameEventDispatcher::dispatcherEvent(PetEquipeStatusChangeEvent(33));
    // The event carries the pet's own number and petId its place: 33 becomes 2. Models are counted
    // from one, so place 2 shows pet3.
    CHECK(ObjectPool::self->petId == 2);
    CHECK(modelOfPet() == "pets/pet3");
    // Kept to tell the same node from a new one. Neither of the next two events may replace it;
    // only a new stage of pet 33 does.
    const Ref<Node> before = ObjectPool::self->pet;
    GameEventDispatcher::dispatcherEvent(PetUpgradeEvent(34, true));   // another one
    GameEventDispatcher::dispatcherEvent(PetUpgradeEvent(33, false));  // no new stage
    CHECK(ObjectPool::self->pet == before);
    GameEventDispatcher::dispatcherEvent(PetUpgradeEvent(33, true));
    CHECK(ObjectPool::self->pet != before);
    GameEventDispatcher::dispatcherEvent(PetEquipeStatusChangeEvent(-1));
    // -1 stands for no pet.
    CHECK(ObjectPool::self->petId == -1);
    CHECK(!hero.shownPet());
}
TEST_CASE_FIXTURE(RunFixture, "without a pet the first one stands by, hidden") {
    GameDataManager::setVal(G_DataType::Pet_ID, -1);
    hero.SetModel(0);
    CHECK(ObjectPool::self->petId == -1);
    // The node exists even without a pet, so petId or shownPet must be asked, and not whether pet
    // is null.
    CHECK(modelOfPet() == "pets/pet1");
    CHECK(!hero.shownPet());
}
TEST_CASE_FIXTURE(RunFixture, "a transformation leaves nothing behind") {
    ItemsFactory::factory->SetItemValue(ITEM_SHAPECHANGED, 5);
    ItemsFactory::factory->StartChangeItemEffect(10, 4, {9, 22, -8});
    CHECK(hero.changeEffect->active());
    // Ends the change at once instead of waiting for its time. Scale, place, collider, boss target
    // and item must all return to what they were.
    hero.ShapeChangedEnd();
    CHECK(!hero.changeEffect->active());
    CHECK(hero.m_playerContainer->localScale() == Vec3{1, 1, 1});
    CHECK(hero.m_playerContainer->localPosition() == Vec3{});
    CHECK(hero.playerCollider->active());
    CHECK(!hero.bossTarget->active());
    CHECK(!ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED));
}
TEST_CASE_FIXTURE(RunFixture, "what he picks up shines for a moment") {
    hero.StartStarEffect();
    step(2);
    CHECK(hero.pickEffect->active());
    // Nobody switches it off: it has to end by itself within two seconds.
    CHECK(until([&] { return !hero.pickEffect->active(); }, 2));
}
