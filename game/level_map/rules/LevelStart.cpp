/*
 * Decides whether a level can be entered, and starts it. refresh() and unlock() move a level from
 * Lock to Open, by stars or by diamonds; begin() takes the energy and hands the run over as a
 * RunChoice, which find() can turn back into the level. hint() works apart from these: it compares
 * hero, weapon and pet with what the level wants and may pick a page that suggests an improvement.
 */
#include "game/level_map/rules/LevelStart.h"
#include "engine/base/Random.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PayLogInfo.h"
#include "game/core/RunChoice.h"
#include "game/core/Tips.h"
#include "game/events/rules/Hollin_ReadDatas.h"
#include "game/level_map/rules/LevelEnergy.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include <algorithm>

// Levels of the map and of an edition are held in different places, so the kind must be known
// before the number means anything. Other kinds of run have no level and give null.
Row<LittleLevelData> LevelStart::find(const RunChoice& run) {
    switch (run.kind) {
    case RunChoice::MapLevel:
    case RunChoice::HolidayBoss: return ModelLevel_ReadDatas::Alldata->GetLittleLevelData(run.level);
    case RunChoice::EditionLevel: return Hollin_ReadDatas::self->exclusiveLevel(run.level);
    default: return nullptr;
    }
}
bool LevelStart::inDungeon(const LittleLevelData& level) {
    // Only levels of an edition are compared, since a level of the map could have the same id.
    const Row<Hollin_Exclusive_Dungeons> dungeon = level.isOfEdition ? Hollin_ReadDatas::self->hollinExclusiveDungeons() : nullptr;
    return dungeon && dungeon->levelData->id == level.id;
}

// A level that asks for 30 stars lacks 4 when the player has 26, and 0 when he has 35.
int LevelStart::starsMissing(const LittleLevelData& level) { return std::max(level.levelOpenCondition - ModelLevel_Interface::GetGameStars(), 0); }
LockState LevelStart::refresh(const LittleLevelData& level) {
    if (level.isOfEdition)
        return LockState::Open;
    // Levels below -1 are opened whatever their state. A level that is Lock opens once its stars
    // are there, while one that is Close stays so: it must first be reached.
    if (level.id < -1 || (level.LevelStatue() == LockState::Lock && !starsMissing(level)))
        level.SaveState(LockState::Open);
    return level.LevelStatue();
}

bool LevelStart::unlock(const LittleLevelData& level, int addNum) {
    // Only Lock can be bought off. All tests come before the first change, so false means that
    // nothing was paid or saved.
    if (level.LevelStatue() != LockState::Lock || ItemManager::instance->count(ItemID::Diamond) < UNLOCK_PRICE)
        return false;
    // Saved before the diamonds are used, so that the spending has its reason on record.
    PayIntent::save({PayReason::Buy, ItemID::Level_Star, addNum, level.id, PayPos(PLACE)});
    ItemManager::instance->UseItem(ItemID::Diamond, UNLOCK_PRICE);
    Tips::show("解锁成功");
    level.SaveState(LockState::Open);
    // With -1 the player gets just the stars that were lacking: 4 if the level asks for 30 and he
    // has 26. Other numbers are added as they are.
    ModelLevel_Interface::AddStars(addNum == -1 ? starsMissing(level) : addNum);
    return true;
}

bool LevelStart::begin(const LittleLevelData& level) {
    // With the pass, UseItem() isn't called at all. A negative cost is taken as 0. If the energy
    // can't be paid, the run isn't begun.
    if (!LevelEnergy::isEndless() && !ItemManager::instance->UseItem(ItemID::Physical, std::max(level.levelcost, 0)))
        return false;
    // A level may have no mission; the run then begins with -1 instead of a goal.
    const Row<LevelMission> mission = ModelLevel_ReadDatas::Alldata->firstMission(&level);
    const RunChoice run{level.isOfEdition ? RunChoice::EditionLevel : RunChoice::MapLevel, LevelId(level.id)};
    run.begin(mission ? mission->Mission_Value : -1);
    ConstType::current().Last_Enter_Type = run.levelType();
    return true;
}

