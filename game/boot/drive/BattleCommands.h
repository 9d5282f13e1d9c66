#pragma once

class Driver;

// The driver's commands for the battle mode and the arena's duel.
void addBattleCommands(Driver& driver);
