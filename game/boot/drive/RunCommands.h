#pragma once
class Driver;

// What a tester asks of a run and does in it: "hero", "things [TAG]", "level ID", "entrance ID", "autoplay on".
void addRunCommands(Driver& driver);

// Closes whatever is open: the display of an earlier run, a prompt, the map. The menus are kept for the way back.
void closeAllPanels();
