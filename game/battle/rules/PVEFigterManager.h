#pragma once

// How strong a team is in a battle, and how many battles the player has won today.
struct PVEFigterManager {
    static constexpr int LAST_FIGHT = 9;  // the day's count stops here

    // The sum of the attack of the heroes, their wings, all their weapons and the pets. What the player doesn't own
    // counts as 0, and an id below 1 means that nobody is there.
    static float CalcPVEFighter(int mainRoleId, int mainRolePetId, int helpRoleId = -1, int helpRolePetId = -1);

    static int FigherCount();  // as it is saved, so clamp it before using it as an index
    static void setFigherCount(int count);
};
