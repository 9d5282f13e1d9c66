#pragma once
class Driver;

// Adds the command with which the authors of tables get examples of them.
void addSampleCommands(Driver& driver);
