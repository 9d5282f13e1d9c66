#pragma once
#include "game/core/Ids.h"
class Driver;

// What a tester asks of a run and does in it: "hero", "things [TAG]", "level ID", "entrance ID", "autoplay on".
void addRunCommands(Driver& driver);

// Skips the start, and closes whatever is open: the display of an earlier run, a prompt, the map. The menus are kept for
// the way back.
void leaveMenus(Driver& driver);
// Chooses the hero of the coming run or battle. A tester may take one whom the player doesn't own.
void setOut(HeroId hero);
