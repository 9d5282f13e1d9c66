#pragma once

// Whether the current context draws on the processor. What is fast there differs from what is fast on a graphics card.
bool drawsInSoftware();
int usableCores();  // those of the processor that the system lets the game use
// Gives each of the driver's threads a core of its own where there are only two, and answers whether it did.
// The context must exist.
bool spreadDriverThreads();
