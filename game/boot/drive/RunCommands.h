#pragma once
class Driver;

// What a tester asks of a run and does in it: "hero", "things [TAG]", "level ID", "entrance ID", "autoplay on".
void addRunCommands(Driver& driver);
