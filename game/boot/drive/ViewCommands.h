#pragma once
class Driver;

// What a tester asks to find out whether a run goes on as it should: "view" tells how large the hero is, how the camera
// sees him, and what is going on with him. Two runs at the same place are compared by it.
void addViewCommands(Driver& driver);
