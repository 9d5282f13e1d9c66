#pragma once
class Driver;

// The screens of a level without the way to them:
//
//     entry 3            the screen before level 3
//     result 3 120       its result, won with this measure for the stars; without one it is lost
//     gift 3             its gift: to be taken once the level is won, else to be looked at
void addLevelCommands(Driver& driver);
