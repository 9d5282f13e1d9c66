/*
 * Numbers the kinds of mission in an order that other code relies on: UIMissionSystem turns a
 * position in its word list into a kind, and countsRunes needs the rune kinds side by side.
 */
#pragma once

// What a condition of an equipment mission counts.
enum class missionType {
    Mission_Null,
    Mission_CoinNum,
    Mission_RunDistance,
    Mission_MaxKillEnemy,
    Mission_MaxKillEnemy_Wolf,
    Mission_MaxKillEnemy_Ghoul,
    Mission_MaxKillEnemy_Tree,
    Mission_Rune_Red,
    Mission_Rune_Yellow,
    Mission_Rune_Blue,
    Mission_Rune_Green,
    Mission_Rune_Cyan_blue,
    Mission_RoleLevel,
    Mission_GetOwnSkillNum,
    Mission_OwnSkillLevel_To2,
    Mission_MaxScore,
    Mission_MaxCombo,
    Mission_EitherskillOpen
};
constexpr bool countsRunes(missionType type) { return type >= missionType::Mission_Rune_Red && type <= missionType::Mission_Rune_Cyan_blue; }
