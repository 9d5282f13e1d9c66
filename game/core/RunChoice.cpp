#include "game/core/RunChoice.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"

using Data = GameDataManager;

RunChoice RunChoice::current() { return fromCells(Data::getVali(G_DataType::Game_Level), Data::getVali(G_DataType::Game_Level_Type)); }

// The map's mark is also the number of a level beside its trail, and reads as that level.
static bool isMark(int gameLevel) {
    switch (PageMark(gameLevel)) {
    case PageMark::BattleResult:
    case PageMark::HolidayBoss:
    case PageMark::OnlineReward:
    case PageMark::PetPack: return true;
    case PageMark::Map: break;
    }
    return gameLevel == NO_LEVEL;
}
RunChoice RunChoice::fromCells(int gameLevel, int levelType) {
    if (gameLevel == ENDLESS)
        return {Endless, {}};
    if (gameLevel == HOLIDAY_BOSS)
        return {HolidayBoss, levelOf(gameLevel)};
    if (isMark(gameLevel))
        return {};
    return {levelType > 0 ? EditionLevel : MapLevel, levelOf(gameLevel)};
}

int RunChoice::gameLevel() const {
    return kind == Endless ? ENDLESS : kind == HolidayBoss ? HOLIDAY_BOSS : kind == None ? NO_LEVEL : gameLevelOf(level);
}
int RunChoice::levelType() const { return kind == EditionLevel ? 1 : kind == MapLevel || kind == HolidayBoss ? 0 : -1; }

void RunChoice::announce() const { Data::setVal(G_DataType::Game_Level_Type, levelType()); }
void RunChoice::begin(int target) const {
    announce();
    if (kind == None)
        return;
    Data::setVal(G_DataType::Game_Level, gameLevel());
    if (kind == Endless)
        return;
    Data::setVal(G_DataType::Task_Progress, 0);
    Data::setVal(G_DataType::Task_Total, target);
    Data::setVal(G_DataType::Game_Time_Remain, 0);
}

void markPage(PageMark page) { Data::setVal(G_DataType::Game_Level, int(page)); }
PageMarked::PageMarked(PageMark page) : before(Data::getVali(G_DataType::Game_Level)) { markPage(page); }
PageMarked::~PageMarked() { Data::setVal(G_DataType::Game_Level, before); }
