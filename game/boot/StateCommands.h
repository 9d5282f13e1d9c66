#pragma once
class Driver;

// What a tester asks of the state and sets up in it: "item ID", "cell N", "give ID N".
void addStateCommands(Driver& driver);
