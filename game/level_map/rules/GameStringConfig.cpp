/*
 * Lists the texts of GameStringConfig, which gives each its default, as fields of its Description.
 */
#include "game/level_map/rules/GameStringConfig.h"
#include "engine/scene/Description.h"

void GameStringConfig::describe(Description<GameStringConfig>& d) {
    // Keep this list in step with the class: a text that is added there has to be named here too,
    // or its Description doesn't know it.
    FIELDS(d, starUnenough1, starUnenough2, gameOpen, gameNotOpen, gameComplete, gameStart, gameNewState, gameAgain, unlockLevel, EnargeCost,
           gameMissionWin, gameMissionFail, GameWin, GameFail, LevelShow_OverAccount_string_Update, LevelShow_OverAccount_btn_Update,
           LevelShow_OverAccount_string_Strong, LevelShow_OverAccount_btn_Strong, LevelShow_OverAccount_string_RecieveWeapon,
           LevelShow_OverAccount_btn_RecieveWeapon, LevelShow_OverAccount_string_UnLock, LevelShow_OverAccount_btn_UnLock,
           LevelShow_OverAccount_btn_Lock, Over_Win_next, Over_Win_Again, Over_Fail_next, Over_Fail_Again);
}
