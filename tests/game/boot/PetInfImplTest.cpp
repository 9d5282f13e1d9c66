#include "game/boot/bridges/PetInfImpl.h"
#include "engine/widgets/Sprite.h"
#include "game/boot/bridges/UIPetInf.h"
#include "game/boot/bridges/VIPInfImpl.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PlayerUtils.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>

namespace {
struct Adapters : MenuFixture {
    PetInfImpl toScreens;
    UIPetInf upgrades;
    VIPInfImpl vipToScreens{toScreens};
};
}  // namespace

TEST_CASE_FIXTURE(Adapters, "the pack of all pets brings those that are missing, unless money is refused") {
    give(32, 1);
    GameDataManager::setVal(G_DataType::Game_Level, 7);
    settings.set("payments=refuse");
    PetManager::mInf->BuyAllPet(PayPos::宠物界面);
    CHECK(owned(31) == 0);
    CHECK(!PetManager::hasBoughtPetGift());
    settings.set("payments=grant");
    PetManager::mInf->BuyAllPet(PayPos::宠物界面);
    CHECK(PetManager::hasOwnedAllPet());
    CHECK(owned(32) == 1);
    CHECK(owned(PetManager::getPetSkill(PetId(38))->itemId) == 1);
    CHECK(PetManager::hasBoughtPetGift());
    CHECK(GameDataManager::getVali(G_DataType::Game_Level) == 7);
}

TEST_CASE_FIXTURE(Adapters, "weapons before the best one are owned once, at their highest level") {
    for (const auto& [weapon, count] : {std::pair{1102, 3}, {1103, 1}})
        ItemManager::instance->GetItem(weapon).setCount(count);
    PetManager::mInf->UpdateBeforeWeapon(HeroId(101));
    CHECK(owned(1102) == 1);
    CHECK(WeaponConfig::isWeaponMaxLevel(WeaponId(1102)));
    CHECK(ItemManager::instance->level(1103) == 1);
    data.CurSelectRoleIdInUI = 101;
    CHECK(PetManager::mInf->getWeaponIndex({}) == 2);
    CHECK(!PetManager::mInf->isWeaponMax());
}

TEST_CASE_FIXTURE(Adapters, "a weapon without a model is shown as its picture, in place of what stood there") {
    Node& stand = newNode("stand");
    for (const HeroId hero : {HeroId(100), HeroId(101)})
        PetManager::mInf->showWeapon(hero, stand);
    CHECK(stand.children().count() == 1);
    CHECK(stand.componentBelow<Sprite>()->picture() == WeaponConfig::getWeaponVO(WeaponId(1102))->spriteName);
}

TEST_CASE_FIXTURE(Adapters, "what pet and VIP screens sell is remembered for all") {
    CHECK(PetManager::mInf->CanBuyWarriorGift());
    VipManager::mInf->MarkBuyWarriorGift();
    CHECK(!PetManager::mInf->CanBuyWarriorGift());
    PetManager::QuickUpgradePet(PetId(33), 6);
    CHECK(PlayerUtils::GetString("QUICKUPGRADE_PET") == "33");
}