// --- Hints ---

namespace {
// What the player takes along, and whether it is below what the level wants.
struct Taken {
    LevelStart::Hint hint;  // the page that suggests to improve it
    bool weak = false;
};
}  // namespace
using Page = ModelLevel_Game_UI_Connector::Page;
// A wanted level below 1 asks for nothing. Something the player doesn't own is below any level
// that is asked for.
static bool isBelow(int wanted, int item) {
    return wanted >= 1 && (!ItemManager::instance->owns(item) || ItemManager::instance->level(item) < wanted);
}

static Taken heroFor(const LittleLevelData& level) {
    const int hero = GameDataManager::getCurrentRoleId();
    return {{Page::HeroNote, hero}, isBelow(level.minRoleLevel, hero)};
}
static Taken petFor(const LittleLevelData& level) {
    const int equipped = GameDataManager::getCurrentPetId();
    // Without an equipped pet, the one that belongs to the current hero is judged and suggested.
    const int pet = equipped >= 1 ? equipped : ModelLevel_Interface::getInterface()->getRolePet(GameDataManager::getCurrentRoleId());
    return {{Page::PetNote, pet}, isBelow(level.minPetLevel, pet)};
}
// The levels of a weapon include those of the weapons before it.
static Taken weaponFor(const LittleLevelData& level) {
    ModelLevel_Game_UI_Connector& game = *ModelLevel_Interface::getInterface();
    const int carried = GameDataManager::getVali(G_DataType::Weapon_Id), wanted = level.minWeaponLevel;
    // Without a weapon in hand any demand is unmet, and the hint leads to the first weapon of the
    // current hero.
    if (carried < 1)
        return {{Page::WeaponNote, game.getRoleFirstWeaponId(GameDataManager::getCurrentRoleId())}, wanted >= 1};
    // Compares the sum from getLevels(), not the weapon's own level as isBelow() would.
    return {{Page::WeaponNote, carried}, wanted >= 1 && (!ItemManager::instance->owns(carried) || game.getLevels(carried) < wanted)};
}

// Returns an empty hint if there is nothing to suggest. What is too weak counts only if
// noticeUpgradeTypes asks for that kind of note.
LevelStart::Hint LevelStart::hint(const LittleLevelData& level) {
    using enum LittleLevelData::Note;
    const auto asks = [&](LittleLevelData::Note kind) { return std::ranges::count(level.noticeUpgradeTypes, int(kind)) > 0; };
    const Taken hero = heroFor(level), weapon = weaponFor(level), pet = petFor(level);
    std::vector<Hint> hints;
    if (hero.weak && asks(Note_Base_Role_Level))
        hints.push_back(hero.hint);
    // The pet gets its turn only if the weapon gives no hint, so at most two hints are gathered
    // here.
    if (weapon.weak && asks(Note_Baes_Weapon_Level))
        hints.push_back(weapon.hint);
    else if (pet.weak && asks(Note_Base_Pet_Level))
        hints.push_back(pet.hint);

    const bool tooWeak = !hints.empty() || (asks(Note_Base_Role_And_Weapon_Level) && (hero.weak || weapon.weak));
    // Defeats in a row can call for a hint even when nothing is below what the level wants.
    const bool failsAgain = asks(Note_Base_Fail_Combo) && level.FailedComboTimes() >= level.minFailedTime;
    if (!tooWeak && !failsAgain)
        return {};
    // The first hint of a level isn't left to chance. Later ones are dropped when the roll is
    // above the level's rate, so a higher rate shows them more often.
    if (level.HasNoteUpgrade() && Random::current().range(0, 100) > level.rateToNoteAtFistTimes)
        return {};
    level.SaveHasNoteUpgrade(true);
    // After repeated defeats with no weak spot found, hero, weapon and pet are all offered, and
    // chance picks one of them below.
    if (hints.empty() && failsAgain)
        hints = {hero.hint, weapon.hint, pet.hint};
    return hints.empty() ? Hint{} : Random::current().pick(hints);
}
