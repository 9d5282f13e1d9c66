#pragma once
class Driver;

// For whoever writes a screen and wants to see it: "panel NAME", "panel NAME PRIORITY", "hide NAME",
// "hide NAME destroy", "tip TEXT", "notice TYPE TEXT" with the number of a NoticePanelType, and
// "confirmed": whether the last notice was.
void addPanelCommands(Driver& driver);
