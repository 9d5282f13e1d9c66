#include "game/level_map/rules/LevelStart.h"
#include "engine/base/Random.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PayLogInfo.h"
#include "game/core/Tips.h"
#include "game/events/rules/Hollin_ReadDatas.h"
#include "game/level_map/rules/LevelEnergy.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include <algorithm>

bool LevelStart::ofMap() { return GameDataManager::getVali(G_DataType::Game_Level_Type) < 1; }
Row<LittleLevelData> LevelStart::find(LevelId level) {
    return ofMap() ? ModelLevel_ReadDatas::Alldata->GetLittleLevelData(level) : Hollin_ReadDatas::self->exclusiveLevel(level);
}

int LevelStart::starsMissing(const LittleLevelData& level) { return std::max(level.levelOpenCondition - ModelLevel_Interface::GetGameStars(), 0); }
LockState LevelStart::refresh(const LittleLevelData& level) {
    if (!ofMap())
        return LockState::Open;
    if (level.id < -1 || (level.LevelStatue() == LockState::Lock && !starsMissing(level)))
        level.SaveState(LockState::Open);
    return level.LevelStatue();
}

bool LevelStart::unlock(const LittleLevelData& level, int addNum) {
    if (level.LevelStatue() != LockState::Lock || ItemManager::instance->count(ItemID::Diamond) < UNLOCK_PRICE)
        return false;
    PayIntent::save({PayReason::Buy, ItemID::Level_Star, addNum, level.id, PayPos(PLACE)});
    ItemManager::instance->UseItem(ItemID::Diamond, UNLOCK_PRICE);
    Tips::show("解锁成功");
    level.SaveState(LockState::Open);
    ModelLevel_Interface::AddStars(addNum == -1 ? starsMissing(level) : addNum);
    return true;
}

bool LevelStart::begin(const LittleLevelData& level) {
    if (!LevelEnergy::isEndless() && !ItemManager::instance->UseItem(ItemID::Physical, std::max(level.levelcost, 0)))
        return false;
    const Row<LevelMission> mission = ModelLevel_ReadDatas::Alldata->firstMission(&level);
    GameDataManager::setVal(G_DataType::Game_Level, gameLevelOf(LevelId(level.id)));
    GameDataManager::setVal(G_DataType::Task_Progress, 0);
    GameDataManager::setVal(G_DataType::Task_Total, mission ? mission->Mission_Value : -1);
    GameDataManager::setVal(G_DataType::Game_Time_Remain, 0);
    ConstType::current().Last_Enter_Type = GameDataManager::getVali(G_DataType::Game_Level_Type);
    return true;
}

// Hints

LevelStart::Hint LevelStart::hint(const LittleLevelData& level) {
    using enum LittleLevelData::Note;
    using Page = ModelLevel_Game_UI_Connector::Page;
    const auto asks = [&](LittleLevelData::Note kind) { return std::ranges::count(level.noticeUpgradeTypes, int(kind)) > 0; };
    ModelLevel_Game_UI_Connector& game = *ModelLevel_Interface::getInterface();
    ItemManager& items = ItemManager::current();

    const int hero = GameDataManager::getVali(G_DataType::Role_Id), carried = GameDataManager::getVali(G_DataType::Weapon_Id);
    const int weapon = carried >= 1 ? carried : game.getRoleFirstWeaponId(hero);
    const int equipped = GameDataManager::getCurrentPetId(), pet = equipped >= 1 ? equipped : game.getRolePet(hero);
    const auto below = [&](int wanted, int item, const auto& has) { return wanted >= 1 && (!items.owns(item) || has(item) < wanted); };
    const auto itemLevel = [&](int item) { return items.level(item); };
    const bool heroWeak = below(level.minRoleLevel, hero, itemLevel), petWeak = below(level.minPetLevel, pet, itemLevel);
    const bool weaponWeak = below(level.minWeaponLevel, weapon, [&](int item) { return carried >= 1 ? game.getLevels(item) : -1; });

    const bool forHero = asks(Note_Base_Role_Level) && heroWeak, forWeapon = asks(Note_Baes_Weapon_Level) && weaponWeak;
    const bool forPet = asks(Note_Base_Pet_Level) && petWeak;
    const bool tooWeak = forHero || forWeapon || forPet || (asks(Note_Base_Role_And_Weapon_Level) && (heroWeak || weaponWeak));
    const bool failsAgain = asks(Note_Base_Fail_Combo) && level.FailedComboTimes() >= level.minFailedTime;
    if (!tooWeak && !failsAgain)
        return {};
    if (level.HasNoteUpgrade() && Random::current().range(0, 100) > level.rateToNoteAtFistTimes)
        return {};
    level.SaveHasNoteUpgrade(true);

    std::vector<Hint> hints;
    if (forHero)
        hints.push_back({Page::HeroNote, hero});
    if (forWeapon)
        hints.push_back({Page::WeaponNote, weapon});
    else if (forPet)
        hints.push_back({Page::PetNote, pet});
    if (hints.empty() && failsAgain)
        hints = {{Page::HeroNote, hero}, {Page::WeaponNote, weapon}, {Page::PetNote, pet}};
    return hints.empty() ? Hint{} : Random::current().pick(hints);
}
