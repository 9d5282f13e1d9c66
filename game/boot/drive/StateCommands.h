#pragma once
class Driver;

// What a tester asks of the state and sets up in it: "item ID", "cell N", "give ID N", "pet ID LEVEL",
// "price ID", and "buy PRICE ITEM" as a screen would.
void addStateCommands(Driver& driver);
